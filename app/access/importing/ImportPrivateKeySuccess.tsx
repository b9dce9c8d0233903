import { useCallback, useEffect } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useScreenshotGuard } from 'app/components/hooks/useScreenshotGuard';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Icon } from 'app/components/UI/pictures/Icon';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { baseStyles, useTheme } from 'app/theme/theme';
import { onBackButton } from 'platform/backButton';
import { DoneView } from '../controls/DoneView';
import { FormPage } from '../controls/FormPage';

/** Without an address, the newest account is the last of the vault. */
function selectAccount(address?: string): void {
  const { KeyringController, PreferencesController } = Engine.context;
  try {
    const newest = address ?? KeyringController.state.keyrings.flatMap(({ accounts }) => accounts).at(-1);
    if (newest) PreferencesController.setSelectedAddress(newest);
  } catch (error) {
    void AppLogger.error(error, 'Error while refreshing imported pkey');
  }
}

/** The key is in the wallet, and its account is the selected one. */
export function ImportPrivateKeySuccess({ navigation, route }: ScreenProps<'ImportPrivateKeySuccess'>) {
  const { colors } = useTheme();
  const address = route.params?.address;
  useScreenshotGuard();
  useEffect(() => selectAccount(address), [address]);

  const close = useCallback(() => {
    if (!navigation.isFocused()) return false;
    navigation.getParent()?.goBack();
    return true;
  }, [navigation]);
  useEffect(() => onBackButton(close), [close]);

  return (
    <SafeAreaView
      edges={['top']}
      style={[baseStyles.flexGrow, { backgroundColor: colors.background.default }]}
    >
      <FormPage
        testID="first-incoming-transaction-screen"
        bodyTestID="import-success-screen"
        footer={
          <ThemedButton type="confirm" onPress={close}>
            {strings('manual_backup_step_3.done')}
          </ThemedButton>
        }
      >
        <IconButton
          name="close"
          testID="import-close-button"
          label={strings('navigation.close')}
          onPress={close}
          style={{ alignSelf: 'flex-end', margin: -12 }}
        />
        <DoneView
          picture={<Icon name="checkmark-circle" size={90} color={colors.success.default} />}
          title={strings('import_private_key_success.title')}
          text={strings('import_private_key_success.description_one')}
        />
      </FormPage>
    </SafeAreaView>
  );
}
