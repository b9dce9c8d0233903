import { Pressable, Text } from 'react-native';
import { AppDefaults } from 'app/engine/AppDefaults';
import { strings } from 'app/i18n/strings';
import type { Navigation } from 'app/navigation/routeTypes';
import { fontStyles, useTheme } from 'app/theme/theme';

/** The line about the terms; a press opens them. */
export function TermsLink({ navigation }: { navigation: Navigation }) {
  const { colors } = useTheme();
  const open = () =>
    navigation.navigate('Webview', {
      screen: 'SimpleWebview',
      params: {
        url: AppDefaults.URLS.TERMS_AND_CONDITIONS,
        title: strings('terms_and_conditions.title'),
      },
    });
  return (
    <Pressable accessibilityRole="link" hitSlop={16} onPress={open}>
      <Text
        style={{ ...fontStyles.normal, fontSize: 10, textAlign: 'center', color: colors.text.alternative }}
      >
        {strings('terms_and_conditions.description')}
        <Text style={{ textDecorationLine: 'underline' }}>{strings('terms_and_conditions.terms')}</Text>
        {strings('unit.point')}
      </Text>
    </Pressable>
  );
}
