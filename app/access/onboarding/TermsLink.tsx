import { Pressable } from 'react-native';
import { AppDefaults } from 'app/engine/AppDefaults';
import { strings } from 'app/i18n/strings';
import type { Navigation } from 'app/navigation/routeTypes';
import { TermsLine } from './TermsLine';

/** The line about the terms; a press opens them. */
export function TermsLink({ navigation }: { navigation: Navigation }) {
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
      <TermsLine />
    </Pressable>
  );
}
