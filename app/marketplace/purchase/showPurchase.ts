import { fromWei } from 'app/engine/numbers';
import { strings } from 'app/i18n/strings';
import { navigate } from 'app/navigation/navigation';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import type { Bought } from 'app/service/chain/purchaseOnce';
import { successToast } from 'app/service/texts/notices';
import { untilSeen } from 'app/service/texts/untilSeen';
import { refreshHoldings } from '../holdings/refreshHoldings';

export interface Purchase {
  /** What was bought. */
  name: string;
  /** What it cost, unless it was bought by an earlier try. */
  cost?: string;
}

/** An amount in minimal units. */
export const lmrText = (amount: bigint) => `${fromWei(amount)} LMR`;

/**
 * Ends every purchase: the result takes the place of the page with the button, which a second press would buy with
 * again. Whoever has gone elsewhere meanwhile is left there, and told.
 */
export function showPurchase(
  navigation: ScreenNavigation,
  { name, cost }: Purchase,
  outcome: Bought = 'bought',
): void {
  refreshHoldings();
  void untilSeen().then(() => {
    if (!navigation.isFocused()) return successToast(`${strings('borvik.buyok')}: ${name}`);
    navigation.goBack();
    navigate('BorvikStack', {
      screen: 'Result',
      params: { name, cost: outcome === 'bought' ? cost : undefined },
    });
  });
}
