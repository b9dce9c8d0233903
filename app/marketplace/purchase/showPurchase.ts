import { navigate } from 'app/navigation/navigation';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { untilSeen } from 'app/service/texts/untilSeen';
import { updateFlagData } from 'app/store/slices/cell';
import { store } from 'app/store/store';

export interface Purchase {
  /** What was bought. */
  name: string;
  /** What it cost. */
  cost: string;
}

/**
 * Ends every purchase: the result takes the place of the page with the button, which a second press would buy with
 * again. Whoever has gone elsewhere meanwhile is left there.
 */
export function showPurchase(navigation: ScreenNavigation, bought: Purchase): void {
  store.dispatch(updateFlagData());
  void untilSeen().then(() => {
    if (!navigation.isFocused()) return;
    navigation.goBack();
    navigate('BorvikStack', { screen: 'Result', params: bought });
  });
}
