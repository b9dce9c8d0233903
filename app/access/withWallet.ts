import { navigate } from 'app/navigation/navigation';
import { readSignedInEmail } from 'app/service/accountSession';
import { hasNoWallet } from './vault';

/** Leads whoever has no wallet to one: by the log-in or, when they are signed in, by their recovery phrase. */
function leadToWallet(): void {
  void readSignedInEmail()
    .catch(() => undefined)
    .then(email => navigate('KeldaStack', { screen: email ? 'ImportFromSeed' : 'SingleEmailBoarding' }));
}

/** What a control does that needs a wallet. */
export const withWallet = (action: () => void) => () => (hasNoWallet() ? leadToWallet() : action());
