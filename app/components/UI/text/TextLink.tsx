import { Pressable, StyleSheet, Text, type StyleProp, type ViewStyle } from 'react-native';
import { touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface TextLinkProps {
  onPress: () => void;
  /** Stands within a sentence and takes its type. */
  inline?: boolean;
  /** Places a link that has a line of its own, which is centred otherwise. */
  style?: StyleProp<ViewStyle>;
  children: string;
}

/** Words that lead somewhere. */
export function TextLink({ onPress, inline, style, children }: TextLinkProps) {
  const ink = { color: useTheme().colors.primary.alternative };
  return inline ? (
    <Text accessibilityRole="link" onPress={onPress} style={ink}>
      {children}
    </Text>
  ) : (
    <Pressable accessibilityRole="link" onPress={onPress} style={[styles.line, style]}>
      <Text style={[styles.text, ink]}>{children}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: touchTarget, maxWidth: '100%', alignSelf: 'center', justifyContent: 'center' },
  text: { ...typography.smallBold, textAlign: 'center' },
});
