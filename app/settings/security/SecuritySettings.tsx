import { StyleSheet, Text } from 'react-native';
import { useHeader } from 'app/components/hooks/useHeader';
import { titleHeader } from 'app/components/UI/headers/titleHeader';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { AccessSettings } from './AccessSettings';
import { BackupSetting } from './BackupSetting';
import { BrowserDataSettings } from './BrowserDataSettings';
import { SharingSettings } from './SharingSettings';

const header = titleHeader('app_settings.security_title');

/** How the wallet is protected, and what it tells others. */
export function SecuritySettings({ navigation, route }: ScreenProps<'SecuritySettings'>) {
  const { colors } = useTheme();
  useHeader(navigation, header);
  const heading = [styles.heading, { color: colors.text.default }];
  return (
    <MenuPage testID="security-settings-scrollview" opensAtEnd={route.params?.scrollToBottom}>
      <Text accessibilityRole="header" style={heading}>
        {strings('app_settings.security_heading')}
      </Text>
      <BackupSetting navigation={navigation} />
      <AccessSettings navigation={navigation} />
      <Text accessibilityRole="header" style={[heading, styles.later]}>
        {strings('app_settings.privacy_heading')}
      </Text>
      <BrowserDataSettings />
      <SharingSettings />
    </MenuPage>
  );
}

const styles = StyleSheet.create({
  heading: { ...typography.title, paddingHorizontal: space.xs },
  later: { marginTop: space.l },
});
