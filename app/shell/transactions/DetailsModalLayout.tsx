import {
  Pressable,
  StyleSheet,
  Text,
  View,
  type PressableProps,
  type StyleProp,
  type TextProps,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { Icon } from 'app/components/UI/Icon';
import { radius, space, touchTarget, typography } from 'app/components/UI/scale';
import { useTheme } from 'app/components/UI/theme';
import { strings } from 'app/i18n/strings';

/** The frame in which one transaction or order is shown, above a screen. */
export function DetailsModalLayout({ style, ...view }: ViewProps) {
  const { colors } = useTheme();
  return <View {...view} style={[styles.frame, { backgroundColor: colors.background.default }, style]} />;
}

function Header({ style, ...view }: ViewProps) {
  const { colors } = useTheme();
  return <View {...view} style={[styles.header, { borderColor: colors.border.muted }, style]} />;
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

function CloseIcon({
  style,
  ...pressable
}: Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> }) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={strings('navigation.close')}
      {...pressable}
      style={({ pressed }) => [styles.close, pressed && styles.pressed, style]}
    >
      <Icon name="close" />
    </Pressable>
  );
}

const Body = ({ style, ...view }: ViewProps) => <View {...view} style={[styles.body, style]} />;

function Section({ borderBottom, style, ...view }: ViewProps & { borderBottom?: boolean }) {
  const { colors } = useTheme();
  return (
    <View
      {...view}
      style={[styles.section, borderBottom && [styles.ruled, { borderColor: colors.border.muted }], style]}
    />
  );
}

function SectionTitle({ style, ...text }: TextProps) {
  const { colors } = useTheme();
  return <Text {...text} style={[typography.caption, { color: colors.text.muted }, style]} />;
}

const Column = ({ end, style, ...view }: ViewProps & { end?: boolean }) => (
  <View {...view} style={[styles.column, end && styles.end, style]} />
);

DetailsModalLayout.Header = Header;
DetailsModalLayout.Title = Title;
DetailsModalLayout.CloseIcon = CloseIcon;
DetailsModalLayout.Body = Body;
DetailsModalLayout.Section = Section;
DetailsModalLayout.SectionTitle = SectionTitle;
DetailsModalLayout.Column = Column;

const styles = StyleSheet.create({
  frame: { width: '100%', alignSelf: 'center', borderRadius: radius.l, overflow: 'hidden' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  title: { flex: 1, textAlign: 'center', paddingVertical: space.m, marginLeft: touchTarget },
  close: { width: touchTarget, height: touchTarget, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  body: { paddingHorizontal: space.l, paddingBottom: space.l },
  section: { flexDirection: 'row', gap: space.l, paddingVertical: space.l },
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth },
  column: { flex: 1, gap: space.xs },
  end: { alignItems: 'flex-end' },
});
