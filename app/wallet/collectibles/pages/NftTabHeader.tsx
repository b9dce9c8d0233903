import { useState } from 'react';
import { Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { strings } from 'app/i18n/strings';
import { touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface NftTabHeaderProps {
  callback: (index: number) => void;
  styles?: StyleProp<ViewStyle>;
}

/** Turns between a collection's pieces and what is known of it. */
export function NftTabHeader({ callback, styles: rowStyle }: NftTabHeaderProps) {
  const { colors } = useTheme();
  const [selected, setSelected] = useState(0);
  const turn = (index: number) => {
    if (index === selected) return;
    setSelected(index);
    callback(index);
  };
  return (
    <View accessibilityRole="tablist" style={[styles.row, rowStyle]}>
      {[strings('nft.TAB_NFT'), strings('nft.TAB_INFO')].map((label, index) => {
        const isSelected = index === selected;
        const color = isSelected ? colors.primary.default : colors.text.alternative;
        return (
          <Pressable
            key={index}
            accessibilityRole="tab"
            aria-selected={isSelected}
            onPress={() => turn(index)}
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
  },
});
