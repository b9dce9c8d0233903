import { useState } from 'react';
import { TextLink } from 'app/components/UI/text/TextLink';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { resetTo } from 'app/navigation/navigation';
import { readLoginData } from 'app/service/accountSession';
import { accountsOfPhrase } from '../vault';

/** Whether there is a wallet that a recovery phrase brings back: the phone's own, or that of the signed-in account. */
const canOpen = async () => accountsOfPhrase().length > 0 || !!(await readLoginData());

/** Leads to the recovery phrase, which stands in for the password. Where nothing does, it says so. */
export function ForgottenPassword() {
  const [isLost, setLost] = useState(false);
  const goOn = async () => {
    if (await canOpen()) resetTo('OnboardingRootNav', { screen: 'ImportFromSeed' });
    else setLost(true);
  };
  // No alert: the lock screen covers those.
  return isLost ? (
    <ThemedText centered>{strings('login.no_way_back')}</ThemedText>
  ) : (
    <TextLink onPress={() => goOn().catch(AppLogger.error)}>{strings('login.forgotten')}</TextLink>
  );
}
