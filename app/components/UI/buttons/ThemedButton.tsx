import { Children, memo, type ReactNode } from 'react';
import {
  Pressable,
  Text,
  View,
  type AccessibilityProps,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useTheme } from 'app/theme/theme';
import { ButtonType, type ButtonTypeName } from './buttonTypes';

export interface ThemedButtonProps extends AccessibilityProps {
  type: ButtonTypeName;
  onPress?: () => void;
  onPressOut?: () => void;
  disabled?: boolean;
  style?: StyleProp<TextStyle>;
  styleDisabled?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  disabledContainerStyle?: StyleProp<ViewStyle>;
  childGroupStyle?: StyleProp<ViewStyle>;
  testID?: string;
  allowFontScaling?: boolean;
  children?: ReactNode;
}

const faded = { opacity: 0.6 };
const pressedLook = { opacity: 0.75 };
const clipped: ViewStyle = { overflow: 'hidden' };

export const ThemedButton = memo(function ThemedButton({
  type,
  onPress,
  onPressOut,
  disabled = false,
  style,
  styleDisabled = faded,
  containerStyle,
  disabledContainerStyle = faded,
  childGroupStyle,
  testID,
  allowFontScaling,
  children,
  ...accessibility
}: ThemedButtonProps) {
  const { colors } = useTheme();
  const look = ButtonType(type, colors);
  const textStyle = [look.fontStyle, style, disabled && styleDisabled];

  const parts: ReactNode[] = [];
  let words: (string | number)[] = [];
  const endWords = () => {
    if (!words.length) return;
    parts.push(
      <Text key={parts.length} style={textStyle} allowFontScaling={allowFontScaling}>
        {words.join('')}
      </Text>,
    );
    words = [];
  };
  for (const part of Children.toArray(children)) {
    if (typeof part === 'string' || typeof part === 'number') words.push(part);
    else {
      endWords();
      parts.push(part);
    }
  }
  endWords();

  return (
    <Pressable
      accessibilityRole="button"
      {...accessibility}
      accessibilityState={{ ...accessibility.accessibilityState, disabled }}
      testID={testID}
      disabled={disabled}
      onPress={disabled ? undefined : onPress}
      onPressOut={disabled ? undefined : onPressOut}
      hitSlop={type === 'rounded-normal' ? 6 : undefined}
      android_ripple={{ color: colors.primary.muted, foreground: true }}
      style={({ pressed }) => [
        clipped,
        look.containerStyle,
        disabled && disabledContainerStyle,
        containerStyle,
        pressed && pressedLook,
      ]}
    >
      {parts.length > 1 ? <View style={childGroupStyle}>{parts}</View> : parts}
    </Pressable>
  );
});
