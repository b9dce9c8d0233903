import { Engine } from 'app/engine/Engine';
import { knownNetworks } from 'app/engine/networks';
import { isRecord, type MethodTable, type Middleware } from 'kit/rpc/engine/Middleware';
import { RpcError } from 'kit/rpc/errors';
import { appVersion } from 'platform/deviceInfo';
import { listPermittedAccounts } from '../permissions';
import { activeChainId, getProviderState } from '../providerState';
import type { Requester } from '../Requester';

/** Older libraries fail on a transaction without a gas price. */
const polyfillGasPrice: Middleware = async (request, next) => {
  const found = await next(request);
  return isRecord(found) && found.maxFeePerGas && !found.gasPrice
    ? { ...found, gasPrice: found.maxFeePerGas }
    : found;
};

/** The methods that need no approval. */
export const readingMethods = (requester: Requester): MethodTable => ({
  eth_getTransactionByHash: polyfillGasPrice,
  eth_getTransactionByBlockHashAndIndex: polyfillGasPrice,
  eth_getTransactionByBlockNumberAndIndex: polyfillGasPrice,
  eth_chainId: activeChainId,
  net_version: (request, next) =>
    knownNetworks[Engine.context.NetworkController.state.provider.type].networkId ?? next(request),
  eth_accounts: () => listPermittedAccounts(requester),
  eth_coinbase: () => listPermittedAccounts(requester)[0],
  eth_signTransaction() {
    throw new RpcError('Method not supported.', -32004);
  },
  web3_clientVersion: () => `Vexel/${appVersion()}/Mobile`,
  vexel_getProviderState: () => ({ ...getProviderState(), accounts: listPermittedAccounts(requester) }),
  vexel_logWeb3ShimUsage: () => null,
});
