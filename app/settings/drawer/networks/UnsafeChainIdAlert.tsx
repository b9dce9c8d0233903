import { StyleSheet, Text, View } from 'react-native';
import { Icon } from 'app/components/UI/Icon';
import { LinkUrls } from 'app/components/UI/links';
import { space, typography } from 'app/components/UI/scale';
import { useTheme } from 'app/components/UI/theme';
import { ThemedButton } from 'app/components/UI/ThemedButton';
import { strings } from 'app/i18n/strings';
import { navigate, openWebPage } from 'app/shell/navigation/navigation';
import { openOrSayLater } from 'app/shell/navigation/openOrSayLater';
import { TextLink } from './TextLink';

interface UnsafeChainIdAlertProps {
  /** The address of the network's node. */
  network: string;
  onClose: () => void;
}

/** Says why a saved network cannot be switched to, and leads to its form. */
export function UnsafeChainIdAlert({ network, onClose }: UnsafeChainIdAlertProps) {
  const { colors } = useTheme();
  const body = [typography.small, styles.text, { color: colors.text.alternative }];
  const lookUp = () => {
    onClose();
    openWebPage(LinkUrls.CHAINLIST_URL);
  };
  const edit = () => {
    onClose();
    openOrSayLater({ navigate }, 'SettingsView', {
      screen: 'SettingsFlow',
      params: { screen: 'NetworkSettings', params: { network } },
    });
  };
  return (
    <View testID="invalid-custom-network-alert" style={styles.alert}>
      <Icon name="warning" size={40} color={colors.warning.default} />
      <Text
        accessibilityRole="header"
        style={[typography.bodyBold, styles.text, { color: colors.text.default }]}
      >
        {strings('invalid_network.title', { network })}
      </Text>
      <Text style={body}>{strings('invalid_network.message')}</Text>
      <Text style={body}>
        {strings('invalid_network.hint')}
        <TextLink onPress={lookUp}>{new URL(LinkUrls.CHAINLIST_URL).hostname}</TextLink>.
      </Text>
      <ThemedButton type="confirm" onPress={edit} containerStyle={styles.first}>
        {strings('invalid_network.edit_network_button')}
      </ThemedButton>
      <ThemedButton type="cancel" onPress={onClose}>
        {strings('invalid_network.cancel')}
      </ThemedButton>
    </View>
  );
}

const styles = StyleSheet.create({
  alert: { gap: space.m, paddingHorizontal: space.xl, paddingTop: space.xxl },
  text: { textAlign: 'center' },
  first: { marginTop: space.m },
});
