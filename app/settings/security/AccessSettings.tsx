import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { track } from 'app/analytics/track';
import { TestIds } from 'app/components/TestIds';
import { renderAccountName } from 'app/engine/addresses';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { readSignedInEmail } from 'app/service/accountSession';
import type { RootState } from 'app/store/RootState';
import { setLockTime } from 'app/store/slices/settings';
import { SettingButton } from '../page/SettingButton';
import { SettingCard } from '../page/SettingCard';
import { SettingDropdown } from '../page/SettingDropdown';
import { autolockOptions } from './autolockOptions';

function selectedAccountName({ engine }: RootState) {
  const { selectedAddress, identities } = engine.backgroundState.PreferencesController;
  return renderAccountName(selectedAddress, identities);
}

/** The settings that guard the keys: the password, the automatic lock and the private key. */
export function AccessSettings({ navigation }: Pick<ScreenProps, 'navigation'>) {
  const dispatch = useDispatch();
  const lockTime = useSelector(({ settings }: RootState) => settings.lockTime);
  const accountName = useSelector(selectedAccountName);
  const [loginEmail, setLoginEmail] = useState<string>();
  useEffect(() => {
    readSignedInEmail().then(setLoginEmail, () => undefined);
  }, []);

  const revealKey = () => {
    track('REVEAL_PRIVATE_KEY_INITIATED');
    navigation.navigate('RevealPrivateCredentialView', { privateCredentialName: 'private_key' });
  };

  return (
    <>
      <SettingCard
        testID={TestIds.CHANGE_PASSWORD_TITLE_ID}
        title={strings('password_reset.password_title')}
        description={strings(
          loginEmail ? 'kelda.wallet.email_changepwd_desc' : 'password_reset.password_desc',
        )}
      >
        <SettingButton
          testID={TestIds.CHANGE_PASSWORD_BUTTON_ID}
          onPress={() => navigation.navigate('ResetPassword')}
        >
          {strings('password_reset.change_password')}
        </SettingButton>
      </SettingCard>
      <SettingCard
        testID="auto-lock-section"
        title={strings('app_settings.auto_lock')}
        description={strings('app_settings.auto_lock_desc')}
      >
        <SettingDropdown
          label={strings('app_settings.auto_lock')}
          options={autolockOptions()}
          selectedValue={String(lockTime)}
          onValueChange={value => dispatch(setLockTime(Number(value)))}
        />
      </SettingCard>
      <SettingCard
        testID="reveal-private-key-section"
        title={strings('reveal_credential.private_key_title_for_account', { accountName })}
        description={strings('reveal_credential.private_key_warning', { accountName })}
      >
        <SettingButton onPress={revealKey}>{strings('reveal_credential.show_private_key')}</SettingButton>
      </SettingCard>
    </>
  );
}
