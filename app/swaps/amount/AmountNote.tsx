/*
 * Chooses the single line shown under the swap amount. The checks run from most to least urgent:
 * no token, too many decimals, more than the balance, then the worth of a valid amount, and for a
 * zero amount what is available. The first that applies decides the line.
 */
import { StyleSheet, View } from 'react-native';
import { Sentence } from 'app/components/UI/text/Sentence';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { fromTokenMinimalUnit } from 'app/engine/numbers';
import { isSwapsNativeAsset, type SwapsTokenInfo } from 'app/engine/swaps';
import { strings } from 'app/i18n/strings';
import { Link } from '../parts/Link';
import { renderTokens, useMoney } from '../parts/money';
import type { Balance } from '../parts/useSwapsTokenBalance';

interface AmountNoteProps extends Balance {
  token?: SwapsTokenInfo;
  /** Missing when the amount has more decimals than the token. */
  units?: bigint;
  /**
   * Receives the whole balance as decimal text, in the form of a typed amount.
   */
  onMax: (amount: string) => void;
}

/** The line under the amount: what is wrong with it, what the account holds, or what it is worth. */
export function AmountNote({ token, units, balance, isLoading, onMax }: AmountNoteProps) {
  const money = useMoney();
  const problem = (text: string) => (
    <ThemedText centered red>
      {text}
    </ThemedText>
  );

  function note() {
    if (!token) return null;
    const { symbol, decimals } = token;
    if (units === undefined) return problem(strings('swaps.allows_up_to_decimals', { symbol, decimals }));
    // While the balance loads, no shortage is reported. Afterwards an unknown balance counts as 0,
    // so an amount above zero gets here and is told that loading failed.
    if (units && !isLoading && units > (balance ?? 0n))
      return problem(
        balance === undefined ? strings('wallet.unable_to_load') : strings('swaps.not_enough', { symbol }),
      );
    // Zero units are falsy and fall through to the available balance.
    if (units) {
      const worth = money.worth(units, token);
      return worth ? <ThemedText centered grey>{`~${worth}`}</ThemedText> : null;
    }
    if (balance === undefined) return null;
    return (
      <Sentence centered grey>
        {strings('swaps.available_to_swap', { asset: renderTokens(balance, token) })}
        {/* All of the coin would leave nothing for gas. */}
        {balance > 0n && !isSwapsNativeAsset(token) && (
          <Link onPress={() => onMax(fromTokenMinimalUnit(balance, decimals))}>
            {strings('swaps.use_max')}
          </Link>
        )}
      </Sentence>
    );
  }

  return (
    <View testID="swap-amount-note" style={styles.line}>
      {note()}
    </View>
  );
}

/**
 * Keeps the line's height when there is no note, so the layout below does not jump.
 */
const styles = StyleSheet.create({ line: { minHeight: 24 } });
