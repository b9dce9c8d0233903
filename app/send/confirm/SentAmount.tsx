import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { isMainnetByChainId } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import { chainIdSelector } from 'app/store/slices/engine';
import type { AssetRecord } from 'app/store/slices/transaction';
import { typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { renderWorth } from '../amount/amountEntry';
import { CollectibleCard } from '../CollectibleCard';
import { renderAmount } from '../transfer/renderAmount';
import { usePrices } from '../usePrices';

/** What leaves the account: a collectible, or an amount in minimal units, with every digit. */
export function SentAmount({ asset, amount }: { asset: AssetRecord; amount: bigint }) {
  const { colors } = useTheme();
  const price = usePrices()(asset);
  const showsWorth = isMainnetByChainId(useSelector(chainIdSelector));
  const text = renderAmount(amount, asset);
  const weak = { color: colors.text.alternative };
  return (
    <View style={styles.all}>
      <Text style={[typography.smallBold, weak]}>
        {strings(asset.tokenId ? 'transaction.asset' : 'transaction.amount')}
      </Text>
      {asset.tokenId ? (
        <CollectibleCard collectible={asset} />
      ) : (
        <>
          <Text
            testID="confirm-txn-amount"
            style={[
              text.length > 16 ? typography.title : typography.figure,
              styles.amount,
              { color: colors.text.default },
            ]}
          >
            {text}
          </Text>
          {showsWorth && price ? (
            <Text style={[typography.body, weak]}>{renderWorth(amount, asset, price)}</Text>
          ) : null}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  all: { alignItems: 'center' },
  amount: { alignSelf: 'stretch', textAlign: 'center' },
});
