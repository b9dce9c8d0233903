import { useSelector } from 'react-redux';
import { holdingOf } from 'app/accounts/holdingOf';
import { isSwapsNativeAsset, type SwapsTokenInfo } from 'app/engine/swaps';
import { useTokenBalance } from 'app/send/useTokenBalance';
import type { RootState } from 'app/store/RootState';
import { selectedAddressSelector } from 'app/store/slices/engine';

export interface Balance {
  /** Minimal units; missing while the chain has not told them. */
  balance?: bigint;
  isLoading: boolean;
}

/** What the selected account holds of a token, listed in its wallet or not, or of the coin. */
export function useSwapsTokenBalance(token?: Pick<SwapsTokenInfo, 'address'>): Balance {
  const isETH = isSwapsNativeAsset(token);
  const ofToken = useTokenBalance({ isETH, address: token?.address }, useSelector(selectedAddressSelector));
  const coins = useSelector((state: RootState) => holdingOf(state, { isETH: true }).held);
  const hasFailed = useSelector((state: RootState) => holdingOf(state, { isETH: true }).balanceError);
  if (!isETH) return ofToken;
  return coins === undefined ? { isLoading: !hasFailed } : { balance: BigInt(coins), isLoading: false };
}
