import { isMainnetByChainId } from 'app/engine/networks';

/** Fiat leads only on the main network, and only for those who asked for it. */
export const isNativeFirst = (primaryCurrency: string | undefined, chainId: string | undefined): boolean =>
  primaryCurrency === 'ETH' || !isMainnetByChainId(chainId);
