import { useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { useBusy } from 'app/components/hooks/useBusy';
import { useHeader } from 'app/components/hooks/useHeader';
import type { HeaderNavigation } from 'app/components/UI/headerControls';
import { IconButton } from 'app/components/UI/IconButton';
import { getOnboardingNavbarOptions } from 'app/components/UI/navbarOptions';
import { space, typography } from 'app/components/UI/scale';
import { TextField } from 'app/components/UI/TextField';
import { useTheme, type ThemeColors } from 'app/components/UI/theme';
import { strings } from 'app/i18n/strings';
import { alert } from 'platform/alert';
import { BusyButton } from '../controls/BusyButton';
import { FormPage } from '../controls/FormPage';
import { openSupport } from '../openSupport';
import type { QrScannerParams } from '../scanner/QrScanResult';
import type { ScreenProps } from '../ScreenProps';
import { importPrivateKey } from './importPrivateKey';
import { secretEntry } from './secretEntry';
import { useScreenshotGuard } from './useScreenshotGuard';

const text = (name: string) => strings(`import_private_key.${name}`);
const refuse = (reason = 'error_message') => alert(text('error_title'), text(reason));

const header = (colors: ThemeColors, navigation: HeaderNavigation) => ({
  ...getOnboardingNavbarOptions(undefined, undefined, colors, navigation, text('title')),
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
        <Text style={[typography.small, { color: colors.text.alternative }]}>
          <Text accessibilityRole="link" onPress={openSupport} style={{ color: colors.primary.alternative }}>
            {strings('kelda.settings.import_account_more')}
          </Text>{' '}
          {strings('kelda.settings.import_account_more_detail')}
        </Text>
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  group: { gap: space.m },
  field: { minHeight: 120 },
  scan: { alignSelf: 'flex-end', marginRight: -space.m, marginBottom: space.xs },
});
