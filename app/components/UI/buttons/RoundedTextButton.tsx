import { Pressable, StyleSheet, Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { fontStyles, useTheme } from 'app/theme/theme';

interface RoundedTextButtonProps {
  btnText: string;
  onPress?: () => void;
  /** Gives the height, usually the width too. */
  style: StyleProp<ViewStyle>;
  backgroundColor?: string;
  btnFontSize?: number;
  fontColor?: string;
  fontWeight?: TextStyle['fontWeight'];
  disabled?: boolean;
  testID?: string;
}

export function RoundedTextButton({
  btnText,
  onPress,
  style,
  backgroundColor,
  btnFontSize = 15,
  fontColor,
  fontWeight = 'normal',
  disabled = false,
  testID,
}: RoundedTextButtonProps) {
  const { colors } = useTheme();
  const ink = colors.text.default;
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.face,
        { borderColor: ink },
        style,
        backgroundColor ? { backgroundColor } : null,
        disabled && styles.disabled,
        pressed && styles.pressed,
      ]}
    >
      <Text
        numberOfLines={2}
        style={[
          fontWeight === 'normal' ? fontStyles.normal : { ...fontStyles.bold, fontWeight },
          styles.label,
          { fontSize: btnFontSize, color: disabled ? '#002029' : (fontColor ?? ink) },
        ]}
      >
        {btnText.trim()}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  face: {
    height: 60,
    borderRadius: 22,
    borderWidth: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { backgroundColor: '#B5B5B5', borderWidth: 0 },
  pressed: { opacity: 0.7 },
  label: { flexShrink: 1, maxWidth: 250, textAlign: 'center' },
});
