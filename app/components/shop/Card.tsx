import { View, type ViewProps } from 'react-native';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, shadow, space } from 'app/theme/scale';
import { ShopText } from './ShopText';

const box = { borderRadius: radius.l, padding: space.l, gap: space.m, ...shadow.card };

/** A block of a marketplace page, with a heading if it has a title. */
export function Card({ title, style, children, ...view }: ViewProps & { title?: string }) {
  return (
    <View {...view} style={[box, { backgroundColor: useMarketColors().card }, style]}>
      {title ? (
        <ShopText role="heading" kind="bodyBold">
          {title}
        </ShopText>
      ) : null}
      {children}
    </View>
  );
}
