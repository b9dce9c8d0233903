import { Text } from 'react-native';
import { strings } from 'app/i18n/strings';
import { typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { getPasswordStrengthWord } from '../passwords';
import { usePasswordStrength } from './usePasswordStrength';

interface PasswordStrengthProps {
  password: string;
  /** The translation group to take the texts from. */
  texts?: 'choose_password' | 'reset_password';
}

/** One line about the password's strength. It is blank, but keeps its height, while nothing is typed. */
export function PasswordStrength({ password, texts = 'choose_password' }: PasswordStrengthProps) {
  const { colors } = useTheme();
  const passwordStrength = usePasswordStrength(password);
  const word = getPasswordStrengthWord(passwordStrength);
  const tones = { weak: colors.error, good: colors.primary, strong: colors.success };
  return (
    <Text accessibilityLiveRegion="polite" style={[typography.caption, { color: colors.text.alternative }]}>
      {password && word ? (
        <>
          {strings(`${texts}.password_strength`)}
          <Text style={{ color: tones[word].alternative }}> {strings(`${texts}.strength_${word}`)}</Text>
        </>
      ) : (
        ' '
      )}
    </Text>
  );
}
