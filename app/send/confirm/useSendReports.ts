import { useEffect, useState } from 'react';
import { track } from 'app/analytics/track';
import { getAddressAccountType } from 'app/engine/keyrings';
import type { Payment } from './usePayment';

/** Tells analytics that the last step was reached, and gives what they are to hear later. */
export function useSendReports({ payer: { from, asset, provider }, fees: { fee, market } }: Payment) {
  const gasParams = {
    active_currency: { value: asset.symbol, anonymous: true },
    gas_estimate_type: market.gasEstimateType,
    network_name: provider.type,
  };
  const sendParams = () => {
    const speed = fee ? fee.option : 'medium';
    try {
      return {
        ...gasParams,
        account_type: getAddressAccountType(from),
        chain_id: provider.chainId,
        gas_mode: speed ? 'Basic' : 'Advanced',
        speed_set: speed,
      };
    } catch {
      return {};
    }
  };
  const [startParams] = useState(sendParams);
  useEffect(() => track('SEND_TRANSACTION_STARTED', startParams), [startParams]);
  return {
    gasParams,
    reportSent: () => track('SEND_TRANSACTION_COMPLETED', sendParams()),
  };
}
