import { useEffect } from 'react';
import { isApplePayAvailable } from 'platform/paymentRequest';
import { useFiatOnRampSDK } from '../flow/FiatOnRampSDKProvider';
import { useSDKMethod } from '../flow/useSDKMethod';

/** The ways to pay that the region and this phone offer. A selection that is not among them makes way for the first. */
export function usePaymentMethods() {
  const { selectedRegion, selectedPaymentMethodId, setSelectedPaymentMethodId } = useFiatOnRampSDK();
  const query = useSDKMethod('getPaymentMethods', selectedRegion?.id);
  const methods = query[0].data?.filter(method => !method.isApplePay || isApplePayAvailable());
  const selected = methods?.find(({ id }) => id === selectedPaymentMethodId) ?? methods?.[0];

  const validId = methods ? (selected?.id ?? null) : selectedPaymentMethodId;
  useEffect(() => {
    if (validId !== selectedPaymentMethodId) setSelectedPaymentMethodId(validId);
  }, [validId, selectedPaymentMethodId, setSelectedPaymentMethodId]);

  return { query, methods, selected };
}
