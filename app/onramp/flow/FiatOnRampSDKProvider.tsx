/*
 * Gives the purchase screens one shared context value: the regions service or the error from
 * loading it, together with the user's choices and their setters. Stored and local choices are
 * merged into one flat object, so a screen does not need to know where each is kept. Screens read
 * it through the hook at the end, which throws outside the provider.
 */
import { createContext, useContext, useEffect, useMemo, useState, type ReactNode } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { AppLogger } from 'app/engine/AppLogger';
import {
  chainIdSelector,
  fiatOrdersGetStartedAgg,
  fiatOrdersPaymentMethodSelectorAgg,
  fiatOrdersRegionSelectorAgg,
  selectedAddressSelector,
  setFiatOrdersGetStartedAGG,
  setFiatOrdersPaymentMethodAGG,
  setFiatOrdersRegionAGG,
} from 'app/store/slices/fiatOrders';
import { region, type CryptoCurrency, type RegionRecord } from '../client/records';
import { SDK, type RegionsService } from '../client/SDK';

function useRegionsService() {
  // While loading, both fields are undefined; afterwards one of them is set. The load runs once
  // per mount, so a new attempt needs the provider to be mounted again.
  const [loaded, setLoaded] = useState<{ sdk?: RegionsService; sdkError?: unknown }>({});
  useEffect(() => {
    SDK.regions().then(
      sdk => setLoaded({ sdk }),
      (sdkError: unknown) => {
        void AppLogger.error(sdkError, 'FiatOnRampSDKProvider SDK.regions() failed');
        setLoaded({ sdkError });
      },
    );
  }, []);
  return loaded;
}

/** Region, payment method and the passed introduction are kept in the store; token and currency end with the flow. */
function useChoices() {
  const dispatch = useDispatch();
  const storedRegion = useSelector(fiatOrdersRegionSelectorAgg);
  const [selectedAsset, setSelectedAsset] = useState<CryptoCurrency | null>(null);
  const [selectedFiatCurrencyId, setSelectedFiatCurrencyId] = useState<string | null>(null);
  // Memoized so that the setters keep their identity between renders and can stand in dependency
  // lists without setting off effects.
  const setters = useMemo(
    () => ({
      setSelectedRegion: (chosen: RegionRecord | null) => void dispatch(setFiatOrdersRegionAGG(chosen)),
      setSelectedPaymentMethodId: (id: string | null) => void dispatch(setFiatOrdersPaymentMethodAGG(id)),
      setGetStarted: (passed: boolean) => void dispatch(setFiatOrdersGetStartedAGG(passed)),
    }),
    [dispatch],
  );
  // The stored region passes through region() each time it is read, and becomes null when that
  // yields nothing, so consumers have a single empty value to test for.
  return {
    ...setters,
    selectedRegion: region(storedRegion) ?? null,
    selectedPaymentMethodId: useSelector(fiatOrdersPaymentMethodSelectorAgg),
    getStarted: useSelector(fiatOrdersGetStartedAgg),
    selectedAsset,
    setSelectedAsset,
    selectedFiatCurrencyId,
    setSelectedFiatCurrencyId,
    selectedAddress: useSelector(selectedAddressSelector),
    selectedChainId: useSelector(chainIdSelector),
  };
}

/**
 * Derived from the two hooks, so a field added to either reaches the consumers without a second
 * declaration.
 */
type FiatOnRampSDK = ReturnType<typeof useRegionsService> & ReturnType<typeof useChoices>;

const Context = createContext<FiatOnRampSDK | undefined>(undefined);

/** Holds what the screens share on the way to a quote, for as long as the flow is open. */
export const FiatOnRampSDKProvider = ({ children }: { children: ReactNode }) => (
  <Context value={{ ...useRegionsService(), ...useChoices() }}>{children}</Context>
);

export function useFiatOnRampSDK(): FiatOnRampSDK {
  const value = useContext(Context);
  if (!value) throw new Error('This screen belongs inside FiatOnRampSDKProvider');
  return value;
}
