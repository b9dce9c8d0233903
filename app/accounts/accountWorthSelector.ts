import { Engine } from 'app/engine/Engine';
import { renderFiat } from 'app/engine/numbers';
import type { RootState } from 'app/store/RootState';

/** What the selected account's coins and tokens are worth together, as text in the user's currency. */
export const accountWorthSelector = ({ engine }: RootState): string =>
  renderFiat(
    Engine.getTotalFiatAccountBalance(),
    engine.backgroundState.CurrencyRateController.currentCurrency,
  );
