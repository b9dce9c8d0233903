import { StyleSheet, View } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { CoinPicture } from 'app/images/CoinPicture';
import { space } from 'app/theme/scale';

interface PriceProps {
  /** What is paid, with its currency. */
  amount: string;
  /** The price before the discount. */
  original?: string;
  large?: boolean;
}

/** What something costs, behind the sign of the coin that pays for it. */
export const Price = ({ amount, original, large }: PriceProps) => (
  <View style={styles.row}>
    <CoinPicture name="LMR" size={large ? 24 : 18} />
    <View style={styles.amounts}>
      <ShopText kind={large ? 'title' : 'bodyBold'} ink={large ? 'price' : 'text'} numberOfLines={2}>
        {amount}
      </ShopText>
      {original ? (
        <ShopText kind={large ? 'body' : 'caption'} ink="quiet" style={styles.original}>
          {original}
        </ShopText>
      ) : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs + space.xxs },
  amounts: { flexShrink: 1 },
  original: { textDecorationLine: 'line-through' },
});
