import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';
import { ShopText } from './ShopText';

interface ShopButtonProps {
  label: string;
  /** A line above the label, such as a price. */
  figure?: string;
  onPress?: () => void;
  /** `buy` is for the press that spends money. */
  look?: keyof typeof looks;
  /** For tiles and rows. */
  small?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const looks = {
  filled: { ground: 'fill', ink: 'onFill' },
  soft: { ground: 'tint', ink: 'accent' },
  buy: { ground: 'warm', ink: 'onFill' },
} as const;

const inert = { ground: 'well', ink: 'quiet' } as const;

export function ShopButton({ label, figure, look = 'filled', small, style, ...pressable }: ShopButtonProps) {
  const colors = useMarketColors();
  const { ground, ink } = pressable.disabled ? inert : looks[look];
  return (
    <Pressable
      {...pressable}
      role="button"
      hitSlop={small ? space.xs : undefined}
      style={({ pressed }) => [
        styles.button,
        (small || !!figure) && styles.tight,
        { minHeight: small ? 36 : 48, backgroundColor: colors[ground], opacity: pressed ? 0.75 : 1 },
        style,
      ]}
    >
      {figure ? (
        <ShopText kind="bodyBold" ink={ink} numberOfLines={1}>
          {figure}
        </ShopText>
      ) : null}
      <ShopText kind={small || figure ? 'caption' : 'bodyBold'} ink={ink} centered style={styles.label}>
        {label.trim()}
      </ShopText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.m,
  },
  tight: { paddingHorizontal: space.s },
  label: { fontWeight: '600' },
});
