import { StyleSheet } from 'react-native';
import { RoundedTextButton } from 'app/components/UI/buttons/RoundedTextButton';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** The log-in or log-out button at the end of a menu. */
export function FooterButton({ text, onPress }: { text: string; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <RoundedTextButton
      testID="session-button"
      btnText={text}
      btnFontSize={14}
      fontWeight="600"
      style={[styles.button, { borderColor: colors.border.default }]}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  button: { height: 52, marginVertical: space.s, paddingHorizontal: space.l, borderRadius: radius.pill },
});
