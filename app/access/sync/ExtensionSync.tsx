import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { getOnboardingNavbarOptions } from 'app/components/UI/headers/navbarOptions';
import { BusyView } from 'app/components/UI/status/BusyView';
import { strings } from 'app/i18n/strings';
import { SyncPicture } from 'app/images/SyncPicture';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { FormPage } from '../controls/FormPage';
import { useReplaceWarning } from '../useReplaceWarning';
import { vaultExists } from '../vault';
import { useExtensionSync } from './useExtensionSync';

/** How a wallet comes from the desktop extension onto this phone. */
export function ExtensionSync({ navigation }: ScreenProps) {
  const { colors } = useTheme();
  const waiting = useSelector(({ user }: RootState) => (user.loadingSet ? user.loadingMsg : undefined));
  const scannerParams = useExtensionSync(navigation);
  const warning = useReplaceWarning();
  useHeader(navigation, getOnboardingNavbarOptions);

  const scan = async () => {
    if (!vaultExists() || (await warning.ask())) navigation.navigate('QRScanner', scannerParams);
  };

  if (waiting !== undefined) return <BusyView text={waiting} />;
  const text = [typography.body, { color: colors.text.default }];
  return (
    <FormPage
      footer={
        <ThemedButton type="blue" testID="create-wallet-button" onPress={scan}>
          {strings('onboarding.scan')}
        </ThemedButton>
      }
    >
      <View style={styles.picture}>
        <SyncPicture width={168} height={66} />
      </View>
      <Text
        accessibilityRole="header"
        style={[typography.title, styles.title, { color: colors.text.default }]}
      >
        {strings('onboarding.scan_title')}
      </Text>
      <View style={[styles.steps, { backgroundColor: colors.background.alternative }]}>
        {[1, 2, 3, 4].map(step => (
          <View key={step} style={styles.step}>
            <Text style={[text, styles.number]}>{step}. </Text>
            <Text style={[text, styles.fill]}>{strings(`onboarding.scan_step_${step}`)}</Text>
          </View>
        ))}
      </View>
      {warning.modal}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', paddingVertical: space.l },
  title: { textAlign: 'center' },
  steps: { padding: space.xl, gap: space.l, borderRadius: radius.l },
  step: { flexDirection: 'row' },
  number: { minWidth: space.xl },
  fill: { flex: 1 },
});
