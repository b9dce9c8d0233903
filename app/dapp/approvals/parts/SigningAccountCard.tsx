/*
 * Shows which account would act: its picture, name and short address, and its balance unless
 * `operation` is 'signing'. The address from the props, or else the selected one, is brought to
 * checksum form once, and that form is used for every lookup that follows. `balanceText` gathers
 * amount, ticker and conversion rate from the store and returns one finished string for display.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AccountTag } from 'app/accounts/AccountTag';
import { UNKNOWN_FIGURE } from 'app/accounts/holdingOf';
import { AccountIdenticon } from 'app/components/UI/pictures/AccountIdenticon';
import { renderAccountName, renderShortAddress, toChecksumAddress } from 'app/engine/addresses';
import { isQRHardwareAccount } from 'app/engine/keyrings';
import { addCurrencySymbol, renderFromWei, weiToFiatNumber } from 'app/engine/numbers';
import { getTicker } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { selectedAddressSelector, tickerSelector } from 'app/store/slices/engine';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { toBigInt } from 'kit/units/toBigInt';

interface SigningAccountCardProps {
  /** The account that the request names; the selected one where it names none. */
  address?: string;
  /** "signing" leaves the balance out. */
  operation?: 'signing';
  /**
   * With `false`, the balance is given in coins alone.
   */
  showFiatBalance?: boolean;
}

/** The account that would act, with what it holds. */
export function SigningAccountCard({ address, operation, showFiatBalance = true }: SigningAccountCardProps) {
  const { colors } = useTheme();
  const selected = useSelector(selectedAddressSelector);
  // The accounts map is indexed with this exact string, and the same address in another letter
  // case would be another key.
  const account = toChecksumAddress(address ?? selected);
  const name = useSelector(({ engine }: RootState) =>
    renderAccountName(account, engine.backgroundState.PreferencesController.identities),
  );
  // The selector returns finished text, so a store update that leaves the text the same causes no
  // new render through it. An object built here would differ on each call.
  const balance = useSelector((state: RootState) => balanceText(state, account, showFiatBalance));

  return (
    <View testID="signing-account" style={[styles.card, { borderColor: colors.border.muted }]}>
      <AccountIdenticon address={account} diameter={36} />
      <View style={styles.column}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[typography.smallBold, styles.name, { color: colors.text.default }]}>
            {name}
          </Text>
          <Text style={[typography.small, styles.address, { color: colors.text.alternative }]}>
            ({renderShortAddress(account)})
          </Text>
        </View>
        <View style={[styles.line, styles.wrapping]}>
          {operation === 'signing' ? null : (
            <Text style={[typography.caption, styles.name, { color: colors.text.alternative }]}>
              {strings('signature_request.balance_title')} {balance}
            </Text>
          )}
          <AccountTag isImported={false} isQRHardware={isQRHardwareAccount(account)} />
        </View>
      </View>
    </View>
  );
}

/**
 * Returns either the coins alone, or the fiat value followed by the coins in brackets.
 */
function balanceText(state: RootState, account: string, withFiat: boolean): string {
  const { AccountTrackerController, CurrencyRateController } = state.engine.backgroundState;
  const { conversionRate, currentCurrency } = CurrencyRateController;
  // An account without an entry has no balance yet and is shown with `UNKNOWN_FIGURE`, not as
  // zero. A zero that comes as text, such as "0x0", is truthy and so still counts as a known
  // amount.
  const held = AccountTrackerController.accounts[account]?.balance;
  const coins = `${held ? renderFromWei(toBigInt(held)) : UNKNOWN_FIGURE} ${getTicker(tickerSelector(state))}`;
  // A missing rate and a rate of 0 are treated alike: there is no fiat value then, since
  // multiplying by 0 would make any holding look worthless.
  if (!withFiat || !held || !conversionRate) return coins;
  const fiat = addCurrencySymbol(weiToFiatNumber(toBigInt(held), conversionRate, 2), currentCurrency);
  return `${fiat.toUpperCase()} (${coins})`;
}

/**
 * In the first line the name gives way and is cut to one line, while the short address beside it
 * stays whole. The second line wraps, so the tag moves below the balance where both do not fit.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderWidth: 1,
    borderRadius: radius.m,
  },
  column: { flex: 1, gap: space.xxs },
  line: { flexDirection: 'row', gap: space.xs },
  wrapping: { flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  name: { flexShrink: 1 },
  address: { flexShrink: 0 },
});
