import { safeToChecksumAddress } from 'app/engine/addresses';
import type { RootState } from 'app/store/RootState';
import type { AssetRecord } from 'app/store/slices/transaction';

/** Stands where a figure would, while nobody knows it. */
export const UNKNOWN_FIGURE = '–';

interface Holding {
  /** Minimal units as hexadecimal text. Missing until the chain has told them: that is not the same as none. */
  held?: string;
  /** The last question got no answer. `held`, if it is there, is from before. */
  balanceError: boolean;
}

/** What the selected account holds of the coin or of a token. */
export function holdingOf(
  { engine: { backgroundState: controllers } }: RootState,
  asset: AssetRecord,
): Holding {
  if (asset.isETH) {
    const account =
      controllers.AccountTrackerController.accounts[controllers.PreferencesController.selectedAddress];
    return { held: account?.balance, balanceError: !!account?.balanceError };
  }
  const address = safeToChecksumAddress(asset.address) ?? '';
  const { contractBalances, balanceErrors } = controllers.TokenBalancesController;
  return { held: contractBalances[address], balanceError: !!balanceErrors?.[address] };
}
