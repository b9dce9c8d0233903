import { StyleSheet, View } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { CoinPicture } from 'app/images/CoinPicture';
import { space } from 'app/theme/scale';

interface PriceProps {
  /** What is paid, with its currency: "$600 with LMR". The figure comes first, and stands out. */
  amount: string;
  /** The price before the discount. */
  original?: string;
  large?: boolean;
}

const NO_BREAK = '\u00A0';

/** What something costs, behind the sign of the coin that pays for it. */
export function Price({ amount, original, large }: PriceProps) {
  const [figure, ...rest] = amount.split(' ');
  return (
    <View style={styles.row}>
      <View style={styles.coin}>
        <CoinPicture name="LMR" size={large ? 24 : 16} />
      </View>
      <View style={styles.amounts}>
        <ShopText kind={large ? 'title' : 'bodyBold'} ink={large ? 'price' : 'text'} numberOfLines={2}>
          {figure}
          {rest.length ? (
            <ShopText kind={large ? 'bodyBold' : 'caption'} ink={large ? 'price' : 'text'}>
              {` ${rest.join(NO_BREAK)}`}
            </ShopText>
          ) : null}
        </ShopText>
        {original ? (
          <ShopText kind={large ? 'body' : 'caption'} ink="quiet" style={styles.original}>
            {original}
          </ShopText>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.xs },
  // Beside the figure, however many lines follow it.
  coin: { paddingTop: 3 },
  amounts: { flex: 1 },
  original: { textDecorationLine: 'line-through' },
});
