import { Text } from 'react-native';
import { strings } from 'app/i18n/strings';
import { fontStyles, useTheme } from 'app/theme/theme';

/** By going on, one agrees to the terms. */
export function TermsLine() {
  const { colors } = useTheme();
  return (
    <Text style={{ ...fontStyles.normal, fontSize: 10, textAlign: 'center', color: colors.text.alternative }}>
      {strings('terms_and_conditions.description')}
      <Text style={{ textDecorationLine: 'underline' }}>{strings('terms_and_conditions.terms')}</Text>
      {strings('unit.point')}
    </Text>
  );
}
