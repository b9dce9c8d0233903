import { StyleSheet, View } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { Icon } from 'app/components/UI/pictures/Icon';
import type { IconName } from 'app/components/UI/pictures/iconNames';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';

/** A promise of the shop, in a word or two. */
export function Badge({ text, icon = 'circle-check' }: { text: string; icon?: IconName }) {
  const colors = useMarketColors();
  return (
    <View style={[styles.badge, { backgroundColor: colors.tint }]}>
      <Icon name={icon} size={13} color={colors.accent} />
      <ShopText kind="caption" ink="accent" style={styles.text}>
        {text}
      </ShopText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    maxWidth: '100%',
    paddingHorizontal: 6,
    paddingVertical: 3,
    borderRadius: radius.s,
  },
  text: { flexShrink: 1 },
});
