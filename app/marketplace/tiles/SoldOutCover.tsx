import { StyleSheet, View } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import { radius, space } from 'app/theme/scale';

/** Lies over a product's picture. */
export const SoldOutCover = () => (
  <View style={[StyleSheet.absoluteFill, styles.cover]}>
    <ShopText kind="bodyBold" ink="onFill" style={styles.stamp}>
      {strings('borvik.sold_out')}
    </ShopText>
  </View>
);

const styles = StyleSheet.create({
  cover: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#0F1F2499' },
  stamp: {
    paddingHorizontal: space.l,
    paddingVertical: space.xs,
    backgroundColor: '#12262C',
    borderWidth: 1.5,
    borderColor: '#FFFFFF',
    borderRadius: radius.pill,
  },
});
