import { safeToChecksumAddress } from 'app/engine/addresses';
import type { RootState } from 'app/store/RootState';
import type { AssetRecord } from 'app/store/slices/transaction';

/** The placeholder for an amount that is not known. */
export const UNKNOWN_FIGURE = '–';

interface Holding {
  /** Minimal units as hexadecimal text. Undefined until loaded, which is not the same as zero. */
  held?: string;
  /** The last balance request failed, so `held`, if present, is stale. */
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
