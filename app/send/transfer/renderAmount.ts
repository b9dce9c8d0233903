import { UNKNOWN_FIGURE } from 'app/accounts/holdingOf';
import { fromTokenMinimalUnit, renderFromTokenMinimalUnit } from 'app/engine/numbers';
import type { AssetRecord } from 'app/store/slices/transaction';
import { decimalsOf } from './decimalsOf';

export const symbolOf = (asset: AssetRecord): string => asset.symbol || 'ERC20';

/** What is sent, with every digit. */
export const renderAmount = (units: bigint, asset: AssetRecord): string =>
  `${fromTokenMinimalUnit(units, decimalsOf(asset))} ${symbolOf(asset)}`;

/** What is held, rounded. */
export const renderBalance = (units: bigint | undefined, asset: AssetRecord): string =>
  `${units === undefined ? UNKNOWN_FIGURE : renderFromTokenMinimalUnit(units, decimalsOf(asset))} ${symbolOf(asset)}`;
