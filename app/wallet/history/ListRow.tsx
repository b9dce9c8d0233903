import {
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { ThemedText, type ThemedTextProps } from 'app/components/UI/text/ThemedText';
import { space, typography } from 'app/theme/scale';

const styles = StyleSheet.create({
  row: { paddingHorizontal: space.l, paddingVertical: space.m },
  date: { ...typography.caption, marginBottom: space.xs },
  content: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  icon: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  body: { flex: 1, alignItems: 'flex-start' },
  title: { ...typography.bodyBold, maxWidth: '100%' },
  amounts: { maxWidth: '45%', alignItems: 'flex-end' },
  amount: { ...typography.body, maxWidth: '100%', fontVariant: ['tabular-nums'] },
  fiatAmount: { ...typography.small, maxWidth: '100%', textTransform: 'uppercase' },
  actions: { flexDirection: 'row', gap: space.s },
});

const block = (own: StyleProp<ViewStyle>) =>
  function Block({ style, ...view }: ViewProps) {
    return <View {...view} style={[own, style]} />;
  };

const line = (own: StyleProp<TextStyle>, muted = false) =>
  function Line({ style, ...text }: ThemedTextProps) {
    return <ThemedText noMargin muted={muted} numberOfLines={1} {...text} style={[own, style]} />;
  };

/** The layout of a row that tells of money: a date above an icon, a title and amounts. */
export const ListRow = Object.assign(block(styles.row), {
  Date: line(styles.date, true),
  Content: block(styles.content),
  Icon: block(styles.icon),
  Body: block(styles.body),
  Title: line(styles.title),
  Amounts: block(styles.amounts),
  Amount: line(styles.amount),
  FiatAmount: line(styles.fiatAmount, true),
  Actions: block(styles.actions),
});
