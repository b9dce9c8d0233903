import { navigate } from 'app/navigation/navigation';
import { readSignedInEmail } from 'app/service/accountSession';
import { hasNoWallet } from './vault';

/**
 * Leads whoever has no wallet to one, by the log-in or, when they are signed in, by their recovery phrase. False for
 * everybody else.
 */
export function leadToWallet(): boolean {
  if (!hasNoWallet()) return false;
  void readSignedInEmail()
    .catch(() => undefined)
    .then(email =>
      email
        ? navigate('KeldaStack', { screen: 'ImportFromSeed' })
        : navigate('OnboardingRootNav', { screen: 'SingleEmailBoarding' }),
    );
  return true;
}
