import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { useRatio } from 'app/engine/swaps';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { Quote } from 'kit/swaps/Quote';
import type { Trade } from '../trade/Trade';

interface RateLineProps {
  trade: Pick<Trade, 'sourceToken' | 'destinationToken'>;
  quote: Pick<Quote, 'sourceAmount' | 'destinationAmount'>;
  boldSymbol?: boolean;
}

/** What one whole token of one side is worth in the other. A tap turns it round. */
export function RateLine({ trade, quote, boldSymbol }: RateLineProps) {
  const { colors } = useTheme();
  const [isTurned, setTurned] = useState(false);
  const source = { ...trade.sourceToken, amount: quote.sourceAmount };
  const destination = { ...trade.destinationToken, amount: quote.destinationAmount };
  const [one, other] = isTurned ? [destination, source] : [source, destination];
  const rate = useRatio(other.amount, other.decimals, one.amount, one.decimals);
  const symbol = (text: string) => (boldSymbol ? <Bold>{text}</Bold> : text);
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={space.s}
      onPress={() => setTurned(!isTurned)}
      style={styles.line}
    >
      <Sentence grey={!boldSymbol} style={styles.text}>
        {'1'}
        {symbol(one.symbol)}
        {`= ${rate.toFormat(10)}`}
        {symbol(other.symbol)}
      </Sentence>
      <Icon name="sync" size={14} color={colors.primary.default} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs, maxWidth: '100%' },
  text: { flexShrink: 1 },
});
