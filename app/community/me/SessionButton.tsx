import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { disconnect } from 'app/access/account/disconnect';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { AppLogger } from 'app/engine/AppLogger';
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
  const answers = { ok: strings('drawer.lock_ok'), cancel: strings('drawer.lock_cancel'), destructive: true };
  if (!(await confirm(strings('borvik.log_out_question'), strings('borvik.log_out_note'), answers))) return;
  await disconnect();
  resetTo('OnboardingRootNav', { screen: 'OnboardingNav', params: { screen: 'Onboarding' } });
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
      <FooterButton text={strings('borvik.log_out')} onPress={() => offerLogOut().catch(AppLogger.error)} />
    </View>
  );
}
