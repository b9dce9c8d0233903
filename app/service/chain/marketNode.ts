import { ContractReader } from 'kit/rpc/ContractReader';
import { HttpNode } from 'kit/rpc/HttpNode';
import { DEBUG, getContractConfig } from '../ChainConfig';
import { getNodeUrl } from '../nodeUrl';

interface MarketNode {
  node: HttpNode;
  reader: ContractReader;
}

let last: MarketNode | undefined;
let choosing: Promise<MarketNode> | undefined;

async function choose(): Promise<MarketNode> {
  const { rpcURL, chainId } = getContractConfig();
  const url = DEBUG ? rpcURL : await getNodeUrl();
  if (last?.node.address === url) return last;
  const node = new HttpNode(url, String(chainId));
  return (last = { node, reader: new ContractReader(() => node) });
}

/**
 * The node of the marketplace's chain, whichever network the wallet is on. Concurrent callers share one promise, so
 * that they resume together and their reads are batched.
 */
export const marketNode = (): Promise<MarketNode> =>
  (choosing ??= choose().finally(() => (choosing = undefined)));
