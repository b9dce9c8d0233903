import type { Say } from 'app/components/shop/useBusySign';
import { strings } from 'app/i18n/strings';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { askWalletPassword } from 'app/service/chain/askWalletPassword';
import { type Bought, purchaseOnce } from 'app/service/chain/purchaseOnce';
import { tellFailure } from 'app/service/chain/tellFailure';
import type { Purchase } from './showPurchase';

interface Deal {
  /** One of `purchases`. */
  purchase: string;
  /** What the question for the password names, worked out just before it. Nothing when the user was told why not. */
  goods: () => Purchase | undefined | Promise<Purchase | undefined>;
  /** False when nothing was bought, which the user was told; any failure rejects. */
  pay: (password: string) => Promise<boolean>;
  /** What the telling of a failure begins with. */
  failure: string;
}

/**
 * The one road of everything that is paid for: an earlier try is taken up first, only who is still on the page is asked, and
 * a failure is told. Nothing when nothing was bought.
 */
export async function buy(
  navigation: Pick<ScreenNavigation, 'isFocused'>,
  account: string,
  { purchase, goods, pay, failure }: Deal,
  say: Say,
): Promise<Bought | undefined> {
  say(strings('borvik.Load'));
  try {
    return await purchaseOnce(account, purchase, async () => {
      const shown = await goods();
      if (!shown) return false;
      say();
      const password = navigation.isFocused() ? await askWalletPassword(shown) : null;
      return password !== null && pay(password);
    });
  } catch (error) {
    tellFailure(failure, error);
    return undefined;
  }
}
