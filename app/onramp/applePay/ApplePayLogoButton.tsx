import { StyleSheet, Text } from 'react-native';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Icon } from 'app/components/UI/pictures/Icon';
import { space, typography } from 'app/theme/scale';
import { colors, useAssetFromTheme } from 'app/theme/theme';

interface ApplePayLogoButtonProps {
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

/** Black on a light page, white on a dark one. */
export function ApplePayLogoButton({ label, disabled, onPress }: ApplePayLogoButtonProps) {
  const [backgroundColor, color] = useAssetFromTheme<string[]>(
    [colors.black, colors.white],
    [colors.white, colors.black],
  );
  return (
    <ThemedButton
      type="blue"
      testID="apple-pay-button"
      accessibilityLabel={`${label} Apple Pay`}
      disabled={disabled}
      onPress={onPress}
      containerStyle={{ backgroundColor }}
      childGroupStyle={styles.content}
    >
      <Text style={[typography.smallBold, { color }]}>{label}</Text>
      <Icon name="apple" size={18} color={color} />
      <Text style={[typography.smallBold, { color }]}>Pay</Text>
    </ThemedButton>
  );
}

const styles = StyleSheet.create({
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.xs },
});
