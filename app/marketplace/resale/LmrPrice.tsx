import { View } from 'react-native';
import { CoinPicture } from 'app/images/CoinPicture';
import { ShopText } from 'app/service/page/ShopText';
import { space } from 'app/theme/scale';

/** What an NFT is on offer for. */
export const LmrPrice = ({ amount = '' }: { amount?: string }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: space.s }}>
    <CoinPicture name="LMR" size={32} />
    <ShopText testID="offer-price" kind="title" style={{ flex: 1 }}>{`${amount} LMR`}</ShopText>
  </View>
);
