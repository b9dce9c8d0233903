import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { disconnect } from 'app/access/account/disconnect';
import { findEmailFault } from 'app/access/account/entryFaults';
import { showToast } from 'app/components/UI/sheets/Toast';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { explainFailure } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { navigate, resetTo } from 'app/navigation/navigation';
import { LOGIN_EMAIL } from 'app/service/accountSession';
import { ServiceApi } from 'app/service/ServiceApi';
import { confirm } from 'platform/alert';
import { keyValueStore } from 'platform/storage';
import { FooterButton } from './FooterButton';

/** Who is signed in, and the e-mail that the back end has for the selected account. */
function useEmails() {
  const [loginEmail, setLoginEmail] = useState<string>();
  const [bindEmail, setBindEmail] = useState('');
  useFocusEffect(
    useCallback(() => {
      const load = async () => {
        setLoginEmail((await keyValueStore.getItem(LOGIN_EMAIL).catch(() => null)) ?? '');
        const address = Engine.context.PreferencesController.state.selectedAddress;
        const reply = address ? await ServiceApi.getEmailByAddress({ address }) : undefined;
        setBindEmail((Number(reply?.code) === 1 && reply?.data?.email) || '');
      };
      load().catch(() => undefined);
    }, []),
  );
  return { loginEmail, bindEmail };
}

async function offerLogOut() {
  const answers = { ok: strings('drawer.lock_ok'), cancel: strings('drawer.lock_cancel'), destructive: true };
  if (!(await confirm(strings('borvik.backupWarning'), strings('borvik.backupTipContent'), answers))) return;
  try {
    await disconnect();
    resetTo('OnboardingRootNav', { screen: 'OnboardingNav', params: { screen: 'Onboarding' } });
  } catch (error) {
    void AppLogger.error(error, 'Failed to log out');
    showToast(explainFailure(error), { type: 'error' });
  }
}

/** Leads to the e-mail sign-in, or signs out. */
export function SessionButton() {
  const { loginEmail, bindEmail } = useEmails();
  if (loginEmail === undefined) return null;
  if (!loginEmail)
    return (
      <FooterButton
        text={strings('borvik.go_login')}
        onPress={() => navigate('KeldaStack', { screen: 'SingleEmailBoarding' })}
      />
    );
  const text = findEmailFault(bindEmail)
    ? strings('kelda.wallet.disconnect_wallet')
    : `${strings('kelda.wallet.bind_email')} ${loginEmail}`;
  return <FooterButton text={text} onPress={() => void offerLogOut()} />;
}
