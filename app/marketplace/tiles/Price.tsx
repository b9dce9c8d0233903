import { StyleSheet, View } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { CoinPicture, type CoinPictureName } from 'app/images/CoinPicture';
import { space } from 'app/theme/scale';

interface PriceProps {
  amount: string;
  coin?: CoinPictureName;
  large?: boolean;
}

/** An amount behind the sign of its coin. */
export const Price = ({ amount, coin = 'USDT', large }: PriceProps) => (
  <View style={styles.row}>
    <CoinPicture name={coin} size={large ? 24 : 18} />
    <ShopText
      kind={large ? 'title' : 'bodyBold'}
      ink={large ? 'price' : 'text'}
      numberOfLines={1}
      style={styles.amount}
    >
      {amount}
    </ShopText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs + space.xxs },
  amount: { flexShrink: 1 },
});
