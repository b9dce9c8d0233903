import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { disconnect } from 'app/access/account/disconnect';
import { vaultExists } from 'app/access/vault';
import { showToast } from 'app/components/UI/sheets/Toast';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { AppLogger } from 'app/engine/AppLogger';
import { explainFailure } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { navigate, resetTo } from 'app/navigation/navigation';
import { LOGIN_EMAIL } from 'app/service/accountSession';
import { confirm } from 'platform/alert';
import { keyValueStore } from 'platform/storage';
import { FooterButton } from './FooterButton';

/** The e-mail address that is signed in, or an empty text. Undefined until it has been read. */
function useLoginEmail() {
  const [loginEmail, setLoginEmail] = useState<string>();
  useFocusEffect(
    useCallback(() => {
      keyValueStore.getItem(LOGIN_EMAIL).then(
        email => setLoginEmail(email ?? ''),
        () => setLoginEmail(''),
      );
    }, []),
  );
  return loginEmail;
}

async function offerLogOut() {
  const notes = [vaultExists() ? strings('borvik.log_out_wallet') : '', strings('borvik.log_out_note')];
  const answers = { ok: strings('borvik.log_out'), cancel: strings('navigation.cancel'), destructive: true };
  if (!(await confirm(strings('borvik.log_out_question'), notes.join('\n\n').trim(), answers))) return;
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
  const loginEmail = useLoginEmail();
  if (loginEmail === undefined) return null;
  if (!loginEmail)
    return (
      <FooterButton
        text={strings('borvik.go_login')}
        onPress={() => navigate('KeldaStack', { screen: 'SingleEmailBoarding' })}
      />
    );
  return (
    <View>
      <ThemedText centered grey>
        {loginEmail}
      </ThemedText>
      <FooterButton text={strings('borvik.log_out')} onPress={() => void offerLogOut()} />
    </View>
  );
}
