import { track } from 'app/analytics/track';
import { getDefaultNetworkByChainId } from 'app/engine/networks';
import { switchNetwork } from 'app/engine/switchNetwork';
import type { BuiltInNetwork } from 'kit/controllers/NetworksChainId';
import type { EngineRequest } from 'kit/rpc/engine/Middleware';
import { RpcError } from 'kit/rpc/errors';
import { ApprovalTypes } from '../ApprovalTypes';
import { requestUserApproval } from '../askUser';
import { requireActiveTab } from '../permissions';
import { activeChainId } from '../providerState';
import type { Requester } from '../Requester';
import { readChainId, readChainParameter } from './chainParams';
import { analyticsOf, findCustomNetwork, switchQuestion } from './customNetworks';

function findNetwork(chainId: string, decimal: string) {
  const custom = findCustomNetwork(decimal);
  if (custom)
    return { target: custom, question: switchQuestion(custom, chainId), analytics: analyticsOf(custom) };
  const builtIn = getDefaultNetworkByChainId(decimal);
  if (!builtIn)
    throw new RpcError(
      `Unrecognized chain ID "${chainId}". Try adding the chain using wallet_addEthereumChain first.`,
      4902,
    );
  const { networkType, shortName, color } = builtIn;
  return {
    target: networkType as BuiltInNetwork,
    question: { type: 'switch', chainId, chainName: shortName, chainColor: color, ticker: 'ETH' } as const,
    analytics: { network_name: shortName },
  };
}

export async function wallet_switchEthereumChain(
  requester: Requester,
  request: EngineRequest,
): Promise<null> {
  requireActiveTab(requester);
  const { hex, decimal } = readChainId(readChainParameter(request, ['chainId']).chainId);
  if (hex === activeChainId()) return null;
  const { target, question, analytics } = findNetwork(hex, decimal);
  await requestUserApproval(requester, ApprovalTypes.SWITCH_ETHEREUM_CHAIN, question);
  switchNetwork(target);
  track('NETWORK_SWITCHED', {
    ...analytics,
    chain_id: hex,
    source: 'Switch Network API',
  });
  return null;
}
