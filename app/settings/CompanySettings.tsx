import { StyleSheet, Text, View } from 'react-native';
import { settings } from 'app/buildSettings';
import { useHeader } from 'app/components/hooks/useHeader';
import { titleHeader } from 'app/components/UI/headers/titleHeader';
import { Chevron } from 'app/components/UI/menus/Chevron';
import { MenuGroup } from 'app/components/UI/menus/MenuGroup';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { SettingsIconRow } from 'app/components/UI/menus/SettingsIconRow';
import { AppDefaults } from 'app/engine/AppDefaults';
import { strings } from 'app/i18n/strings';
import { HeronPicture } from 'app/images/HeronPicture';
import { openWebPage } from 'app/navigation/navigation';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { deviceInfo } from 'platform/deviceInfo';

const header = titleHeader('app_settings.info_title');

const link = (text: string, url: string, title = text) => (
  <SettingsIconRow text={text} icon={<Chevron />} onClickCallback={() => openWebPage(url, title)} />
);

/** Which version this is, and the maker's pages. */
export function CompanySettings({ navigation }: ScreenProps) {
  const { colors } = useTheme();
  const { appName, appVersion, buildNumber } = deviceInfo;
  useHeader(navigation, header);
  return (
    <MenuPage testID="app-settings-screen">
      <View style={styles.logo}>
        <HeronPicture size={100} />
        <Text selectable style={[typography.body, { color: colors.text.alternative }]}>
          {`${appName} v${appVersion} (${buildNumber})`}
        </Text>
      </View>
      <MenuGroup>
        {link(strings('app_information.privacy_policy'), AppDefaults.URLS.PRIVACY_POLICY)}
        {link(strings('app_information.terms_of_use'), AppDefaults.URLS.TERMS_AND_CONDITIONS)}
      </MenuGroup>
      <MenuGroup>
        {link(
          strings('app_information.support_center'),
          `${settings.supportUrl}/`,
          strings('drawer.tavrin_support'),
        )}
        {link(strings('app_information.web_site'), `${settings.makerUrl}/`, 'TAVRIN')}
      </MenuGroup>
    </MenuPage>
  );
}

const styles = StyleSheet.create({
  logo: { alignItems: 'center', gap: space.m, paddingVertical: space.xl },
});
