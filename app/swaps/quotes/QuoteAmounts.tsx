import { StyleSheet, View } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { TokenSymbolIcon } from 'app/components/UI/TokenLogos/TokenSymbolIcon';
import { renderFromTokenMinimalUnit } from 'app/engine/numbers';
import type { SwapsTokenInfo } from 'app/engine/swaps';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { Quote } from 'kit/swaps/Quote';
import { LargeAmount } from '../parts/LargeAmount';
import type { Trade } from '../trade/Trade';
import { RateLine } from './RateLine';

const Token = ({ token, amount }: { token: SwapsTokenInfo; amount?: string }) => (
  <View style={styles.token}>
    {amount ? <ThemedText bigger>{renderFromTokenMinimalUnit(amount, token.decimals)}</ThemedText> : null}
    <TokenSymbolIcon icon={token.iconUrl} symbol={token.symbol} />
    <ThemedText bigger bold>
      {token.symbol}
    </ThemedText>
  </View>
);

/** What is given, and what comes back for it. */
export function QuoteAmounts({ trade, quote }: { trade: Trade; quote: Quote }) {
  const { colors } = useTheme();
  const got = renderFromTokenMinimalUnit(quote.destinationAmount, trade.destinationToken.decimals);
  return (
    <View style={styles.amounts}>
      <Token token={trade.sourceToken} amount={quote.sourceAmount} />
      <Icon name="arrow-down" size={22} color={colors.icon.alternative} />
      <Token token={trade.destinationToken} />
      <LargeAmount testID="quote-amount">{`~${got}`}</LargeAmount>
      <RateLine trade={trade} quote={quote} />
    </View>
  );
}

const styles = StyleSheet.create({
  amounts: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.xs },
  token: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
});
