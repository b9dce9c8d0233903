/*
 * Draws a row with a back arrow and a centred title; the arrow only calls `action`, so the owner
 * decides where it leads.
 */
import { StyleSheet, Text, View } from 'react-native';
import { strings } from 'app/i18n/strings';
import { space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { IconButton } from '../buttons/IconButton';

export interface BackTitleHeaderProps {
  title: string;
  /** Called by the arrow. */
  action?: () => void;
  backTestID?: string;
}

export function BackTitleHeader({ title, action, backTestID = 'sheet-back' }: BackTitleHeaderProps) {
  const { colors } = useTheme();
  return (
    <View style={styles.header}>
      <IconButton name="arrow-back" label={strings('navigation.back')} onPress={action} testID={backTestID} />
      <Text
        accessibilityRole="header"
        style={[typography.heading, styles.title, { color: colors.text.default }]}
      >
        {title}
      </Text>
    </View>
  );
}

/**
 * The title takes the width beside the arrow. Its right margin offsets the arrow's room on the
 * left, so that the text sits near the middle of the row.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.s },
  title: { flex: 1, marginRight: touchTarget, textAlign: 'center' },
});
