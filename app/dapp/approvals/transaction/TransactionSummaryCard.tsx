import { StyleSheet, Text, View } from 'react-native';
import { Placeholder } from 'app/fees/summary/Placeholder';
import { usePrimaryCurrency } from 'app/fees/usePrimaryCurrency';
import { renderWorth } from 'app/send/amount/amountEntry';
import { renderAmount } from 'app/send/transfer/renderAmount';
import { usePrices } from 'app/send/usePrices';
import type { AssetRecord } from 'app/store/slices/transaction';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface Props {
  actionKey: string;
  /** Missing while a token is looked up. */
  asset?: AssetRecord;
  /** In minimal units. */
  amount: bigint;
  /** What stands in the place of the amount: NFTs or an allowance. */
  figure?: string;
}

/** What a transaction does, and how much it moves, with every digit. */
export function TransactionSummaryCard({ actionKey, asset, amount, figure }: Props) {
  const { colors } = useTheme();
  const priceOf = usePrices();
  const isCoinFirst = usePrimaryCurrency() === 'ETH';
  const price = asset && priceOf(asset);
  const assetAmount = figure ?? (asset && renderAmount(amount, asset));
  const fiatValue = figure ? asset?.name : price && renderWorth(amount, asset, price)?.toUpperCase();
  const [first, second] = isCoinFirst || !fiatValue ? [assetAmount, fiatValue] : [fiatValue, assetAmount];

  return (
    <View style={styles.card}>
      <Text
        testID="transaction-action"
        numberOfLines={1}
        style={[
          typography.caption,
          styles.badge,
          { color: colors.text.default, borderColor: colors.border.default },
        ]}
      >
        {actionKey}
      </Text>
      <View testID="transaction-amount" style={styles.figures}>
        {first ? (
          <Text
            style={[
              first.length > 80
                ? typography.small
                : first.length > 18
                  ? typography.heading
                  : typography.display,
              styles.figure,
              { color: colors.text.default },
            ]}
          >
            {first}
          </Text>
        ) : (
          <Placeholder width={140} />
        )}
        {second ? (
          <Text style={[typography.small, styles.figure, { color: colors.text.alternative }]}>{second}</Text>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: space.xs },
  badge: {
    maxWidth: '100%',
    paddingHorizontal: space.m,
    paddingVertical: space.xxs,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  figures: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', minHeight: 36 },
  figure: { alignSelf: 'stretch', textAlign: 'center' },
});
