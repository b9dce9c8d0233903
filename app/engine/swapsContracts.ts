import { settings } from 'app/buildSettings';
import { getDecimalChainId } from 'app/engine/networks';

/** The contract that swaps on a chain, in lower case; nothing where there is none. */
export function getSwapsContractAddress(chainId?: string): string | undefined {
  const contracts: Record<string, string> = settings.swapsContracts;
  const key = getDecimalChainId(chainId ?? '');
  return (Object.hasOwn(contracts, key) && contracts[key].toLowerCase()) || undefined;
}
