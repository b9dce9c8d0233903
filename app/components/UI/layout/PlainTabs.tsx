import { Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface PlainTabsProps {
  labels: string[];
  index: number;
  /** The user tapped another tab. */
  onIndexChange: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** Tabs whose owner draws what belongs to the chosen one. For pages that are swiped too, see `PagedTabs`. */
export function PlainTabs({ labels, index, onIndexChange, style }: PlainTabsProps) {
  const { colors } = useTheme();
  return (
    <View accessibilityRole="tablist" style={[styles.row, style]}>
      {labels.map((label, place) => {
        const isSelected = place === index;
        const color = isSelected ? colors.primary.default : colors.text.alternative;
        return (
          <Pressable
            key={place}
            accessibilityRole="tab"
            aria-selected={isSelected}
            onPress={() => !isSelected && onIndexChange(place)}
            style={[styles.tab, { borderColor: isSelected ? color : 'transparent' }]}
          >
            <Text style={[typography.smallBold, { color }]}>{label}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tab: {
    flex: 1,
    minHeight: touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    // Over the row's own line, where it has one.
    marginBottom: -1,
  },
});
