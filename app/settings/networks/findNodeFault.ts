import { jsonRpcRequest } from 'app/dapp/jsonRpcRequest';
import { AppLogger } from 'app/engine/AppLogger';
import { getDecimalChainId } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';

/** Asks the node for its chain id. Nothing when it is the typed one, which must be well formed. */
export async function findNodeFault(rpcUrl: string, chainId: string): Promise<string | undefined> {
  const answer = await jsonRpcRequest(rpcUrl, 'eth_chainId').catch(
    error => void AppLogger.error(error, 'Failed to fetch the chainId from the endpoint.'),
  );
  if (typeof answer !== 'string') return strings('app_settings.failed_to_fetch_chain_id');
  if (answer === `0x${BigInt(chainId).toString(16)}`) return undefined;
  return strings('app_settings.endpoint_returned_different_chain_id', {
    chainIdReturned: chainId.startsWith('0x') ? answer : getDecimalChainId(answer),
  });
}
