import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { MenuGroup } from 'app/components/UI/menus/MenuGroup';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

export interface SettingCardProps {
  title: string;
  description: string;
  /** Stands before the title. */
  sign?: ReactNode;
  /** A small control at the end of the title's line. */
  beside?: ReactNode;
  testID?: string;
  children?: ReactNode;
}

/** One setting: its name, what it does, and its control. */
export function SettingCard({ title, description, sign, beside, testID, children }: SettingCardProps) {
  const { colors } = useTheme();
  return (
    <MenuGroup testID={testID}>
      <View style={styles.card}>
        <View style={styles.titleLine}>
          {sign}
          <Text accessibilityRole="header" style={[styles.title, { color: colors.text.default }]}>
            {title}
          </Text>
          {beside}
        </View>
        <Text style={[typography.small, { color: colors.text.alternative }]}>{description}</Text>
        {children ? <View style={styles.controls}>{children}</View> : null}
      </View>
    </MenuGroup>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.s, padding: space.l },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  title: { ...typography.bodyBold, flex: 1 },
  controls: { gap: space.m, marginTop: space.xs },
});
