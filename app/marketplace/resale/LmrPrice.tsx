import { View } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { CoinPicture } from 'app/images/CoinPicture';
import { space } from 'app/theme/scale';

/** What an NFT is on offer for. */
export const LmrPrice = ({ amount = '--' }: { amount?: string }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: space.s }}>
    <CoinPicture name="LMR" size={32} />
    <ShopText testID="offer-price" kind="title" style={{ flex: 1, minWidth: 0 }}>{`${amount} LMR`}</ShopText>
  </View>
);
