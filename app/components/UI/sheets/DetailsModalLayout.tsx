/*
 * Supplies the building blocks of a details sheet, hung on `DetailsModalLayout` as properties so
 * that one import brings them all. The view and text blocks pass their other props on and put the
 * caller's `style` last, so that it wins. `Header` also takes the drag handlers of the surrounding
 * `BottomSheet` from context.
 */
import { useContext } from 'react';
import { ScrollView, StyleSheet, Text, View, type TextProps, type ViewProps } from 'react-native';
import { strings } from 'app/i18n/strings';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { IconButton, type IconButtonProps } from '../buttons/IconButton';
import { SheetDragContext } from './BottomSheet';

/** What a `BottomSheet` holds to show one transaction or order: a `Header` above a `Body` of `Section`s. */
export function DetailsModalLayout({ style, ...view }: ViewProps) {
  // Being able to shrink lets a long `Body` scroll inside the sheet instead of pushing past its
  // edge.
  return <View {...view} style={[styles.shrink, style]} />;
}

function Header({ style, ...view }: ViewProps) {
  // Outside a `BottomSheet` the context is an empty object and this is a plain row. Handlers given
  // as props replace the sheet's of the same name.
  return <View {...useContext(SheetDragContext)} {...view} style={[styles.header, style]} />;
}

function Title({ style, ...text }: TextProps) {
  const { colors } = useTheme();
  return (
    <Text
      accessibilityRole="header"
      {...text}
      style={[typography.heading, styles.title, { color: colors.text.default }, style]}
    />
  );
}

const CloseIcon = (button: Partial<IconButtonProps>) => (
  <IconButton name="close" label={strings('navigation.close')} {...button} />
);

/**
 * `style` reaches the padded content, not the `ScrollView` around it.
 */
const Body = ({ style, ...view }: ViewProps) => (
  <ScrollView>
    <View {...view} style={[styles.body, style]} />
  </ScrollView>
);

function Section({ borderBottom, style, ...view }: ViewProps & { borderBottom?: boolean }) {
  const { colors } = useTheme();
  // The appended 80 is a hexadecimal alpha, 128 of 255 or about half, so `border.muted` has to be
  // a six-digit hex colour.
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

function SectionTitle({ style, ...text }: TextProps) {
  const { colors } = useTheme();
  return <Text {...text} style={[typography.caption, { color: colors.text.muted }, style]} />;
}

/** One fact under its title: a text, or a view that draws it. */
function Column({ title, end, style, children, ...view }: ViewProps & { title?: string; end?: boolean }) {
  const { colors } = useTheme();
  // React Native draws text only inside `Text`, so a plain string such as "0.5 ETH" is wrapped
  // here. Other content is placed as it is and must bring its own.
  return (
    <View {...view} style={[styles.column, end && styles.end, style]}>
      {title ? <SectionTitle>{title}</SectionTitle> : null}
      {typeof children === 'string' ? (
        <Text style={[typography.small, { color: colors.text.default }]}>{children}</Text>
      ) : (
        children
      )}
    </View>
  );
}

DetailsModalLayout.Header = Header;
DetailsModalLayout.Title = Title;
DetailsModalLayout.CloseIcon = CloseIcon;
DetailsModalLayout.Body = Body;
DetailsModalLayout.Section = Section;
DetailsModalLayout.SectionTitle = SectionTitle;
DetailsModalLayout.Column = Column;

/**
 * Columns share a section's width equally through `flex: 1`. On the title it fills the header row,
 * which moves a `CloseIcon` after it to the right edge.
 */
const styles = StyleSheet.create({
  shrink: { flexShrink: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingLeft: space.xl,
    paddingRight: space.m,
  },
  title: { flex: 1, userSelect: 'none' },
  body: { paddingHorizontal: space.xl },
  section: { flexDirection: 'row', gap: space.l, paddingVertical: space.l },
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth },
  column: { flex: 1, gap: space.xs },
  end: { alignItems: 'flex-end' },
});
