/*
 * Offers a card for each provider that sells on the current chain and opens the chosen one. A
 * press goes through `choose`, which shows the gas pages first to a buyer who has not seen them
 * and hands them the function that opens the provider. Transak's address is ready at render, while
 * MoonPay's must be signed first, so only that way waits and shows a spinner. The chain, address
 * and ticker come from the store, so the cards follow a change of network.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useBusy } from 'app/components/hooks/useBusy';
import { useHeader } from 'app/components/hooks/useHeader';
import { getPaymentSelectorMethodNavbar } from 'app/components/UI/headers/flowNavbarOptions';
import { SafeScrollScreen } from 'app/components/UI/layout/SafeScrollScreen';
import { Spinner } from 'app/components/UI/status/Spinner';
import { ThemedTitle } from 'app/components/UI/text/ThemedTitle';
import { getTicker } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import type { ScreenNavigation, ScreenProps } from 'app/navigation/routeTypes';
import { NETWORK_ALLOWED_TOKENS } from 'app/store/onRampConstants';
import type { RootState } from 'app/store/RootState';
import { chainIdSelector, selectedAddressSelector, tickerSelector } from 'app/store/slices/engine';
import { setGasEducationCarouselSeen } from 'app/store/slices/user';
import { space } from 'app/theme/scale';
import type { ThemeColors } from 'app/theme/theme';
import { isApplePayAvailable } from 'platform/paymentRequest';
import { trackClosed, trackStarted, type LegacyProvider } from '../legacyEvents';
import { isMoonpayAllowedToBuy, useMoonPayFlowURL } from '../providers/moonPay';
import { isTransakAllowedToBuy, useTransakFlowURL } from '../providers/transak';
import { isWyreAllowedToBuy } from '../providers/wyreApi';
import { ProviderCard } from './ProviderCard';

/**
 * Kept outside the component, so `useHeader` gets the same function on each render.
 */
const header = (colors: ThemeColors, navigation: ScreenNavigation) =>
  getPaymentSelectorMethodNavbar(navigation, trackClosed, colors);

const MANY_WAYS = [
  'fiat_on_ramp.multiple_payment_methods',
  'fiat_on_ramp.debit_credit_bank_transfers_country',
] as const;

/** The providers that sell on this chain by themselves, without the aggregator. */
export function PaymentMethodSelector({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  const address = useSelector(selectedAddressSelector);
  const chainId = useSelector(chainIdSelector);
  const ticker = getTicker(useSelector(tickerSelector));
  const knowsAboutGas = useSelector(({ user }: RootState) => user.gasEducationCarouselSeen);
  // Both addresses are prepared whatever the chain; on a chain without the provider they fall back
  // to Ethereum, but its card is not shown.
  const transakUrl = useTransakFlowURL(address, chainId);
  const getMoonPayUrl = useMoonPayFlowURL(address, chainId);
  const [isSigning, whileSigning] = useBusy();
  useHeader(navigation, header);

  // The ways to open each provider, kept apart from `choose` so that they can run at once or be
  // passed to the gas pages and run later.
  const open: Record<LegacyProvider, () => void> = {
    WYRE_APPLE_PAY: () => navigation.navigate('PaymentMethodApplePay'),
    TRANSAK: () =>
      navigation.navigate('TransakFlow', {
        url: transakUrl,
        title: strings('fiat_on_ramp.transak_webview_title'),
      }),
    MOONPAY: () =>
      void whileSigning(async () => {
        // When signing fails this still gives the unsigned address, so the buyer can go on.
        const url = await getMoonPayUrl();
        // The user may have left, or chosen another provider, while the address was being signed.
        if (navigation.isFocused())
          navigation.navigate('MoonPayFlow', { url, title: strings('fiat_on_ramp.moonpay_webview_title') });
      }),
  };

  // The start is tracked at the press, even if the gas pages come first. `trackStarted` is
  // therefore not part of `open`, and finishing the carousel does not count a second start.
  function choose(provider: LegacyProvider) {
    if (knowsAboutGas) open[provider]();
    else {
      // The pages run `navigateTo` after closing themselves, so this screen is on top again when
      // the provider opens.
      navigation.navigate('GasEducationCarousel', { navigateTo: open[provider] });
      // Marked as seen as soon as the pages open. A buyer who leaves them halfway goes straight to
      // the provider next time.
      dispatch(setGasEducationCarouselSeen());
    }
    trackStarted(provider);
  }

  // Shared by Transak and MoonPay. Stablecoins are mentioned only on chains that have an entry in
  // the table of allowed tokens.
  const title = strings(
    NETWORK_ALLOWED_TOKENS[chainId] ? 'fiat_on_ramp.buy_ticker_stablecoins' : 'fiat_on_ramp.buy_ticker',
    { ticker },
  );
  // Wyre's card checks the device as well as the chain, because `isWyreAllowedToBuy` accepts chain
  // "1" without asking whether Apple Pay is there. The other two depend on the chain alone, so a
  // chain unknown to all three shows only the heading.
  return (
    <SafeScrollScreen contentContainerStyle={{ gap: space.l, padding: space.l }}>
      <ThemedTitle hero centered style={{ marginVertical: space.m }}>
        {strings('fiat_on_ramp.purchase_method_title.first_line')}
        {'\n'}
        {strings('fiat_on_ramp.purchase_method_title.second_line')}
      </ThemedTitle>
      {isApplePayAvailable() && isWyreAllowedToBuy(chainId) && (
        <ProviderCard
          title={`${strings('fiat_on_ramp.apple_pay')} ${strings('fiat_on_ramp.via')} Wyre`}
          logo="Apple Pay"
          lines={[
            'fiat_on_ramp.fast_no_registration',
            'fiat_on_ramp.debit_credit_card_required',
            'fiat_on_ramp.wyre_countries',
          ]}
          onPress={() => choose('WYRE_APPLE_PAY')}
        />
      )}
      {isTransakAllowedToBuy(chainId) && (
        <ProviderCard
          title={title}
          logo="Transak"
          lines={[...MANY_WAYS, 'fiat_on_ramp.options_fees_vary']}
          onPress={() => choose('TRANSAK')}
        />
      )}
      {isMoonpayAllowedToBuy(chainId) && (
        <ProviderCard
          title={title}
          logo="MoonPay"
          lines={[...MANY_WAYS, 'fiat_on_ramp.moonpay_options_fees_vary']}
          onPress={() => choose('MOONPAY')}
        />
      )}
      {isSigning && <Spinner />}
    </SafeScrollScreen>
  );
}
