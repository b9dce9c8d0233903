import { StyleSheet, Text, View, type ViewProps } from 'react-native';
import { space, typography } from 'app/components/UI/scale';
import { useTheme } from 'app/components/UI/theme';

/** The body of a sheet that shows one transaction or order. Title and closing cross are the `BottomSheet`'s. */
export function DetailsModalLayout({ style, ...view }: ViewProps) {
  return <View {...view} style={[styles.body, style]} />;
}

function Section({ borderBottom, style, ...view }: ViewProps & { borderBottom?: boolean }) {
  const { colors } = useTheme();
  return (
    <View
      {...view}
      style={[
        styles.section,
        borderBottom && [styles.ruled, { borderColor: `${colors.border.muted}80` }],
        style,
      ]}
    />
  );
}

/** One fact under its title: a text, or a view that draws it. */
function Column({ title, end, style, children, ...view }: ViewProps & { title: string; end?: boolean }) {
  const { colors } = useTheme();
  return (
    <View {...view} style={[styles.column, end && styles.end, style]}>
      <Text style={[typography.caption, { color: colors.text.muted }]}>{title}</Text>
      {typeof children === 'string' ? (
        <Text style={[typography.small, { color: colors.text.default }]}>{children}</Text>
      ) : (
        children
      )}
    </View>
  );
}

DetailsModalLayout.Section = Section;
DetailsModalLayout.Column = Column;

const styles = StyleSheet.create({
  body: { paddingHorizontal: space.xl },
  section: { flexDirection: 'row', gap: space.l, paddingVertical: space.l },
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth },
  column: { flex: 1, gap: space.xs },
  end: { alignItems: 'flex-end' },
});
