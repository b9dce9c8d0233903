import { StyleSheet, View } from 'react-native';
import { DropdownSelect, type DropdownSelectProps } from 'app/components/UI/inputs/DropdownSelect';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** A choice among many, framed like a field. */
export function SettingDropdown(props: DropdownSelectProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.frame, { borderColor: colors.border.default }]}>
      <DropdownSelect {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderRadius: radius.m, paddingHorizontal: space.m },
});
