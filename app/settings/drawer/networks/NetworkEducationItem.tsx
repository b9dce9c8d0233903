import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { space, typography } from 'app/components/UI/scale';
import { useTheme } from 'app/components/UI/theme';

interface NetworkEducationItemProps {
  number: number;
  description: string;
  /** Links that follow the description. */
  children?: ReactNode;
}

export function NetworkEducationItem({ number, description, children }: NetworkEducationItemProps) {
  const { colors } = useTheme();
  return (
    <View style={styles.item}>
      <Text style={[typography.smallBold, styles.number, { color: colors.text.muted }]}>{`${number}.`}</Text>
      <Text style={[typography.small, styles.text, { color: colors.text.default }]}>
        {description} {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', gap: space.s },
  number: { minWidth: space.l },
  text: { flex: 1 },
});
