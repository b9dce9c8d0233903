import { useState } from 'react';
import { TextLink } from 'app/components/UI/text/TextLink';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { resetTo } from 'app/navigation/navigation';
import { readLoginData } from 'app/service/accountSession';

/**
 * Leads to the recovery phrase, which stands in for the password while its account is signed in on this phone. Where
 * nothing does, it says so.
 */
export function ForgottenPassword() {
  const [isLost, setLost] = useState(false);
  const goOn = async () => {
    if (await readLoginData()) resetTo('OnboardingRootNav', { screen: 'ImportFromSeed' });
    else setLost(true);
  };
  // No alert: the lock screen covers those.
  return isLost ? (
    <ThemedText centered>{strings('login.no_way_back')}</ThemedText>
  ) : (
    <TextLink onPress={() => goOn().catch(AppLogger.error)}>{strings('login.forgotten')}</TextLink>
  );
}
