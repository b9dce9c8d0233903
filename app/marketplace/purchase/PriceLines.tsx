import { View } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';

/** The price before the discount, struck through, above the one that is paid. */
export const PriceLines = ({ original, current }: { original: string; current: string }) => (
  <View style={{ gap: space.xxs }}>
    <ShopText ink="quiet">
      {`${strings('borvik.originalprice')}：`}
      <ShopText ink="quiet" style={{ textDecorationLine: 'line-through' }}>
        {original}
      </ShopText>
    </ShopText>
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' }}>
      <ShopText kind="smallBold">{`${strings('borvik.currentprice')}：`}</ShopText>
      <ShopText kind="heading" ink="price">
        {current}
      </ShopText>
    </View>
  </View>
);
