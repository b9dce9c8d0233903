import { Pressable, StyleSheet, Text, View } from 'react-native';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** So much of a long address stays in view after the ellipsis. */
const TAIL = 6;

interface KeyValueRowProps {
  Tkey: string;
  TValue?: string | number;
  /** Takes more lines in place of an ellipsis. */
  isWhole?: boolean;
  /** Makes the value a link. */
  onPress?: () => void;
}

/** A fact and its name on one line. */
export function KeyValueRow({ Tkey, TValue = '', isWhole, onPress }: KeyValueRowProps) {
  const { colors } = useTheme();
  const value = String(TValue);
  const look = [styles.text, { color: onPress ? colors.primary.alternative : colors.text.default }];
  // Browsers cannot shorten a text in its middle, so its end is a text of its own that does not shrink.
  const cut = !isWhole && /^\S{20,}$/.test(value) ? value.length - TAIL : value.length;
  const texts = (
    <>
      <Text selectable={isWhole} numberOfLines={isWhole ? undefined : 1} style={[look, styles.head]}>
        {value.slice(0, cut)}
      </Text>
      {cut < value.length ? <Text style={look}>{value.slice(cut)}</Text> : null}
    </>
  );
  return (
    <View style={styles.row}>
      <Text numberOfLines={1} style={[typography.small, { color: colors.text.alternative }]}>
        {Tkey}
      </Text>
      {onPress ? (
        <Pressable
          accessibilityRole="link"
          accessibilityLabel={value}
          hitSlop={space.s}
          onPress={onPress}
          style={styles.value}
        >
          {texts}
        </Pressable>
      ) : (
        <View style={styles.value}>{texts}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.xl, paddingVertical: space.s },
  value: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end' },
  text: { ...typography.smallBold, textAlign: 'right' },
  head: { flexShrink: 1, minWidth: 0 },
});
