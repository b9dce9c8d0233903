import { Text } from 'react-native';
import type { Navigation, ParamsOf } from 'app/navigation/routeTypes';
import { fontStyles, useTheme } from 'app/theme/theme';

interface SettingsLinkProps {
  navigation: Navigation;
  page: ParamsOf<'SettingsFlow'>;
  text: string;
}

/** Words in a notice that lead to a page of the settings. */
export function SettingsLink({ navigation, page, text }: SettingsLinkProps) {
  const { colors } = useTheme();
  return (
    <Text
      accessibilityRole="link"
      onPress={() => navigation.navigate('SettingsView', { screen: 'SettingsFlow', params: page })}
      style={[fontStyles.bold, { color: colors.info.alternative }]}
    >
      {text}
    </Text>
  );
}
