import { useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { useBusy } from 'app/components/hooks/useBusy';
import { useHeader } from 'app/components/hooks/useHeader';
import { useScreenshotGuard } from 'app/components/hooks/useScreenshotGuard';
import { BusyButton } from 'app/components/UI/buttons/BusyButton';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import type { HeaderNavigation } from 'app/components/UI/headers/headerControls';
import { getOnboardingNavbarOptions } from 'app/components/UI/headers/navbarOptions';
import { TextField } from 'app/components/UI/inputs/TextField';
import { Sentence } from 'app/components/UI/text/Sentence';
import { TextLink } from 'app/components/UI/text/TextLink';
import { strings } from 'app/i18n/strings';
import { openSupport } from 'app/navigation/openSupport';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { space, typography } from 'app/theme/scale';
import { useTheme, type ThemeColors } from 'app/theme/theme';
import { alert } from 'platform/alert';
import { FormPage } from '../controls/FormPage';
import type { QrScannerParams } from '../scanner/QrScanResult';
import { importPrivateKey } from './importPrivateKey';
import { secretEntry } from './secretEntry';

const text = (name: string) => strings(`import_private_key.${name}`);
const refuse = (reason = 'error_message') => alert(text('error_title'), text(reason));

const header = (colors: ThemeColors, navigation: HeaderNavigation) => ({
  ...getOnboardingNavbarOptions(colors, navigation, text('title')),
  headerShown: true,
});

/** Adds the account of a private key that is typed, pasted or scanned. */
export function ImportPrivateKeyScreen({ navigation }: ScreenProps) {
  const { colors } = useTheme();
  const [privateKey, setPrivateKey] = useState('');
  const [loading, run] = useBusy();
  useHeader(navigation, header);
  useScreenshotGuard();

  const importKey = (key: string) =>
    run(async () => {
      Keyboard.dismiss();
      if (!key) return refuse('error_empty_message');
      try {
        const address = await importPrivateKey(key);
        navigation.navigate('ImportPrivateKeySuccess', { address });
        setPrivateKey('');
      } catch {
        refuse();
      }
    });

  const scan = () =>
    navigation.navigate('QRScanner', {
      onScanSuccess(result) {
        if (typeof result === 'string' || !('private_key' in result)) return refuse();
        setPrivateKey(result.private_key);
        void importKey(result.private_key);
      },
    } satisfies QrScannerParams);

  return (
    <FormPage
      testID="first-incoming-transaction-screen"
      bodyTestID="import-account-screen"
      footer={
        <BusyButton
          type="confirm"
          testID="import-button"
          label={text('cta_text')}
          busy={loading}
          onPress={() => importKey(privateKey)}
        />
      }
    >
      <Text style={[typography.body, { color: colors.text.alternative }]}>{text('description_one')}</Text>
      <View style={styles.group}>
        <TextField
          {...secretEntry}
          testID="input-private-key"
          label={text('subtitle')}
          placeholder={text('example')}
          value={privateKey}
          onChangeText={setPrivateKey}
          onSubmitEditing={() => importKey(privateKey)}
          style={styles.field}
          right={
            <IconButton
              name="scan"
              size={22}
              label={strings('onboarding.scan')}
              onPress={scan}
              style={styles.scan}
            />
          }
        />
        <Sentence reset style={[typography.small, { color: colors.text.alternative }]}>
          <TextLink inline onPress={openSupport}>
            {strings('kelda.settings.import_account_more')}
          </TextLink>
          {strings('kelda.settings.import_account_more_detail')}
        </Sentence>
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  group: { gap: space.m },
  field: { minHeight: 120 },
  scan: { alignSelf: 'flex-end', marginRight: -space.m, marginBottom: space.xs },
});
