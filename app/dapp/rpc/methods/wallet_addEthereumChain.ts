import { track } from 'app/analytics/track';
import { Engine } from 'app/engine/Engine';
import { type CustomNetwork, getDefaultNetworkByChainId } from 'app/engine/networks';
import { switchNetwork } from 'app/engine/switchNetwork';
import { afterInteractions } from 'app/navigation/afterInteractions';
import type { EngineRequest } from 'kit/rpc/engine/Middleware';
import { invalidParams, limitExceeded } from 'kit/rpc/errors';
import { ApprovalTypes, type NetworkToAdd } from '../ApprovalTypes';
import { requestUserApproval } from '../askUser';
import { rejectedByUser, requireActiveTab } from '../permissions';
import { activeChainId } from '../providerState';
import type { Requester } from '../Requester';
import { readChainId, readChainParameter } from './chainParams';
import { analyticsOf, findCustomNetwork, switchQuestion } from './customNetworks';
import { checkName, checkNode, checkRegistry, readAddresses, readNames } from './newChain';

const KEYS = ['chainId', 'chainName', 'blockExplorerUrls', 'nativeCurrency', 'rpcUrls', 'iconUrls'];

/** Checking a network sends a request to a URL of the page's choice, so concurrent checks are limited. */
const MOST_LOOKS = 5;
let looks = 0;

const analytics = (network: CustomNetwork, chain_id: string) => ({
  ...analyticsOf(network),
  chain_id,
  source: 'Custom Network API',
});

const reportRefusal = (properties: ReturnType<typeof analytics>) => () => {
  track('NETWORK_REQUEST_REJECTED', properties);
  throw rejectedByUser();
};

export async function wallet_addEthereumChain(requester: Requester, request: EngineRequest): Promise<null> {
  requireActiveTab(requester);
  const parameter = readChainParameter(request, KEYS);
  const addresses = readAddresses(parameter);
  const { hex, decimal } = readChainId(parameter.chainId);
  if (getDefaultNetworkByChainId(decimal)) throw invalidParams('May not specify default Vexel chain.');
  const known = findCustomNetwork(decimal);
  if (known) {
    if (hex !== activeChainId()) await offerKnown(requester, known, hex);
    return null;
  }

  if (looks >= MOST_LOOKS) throw limitExceeded('Too many networks are being checked.');
  let network: NetworkToAdd;
  looks++;
  try {
    await checkNode(addresses.rpcUrl, hex);
    const described = { chainId: hex, ...addresses, ...readNames(parameter) };
    checkName(described.chainName);
    network = { ...described, alert: await checkRegistry(described) };
  } finally {
    looks--;
  }
  await offerNew(requester, network, decimal);
  return null;
}

async function offerKnown(requester: Requester, network: CustomNetwork, chainId: string): Promise<void> {
  const properties = analytics(network, chainId);
  await requestUserApproval(
    requester,
    ApprovalTypes.SWITCH_ETHEREUM_CHAIN,
    switchQuestion(network, chainId),
  ).catch(reportRefusal(properties));
  switchNetwork(network);
  track('NETWORK_SWITCHED', properties);
}

async function offerNew(requester: Requester, network: NetworkToAdd, chainId: string): Promise<void> {
  const { rpcUrl, ticker, chainName: nickname } = network;
  const rpcPrefs = { blockExplorerUrl: network.blockExplorerUrl ?? undefined };
  const entry = { rpcUrl, chainId, ticker, nickname, rpcPrefs };
  const properties = analytics(entry, chainId);
  track('NETWORK_REQUESTED', properties);
  await requestUserApproval(requester, ApprovalTypes.ADD_ETHEREUM_CHAIN, network).catch(
    reportRefusal(properties),
  );
  Engine.context.PreferencesController.addToFrequentRpcList(rpcUrl, chainId, ticker, nickname, rpcPrefs);
  track('NETWORK_ADDED', properties);

  await new Promise<void>(resolve => afterInteractions(resolve));
  await requestUserApproval(requester, ApprovalTypes.SWITCH_ETHEREUM_CHAIN, { ...network, type: 'new' });
  switchNetwork(entry);
}
