import type { ReactNode, Ref } from 'react';
import { StyleSheet, Text, View, type TextProps } from 'react-native';
import { WaterPicture } from 'app/images/WaterPicture';
import { radius, shadow, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** The card at the head of a list, on which a balance stands. */
export function SummaryPanel({ ref, children }: { ref?: Ref<View>; children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <View ref={ref} style={[styles.card, shadow.card, { backgroundColor: colors.background.alternative }]}>
      <View style={styles.ground}>
        <WaterPicture />
      </View>
      {children}
    </View>
  );
}

/** The balance itself. A long one gets smaller type and then more lines: no digit is cut off. */
SummaryPanel.Figure = function Figure({ children, style, ...text }: TextProps & { children: string }) {
  const { colors } = useTheme();
  const { length } = children;
  const type = length > 18 ? typography.title : length > 14 ? typography.display : typography.figure;
  return (
    <Text {...text} style={[type, styles.figure, { color: colors.text.default }, style]}>
      {children}
    </Text>
  );
};

SummaryPanel.Actions = function Actions({ children }: { children: ReactNode }) {
  return <View style={styles.actions}>{children}</View>;
};

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    margin: space.l,
    paddingHorizontal: space.s,
    paddingVertical: space.l,
    borderRadius: radius.card,
  },
  ground: { ...StyleSheet.absoluteFill, borderRadius: radius.card, overflow: 'hidden' },
  figure: { maxWidth: '100%', minHeight: typography.figure.lineHeight, textAlign: 'center' },
  actions: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'center',
    marginTop: space.xl,
  },
});
