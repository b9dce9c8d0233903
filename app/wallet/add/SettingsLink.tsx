import { Text } from 'react-native';
import { fontStyles, useTheme } from 'app/components/UI/theme';
import type { Navigation } from 'app/shell/navigation/navigation';
import { openOrSayLater } from 'app/shell/navigation/openOrSayLater';

interface SettingsLinkProps {
  navigation: Navigation;
  screen: string;
  params: object;
  text: string;
}

/** Words in a notice that lead to a page of the settings. */
export function SettingsLink({ navigation, screen, params, text }: SettingsLinkProps) {
  const { colors } = useTheme();
  return (
    <Text
      accessibilityRole="link"
      onPress={() =>
        openOrSayLater(navigation, 'SettingsView', { screen: 'SettingsFlow', params: { screen, params } })
      }
      style={[fontStyles.bold, { color: colors.info.alternative }]}
    >
      {text}
    </Text>
  );
}
