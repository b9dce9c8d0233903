import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import { fontStyles, useTheme } from 'app/theme/theme';

interface PlainTextFieldProps extends Omit<TextInputProps, 'style'> {
  /** If given, the field is a controlled input. */
  value?: string;
  style?: StyleProp<ViewStyle>;
}

/** One line to type into, on a plain bright box. */
export function PlainTextField({ editable = true, style, ...input }: PlainTextFieldProps) {
  const { colors, themeAppearance } = useTheme();
  const face = { backgroundColor: colors.background.alternative };
  return (
    <View style={[styles.box, face, style]}>
      <TextInput
        accessibilityLabel={input.placeholder}
        placeholderTextColor={colors.text.muted}
        keyboardAppearance={themeAppearance}
        {...input}
        editable={editable}
        style={[styles.input, face, { color: colors.text.default }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 50, marginTop: 10, borderRadius: 5, justifyContent: 'center' },
  input: {
    ...fontStyles.normal,
    height: 45,
    marginHorizontal: 18,
    fontSize: 16,
    outlineWidth: 0,
  },
});
