/*
 * Lays out one step of the pairing: the heading and the caller's content scroll, while the buttons
 * sit in a view of their own below. It returns a fragment, so the parent's column layout shares
 * out the height between the two.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** A titled body that scrolls, above buttons that stay in sight. */
export function PairingStep({
  title,
  buttons,
  children,
}: {
  title: string;
  buttons: ReactNode;
  children: ReactNode;
}) {
  const { colors } = useTheme();
  return (
    <>
      <ScrollView contentContainerStyle={styles.body}>
        <Text accessibilityRole="header" style={[typography.title, { color: colors.text.default }]}>
          {title}
        </Text>
        {children}
      </ScrollView>
      <View style={styles.buttons}>{buttons}</View>
    </>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: space.xl, gap: space.m },
  buttons: { paddingHorizontal: space.xl, paddingVertical: space.l, gap: space.s },
});
