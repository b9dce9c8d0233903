import { Pressable, StyleSheet, View } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, shadow, space } from 'app/theme/scale';

interface ListSwitchProps {
  labels: string[];
  chosen: number;
  onChoose(index: number): void;
}

/** Tabs side by side on one track; the chosen one stands out of it. */
export function ListSwitch({ labels, chosen, onChoose }: ListSwitchProps) {
  const colors = useMarketColors();
  return (
    <View role="tablist" style={[styles.track, { backgroundColor: colors.well }]}>
      {labels.map((label, index) => (
        <Pressable
          key={label}
          role="tab"
          aria-selected={index === chosen}
          onPress={() => onChoose(index)}
          style={[styles.tab, index === chosen && [shadow.card, { backgroundColor: colors.card }]]}
        >
          <ShopText kind="smallBold" ink={index === chosen ? 'accent' : 'quiet'} centered>
            {label}
          </ShopText>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', padding: 3, borderRadius: radius.m + 2 },
  tab: { flex: 1, minHeight: 40, justifyContent: 'center', padding: space.xs, borderRadius: radius.m },
});
