import { StyleSheet, Text, View } from 'react-native';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Icon } from 'app/components/UI/pictures/Icon';
import { TextLink } from 'app/components/UI/text/TextLink';
import { strings } from 'app/i18n/strings';
import { LinkUrls } from 'app/navigation/links';
import { navigate, openWebPage } from 'app/navigation/navigation';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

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
    navigate('SettingsView', {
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
        <TextLink inline onPress={lookUp}>
          {new URL(LinkUrls.CHAINLIST_URL).hostname}
        </TextLink>
        .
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
