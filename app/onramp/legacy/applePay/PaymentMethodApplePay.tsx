/*
 * Takes a fiat amount from the keypad or a quick button, has it quoted by Wyre and starts the
 * payment. Everything derives from the typed text: the plain amount, the limit checks and, only
 * for an amount within the limits, the purchase to be quoted. The quotation gives the fee and
 * enables the pay button. Country, address and chain come from the store, and a country with
 * another currency sets the amount back to 0.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { settings } from 'app/buildSettings';
import { useBusy } from 'app/components/hooks/useBusy';
import { useHeader } from 'app/components/hooks/useHeader';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { getPaymentMethodApplePayNavbar } from 'app/components/UI/headers/flowNavbarOptions';
import { CurrencyKeypad, type KeypadChange } from 'app/components/UI/keypad/CurrencyKeypad';
import { KEYS } from 'app/components/UI/keypad/keypadRule';
import { SafeScrollScreen } from 'app/components/UI/layout/SafeScrollScreen';
import { Spinner } from 'app/components/UI/status/Spinner';
import { TextLink } from 'app/components/UI/text/TextLink';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { formatCurrency } from 'app/engine/conversions';
import { strings } from 'app/i18n/strings';
import { openWebPage } from 'app/navigation/navigation';
import type { ScreenNavigation, ScreenProps } from 'app/navigation/routeTypes';
import {
  chainIdSelector,
  fiatOrdersCountrySelector,
  selectedAddressSelector,
  setFiatOrdersCountry,
} from 'app/store/slices/fiatOrders';
import { space } from 'app/theme/scale';
import { fontStyles, type ThemeColors } from 'app/theme/theme';
import { ApplePayLogoButton } from '../../applePay/ApplePayLogoButton';
import { AccountSelectorPill } from '../../parts/AccountPill';
import { PlaceholderBar } from '../../parts/placeholders';
import { Row } from '../../parts/Row';
import { trackClosed, trackExited } from '../legacyEvents';
import { DESTINATION_CURRENCY as ETH } from '../providers/wyreApi';
import { buyWithWyre } from './buyWithWyre';
import { useCountryCurrency } from './countries';
import { CountrySelector } from './CountrySelector';
import { wyreLimits } from './wyreLimits';
import { useWyreOrderQuotation, useWyreRates } from './wyreQueries';

const header = (colors: ThemeColors, navigation: ScreenNavigation) =>
  getPaymentMethodApplePayNavbar(navigation, () => trackExited('WYRE_APPLE_PAY'), trackClosed, colors);

const openTerms = () =>
  openWebPage(`${settings.wyrePageUrl}/user-agreement/`, strings('fiat_on_ramp.wyre_user_agreement'));

/** Buys ETH from Wyre with Apple Pay. */
export function PaymentMethodApplePay({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  const chainId = useSelector(chainIdSelector);
  const address = useSelector(selectedAddressSelector);
  const country = useSelector(fiatOrdersCountrySelector);
  // The decimal separator also tells whether the currency is paid in fractions: pay() asks for 2
  // decimals when there is one and 0 when there is not.
  const { currency = '', symbol, decimalSeparator } = useCountryCurrency(country);
  const [isPaying, run] = useBusy();
  useHeader(navigation, header);

  // The currency is kept beside the text to show which currency the text was typed in.
  const [typed, setTyped] = useState({ currency, text: '0' });
  // Setting state during render makes React render again before anything is shown, so an old
  // figure does not appear under a new currency's sign, as it could with an effect. The condition
  // stops this from looping.
  if (typed.currency !== currency) setTyped({ currency, text: '0' });
  // Brings the text to a plain number form. With a comma as separator, "12,5" becomes "12.5", and
  // both "12," and "12,00" become "12". An unfinished fraction thus counts as the same amount and
  // still highlights the matching quick button.
  const amount = typed.text.replace(decimalSeparator ?? '.', '.').replace(/\.0*$/, '');

  // For EUR the pairs are EURETH and USDEUR. The first prices the token and serves the estimate;
  // the second supplies the dollar rate from which the limits are worked out.
  const [ethRates, dollarRates] = useWyreRates(chainId, [`${currency}${ETH}`, `USD${currency}`]);
  const { minimum, maximum, quickAmounts } = wyreLimits(country, dollarRates?.[currency]);
  // The untouched "0" is not counted as too low, so the minimum is mentioned only once something
  // has been entered.
  const isUnder = typed.text !== '0' && Number(amount) < minimum;
  const isOver = Number(amount) > maximum;
  const isWanted = typed.text !== '0' && !isUnder && !isOver;
  const purchase = { amount, currency, address, country };
  const [isQuoting, quotation] = useWyreOrderQuotation(chainId, isWanted ? purchase : undefined);
  // The fee may be split between both currencies, and the ETH part is converted by dividing by the
  // rate, which is ETH per unit of fiat. With 5 USD, 0.001 ETH and a rate of 0.0005, that is 5 + 2
  // = 7 USD. Without a quotation the fee is undefined, which is not the same as a fee of 0.
  const fee =
    quotation && (quotation.fees[currency] ?? 0) + (quotation.fees[ETH] ?? 0) / quotation.exchangeRate;
  const signed = (figure: string | number) => `${symbol ?? ''}${figure}`;

  // The order matters: a broken limit is reported at once, even while rates are missing. Undefined
  // means there is nothing to say yet and puts the spinner in place of the text.
  function describe() {
    if (isUnder) return strings('fiat_on_ramp.wyre_minimum_deposit', { amount: signed(minimum) });
    if (isOver) return strings('fiat_on_ramp.wyre_maximum_deposit', { amount: signed(maximum) });
    const price = ethRates?.[currency];
    if (isQuoting || !price) return undefined;
    if (amount === '0') return `${formatCurrency(price, currency)}  ≈ 1 ${ETH}`;
    // The quoted amount is preferred. Without a quotation the plain rate gives an estimate: 100 at
    // 0.0005 ETH each reads 0.05000.
    const estimate = quotation?.destAmount ?? Number(amount) * (ethRates[ETH] ?? 0);
    return strings('fiat_on_ramp.wyre_estimated', { currency: ETH, amount: estimate.toFixed(5) });
  }
  const description = describe();

  // Above the maximum only the back and initial keys are accepted, so the number can be shortened
  // or cleared but not grow further.
  function type({ value, pressedKey }: KeypadChange) {
    if (!isOver || pressedKey === KEYS.BACK || pressedKey === KEYS.INITIAL)
      setTyped({ currency, text: value });
  }

  function pay() {
    // Compares with undefined rather than testing for a falsy value, so a purchase with a fee of 0
    // can still be paid.
    if (fee === undefined) return;
    void run(() =>
      buyWithWyre(navigation, { ...purchase, chainId, fee, decimals: decimalSeparator ? 2 : 0 }),
    );
  }

  return (
    <SafeScrollScreen contentContainerStyle={styles.page}>
      <View style={styles.group}>
        <Row>
          <AccountSelectorPill />
          <CountrySelector
            selectedCountry={country}
            setCountry={code => dispatch(setFiatOrdersCountry(code))}
          />
        </Row>
        <ThemedText
          testID="wyre-amount"
          centered
          red={isOver}
          numberOfLines={1}
          adjustsFontSizeToFit
          style={styles.amount}
        >
          {signed(typed.text)}
        </ThemedText>
        <View testID="wyre-description" style={styles.description}>
          {description ? (
            <ThemedText centered grey red={isOver}>
              {description}
            </ThemedText>
          ) : (
            <Spinner />
          )}
        </View>
        <Row style={styles.quickRow}>
          {quickAmounts.length
            ? quickAmounts.map((text, place) => (
                <ThemedButton
                  key={place}
                  type={text === amount ? 'blue' : 'rounded-normal'}
                  containerStyle={styles.quick}
                  onPress={() => setTyped({ currency, text })}
                >
                  {signed(text)}
                </ThemedButton>
              ))
            : [1, 2, 3].map(key => <PlaceholderBar key={key} width={78} height={36} />)}
        </Row>
      </View>
      <View style={styles.group}>
        <CurrencyKeypad currency={currency} value={typed.text} onChange={type} />
        <ApplePayLogoButton
          label={strings('fiat_on_ramp.buy_with')}
          disabled={!quotation || isPaying}
          onPress={pay}
        />
        <View>
          <ThemedText testID="wyre-fee" centered bold>
            {fee === undefined
              ? strings(
                  country === 'US'
                    ? 'fiat_on_ramp.wyre_fees_us_fee'
                    : 'fiat_on_ramp.wyre_fees_outside_us_fee',
                )
              : strings('fiat_on_ramp.plus_fee', { fee: formatCurrency(fee, currency) })}
          </ThemedText>
          <TextLink onPress={openTerms}>{strings('fiat_on_ramp.wyre_terms_of_service')}</TextLink>
        </View>
      </View>
    </SafeScrollScreen>
  );
}

/**
 * The description keeps a minimum height, so swapping text and spinner moves the page less. The
 * quick buttons' minimum size equals that of the placeholder bars they replace.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'space-between', gap: space.s, padding: space.l, paddingBottom: 0 },
  group: { gap: space.s },
  amount: { ...fontStyles.light, fontSize: 48 },
  description: { minHeight: 24 },
  quickRow: { justifyContent: 'center' },
  quick: { minWidth: 78, minHeight: 36, padding: space.s },
});
