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
 * The node of the marketplace, whatever network the wallet is on. All who ask in one moment go on in one moment, so
 * that their reads travel together.
 */
export const marketNode = (): Promise<MarketNode> =>
  (choosing ??= choose().finally(() => (choosing = undefined)));
