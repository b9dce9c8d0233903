/*
 * Turns the current network into a coin symbol and lets TokenSymbolIcon draw it.
 */
import { useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';
import { TokenSymbolIcon, type TokenSymbolIconProps } from './TokenSymbolIcon';

function coinSelector(state: RootState) {
  const { chainId, ticker } = state.engine.backgroundState.NetworkController?.provider ?? {};
  // Chain 1 gives ETH whatever its ticker says; without a provider the symbol is undefined.
  return chainId === '1' ? 'ETH' : ticker;
}

/** The coin of the current network. */
export function NativeAssetLogo(props: Omit<TokenSymbolIconProps, 'symbol' | 'icon'>) {
  return <TokenSymbolIcon {...props} symbol={useSelector(coinSelector)} />;
}
