import { useState } from 'react';
import { PixelRatio, Pressable, StyleSheet, View } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { MessageText } from './MessageText';
import type { MessageLine } from './outlineTypedData';

const SHORT_LINES = 5;
/** Enough to see that a message is long, without laying out all of it. */
const MEASURED = { lines: 12, characters: 1000 };

/** The beginning of a message; a long one leads to the reader. */
export function MessageBox({ lines, onExpand }: { lines: MessageLine[]; onExpand: () => void }) {
  const { colors } = useTheme();
  const [isTall, setTall] = useState(false);
  const truncateMessage =
    isTall ||
    lines.length > SHORT_LINES ||
    lines.some(({ value = '' }) => value.length > MEASURED.characters);
  const beginning = lines
    .slice(0, MEASURED.lines)
    .map(line => ({ ...line, value: line.value?.slice(0, MEASURED.characters) }));
  const tallest = (SHORT_LINES + 0.5) * typography.small.lineHeight * PixelRatio.getFontScale();

  return (
    <Pressable
      testID="signature-message-box"
      accessibilityRole={truncateMessage ? 'button' : undefined}
      onPress={truncateMessage ? onExpand : undefined}
      style={[styles.box, { borderColor: colors.border.muted }]}
    >
      <View style={styles.column}>
        <ThemedText bold grey small>{`${strings('signature_request.message')}:`}</ThemedText>
        <MessageText
          lines={beginning}
          numberOfLines={truncateMessage ? SHORT_LINES : MEASURED.lines}
          onLayout={({ nativeEvent }) => nativeEvent.layout.height > tallest && setTall(true)}
        />
        {truncateMessage ? (
          <ThemedText link bold>
            {strings('signature_request.read_more')}
          </ThemedText>
        ) : null}
      </View>
      {truncateMessage ? <Icon name="chevron-forward" size={20} color={colors.icon.default} /> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    padding: space.m,
    borderWidth: 1,
    borderRadius: radius.m,
  },
  column: { flex: 1 },
});
