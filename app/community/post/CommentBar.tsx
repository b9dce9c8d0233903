import { useState } from 'react';
import { StyleSheet, TextInput, useWindowDimensions, View } from 'react-native';
import { ShopButton } from 'app/components/shop/ShopButton';
import { Icon } from 'app/components/UI/pictures/Icon';
import { strings } from 'app/i18n/strings';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space, typography } from 'app/theme/scale';

const LOWEST = 35;
const HIGHEST = 130;

interface CommentBarProps {
  text: string;
  onChange(text: string): void;
  onSend(): void;
}

/** A field that grows with its text, and the button that sends it. */
export function CommentBar({ text, onChange, onSend }: CommentBarProps) {
  const colors = useMarketColors();
  const [needed, setNeeded] = useState(LOWEST);
  // One line is higher where the phone is set to a larger font.
  const lowest = LOWEST + Math.max(0, useWindowDimensions().fontScale - 1) * typography.small.lineHeight;
  const height = text ? Math.min(HIGHEST, Math.max(lowest, needed)) : lowest;
  return (
    <View style={styles.bar}>
      <View style={[styles.field, { backgroundColor: colors.page }]}>
        <View style={styles.pencil}>
          <Icon name="pencil" size={16} color={colors.quiet} />
        </View>
        <TextInput
          multiline
          aria-label={strings('shequ.detail5')}
          placeholder={strings('shequ.detail5')}
          placeholderTextColor={colors.quiet}
          value={text}
          onChangeText={onChange}
          onContentSizeChange={event => setNeeded(event.nativeEvent.contentSize.height)}
          style={[typography.small, styles.input, { height, color: colors.text }]}
        />
      </View>
      <ShopButton small label={strings('shequ.detail6')} onPress={onSend} style={styles.send} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'flex-end', gap: space.s },
  field: { flex: 1, flexDirection: 'row', gap: space.s, paddingHorizontal: space.m, borderRadius: radius.l },
  pencil: { height: LOWEST, justifyContent: 'center' },
  input: { flex: 1, minWidth: 0, paddingHorizontal: 0, paddingVertical: 7, outlineWidth: 0 },
  send: { minWidth: 64 },
});
