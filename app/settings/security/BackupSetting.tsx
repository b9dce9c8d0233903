import { StyleSheet, Text } from 'react-native';
import { useSelector } from 'react-redux';
import { SeedPhraseHintModal } from 'app/access/backup/SeedPhraseHintModal';
import { useRecoveryHint } from 'app/access/backup/useRecoveryHint';
import { track } from 'app/analytics/track';
import { TestIds } from 'app/components/TestIds';
import { WarningBadge } from 'app/components/UI/menus/WarningBadge';
import { Icon } from 'app/components/UI/pictures/Icon';
import { TextLink } from 'app/components/UI/text/TextLink';
import { strings } from 'app/i18n/strings';
import { openSupport } from 'app/navigation/openSupport';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { SettingButton } from '../page/SettingButton';
import { SettingCard } from '../page/SettingCard';

/** Whether the recovery phrase is backed up, and the way to see it or to back it up. */
export function BackupSetting({ navigation }: Pick<ScreenProps, 'navigation'>) {
  const { colors } = useTheme();
  const isBackedUp = useSelector(({ user }: RootState) => user.seedphraseBackedUp);
  const { hasHint, openEditor, editor } = useRecoveryHint();

  const reveal = () => {
    track('REVEAL_SRP_INITIATED');
    navigation.navigate('RevealPrivateCredentialView', { privateCredentialName: 'seed_phrase' });
  };
  const backUp = () => {
    navigation.navigate('SetPasswordFlow', { screen: 'AccountBackupStep1' });
    track('WALLET_SECURITY_STARTED', { source: 'Settings' });
  };

  return (
    <SettingCard
      title={strings('app_settings.protect_title')}
      description={strings(isBackedUp ? 'app_settings.protect_desc' : 'app_settings.protect_desc_no_backup')}
      sign={isBackedUp ? null : <Icon name="warning" size={20} color={colors.error.default} />}
    >
      {isBackedUp ? null : <TextLink onPress={openSupport}>{strings('app_settings.learn_more')}</TextLink>}
      <WarningBadge isWarning={!isBackedUp}>
        <Text style={[styles.state, { color: colors.text.default }]}>
          {strings(
            isBackedUp ? 'app_settings.seedphrase_backed_up' : 'app_settings.seedphrase_not_backed_up',
          )}
        </Text>
        {isBackedUp && hasHint ? (
          <TextLink onPress={openEditor}>{strings('app_settings.view_hint')}</TextLink>
        ) : null}
      </WarningBadge>
      {isBackedUp ? (
        <SettingButton testID={TestIds.REVEAL_SECRET_RECOVERY_PHRASE_BUTTON_ID} onPress={reveal}>
          {strings('reveal_credential.seed_phrase_title')}
        </SettingButton>
      ) : (
        <SettingButton type="blue" onPress={backUp}>
          {strings('app_settings.back_up_now')}
        </SettingButton>
      )}
      <SeedPhraseHintModal {...editor} />
    </SettingCard>
  );
}

const styles = StyleSheet.create({ state: { ...typography.small, flex: 1 } });
