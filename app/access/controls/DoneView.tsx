import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface DoneViewProps {
  picture: ReactNode;
  title: string;
  text: ReactNode;
  children?: ReactNode;
}

/** The middle of a page that tells of a success. */
export function DoneView({ picture, title, text, children }: DoneViewProps) {
  const { colors } = useTheme();
  return (
    <View style={styles.view}>
      {picture}
      <Text
        accessibilityRole="header"
        style={[typography.display, styles.centred, { color: colors.text.default }]}
      >
        {title}
      </Text>
      <Text style={[typography.body, styles.centred, { color: colors.text.alternative }]}>{text}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.m },
  centred: { textAlign: 'center' },
});
