import { useEffect, useMemo } from 'react';
import { NATIVE_ADDRESS } from 'app/store/onRampConstants';
import { useFiatOnRampSDK } from '../flow/FiatOnRampSDKProvider';
import { useSDKMethod } from '../flow/useSDKMethod';
import { usePaymentMethods } from '../payment/usePaymentMethods';

/**
 * What can be bought in the selected region. Each choice narrows the next: payment method, currency, token, limits. A
 * choice that is not offered any more makes way for the default one, here and in the flow's context.
 */
export function useOffer() {
  const { selectedRegion, selectedFiatCurrencyId, selectedAsset, selectedChainId, ...context } =
    useFiatOnRampSDK();
  const { setSelectedAsset, setSelectedFiatCurrencyId } = context;
  const regionId = selectedRegion?.id;

  const countriesQuery = useSDKMethod('getCountries');
  const { query: methodsQuery, methods, selected: method } = usePaymentMethods();

  const defaultFiatQuery = useSDKMethod('getDefaultFiatCurrency', regionId, method?.id);
  const fiatsQuery = useSDKMethod('getFiatCurrencies', regionId, method?.id);
  const [{ data: defaultFiat }] = defaultFiatQuery;
  const [{ data: fiats }] = fiatsQuery;
  const fiat = fiats && (fiats.find(({ id }) => id === selectedFiatCurrencyId) ?? defaultFiat);

  const tokensQuery = useSDKMethod('getCryptoCurrencies', regionId, method?.id, fiat?.id);
  const [{ data: allTokens }] = tokensQuery;
  const tokens = useMemo(
    () => allTokens?.filter(({ network }) => Number(network?.chainId) === Number(selectedChainId)),
    [allTokens, selectedChainId],
  );
  const tokenAt = (wanted?: string) => tokens?.find(({ address }) => address && address === wanted);
  const token =
    tokens?.find(({ id }) => id === selectedAsset?.id) ??
    tokenAt(selectedAsset?.address) ??
    tokenAt(NATIVE_ADDRESS) ??
    tokens?.[0];

  // Without limits every amount may be tried, so their failure is not shown.
  const [{ data: limits }] = useSDKMethod('getLimits', regionId, method?.id, token?.id, fiat?.id);

  useEffect(() => {
    if (fiat && fiat.id !== selectedFiatCurrencyId) setSelectedFiatCurrencyId(fiat.id);
  }, [fiat, selectedFiatCurrencyId, setSelectedFiatCurrencyId]);
  useEffect(() => {
    if (token) setSelectedAsset(token);
  }, [token, setSelectedAsset]);

  const queries = [tokensQuery, methodsQuery, fiatsQuery, defaultFiatQuery, countriesQuery];
  const failed = queries.filter(([{ error }]) => error);
  const isEmpty = methods?.length === 0 || tokens?.length === 0;
  return {
    countries: countriesQuery[0].data,
    methods,
    method,
    fiats,
    fiat,
    isDefaultFiat: fiat?.id === defaultFiat?.id,
    tokens,
    token,
    limits,
    /** Nothing can be bought here on this chain. */
    isEmpty,
    isLoading: !isEmpty && queries.some(([{ isFetching }]) => isFetching),
    error: failed.at(0)?.[0].error,
    retry: () => failed.forEach(([, query]) => query()),
  };
}
