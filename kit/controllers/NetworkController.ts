import { HttpNode } from '../rpc/HttpNode';
import { NetworkProvider, type ProviderConfig } from '../rpc/NetworkProvider';
import type { Provider } from '../rpc/Provider';
import { Controller } from './Controller';
import { later } from './later';
import { type BuiltInNetwork, isBuiltInNetwork, NetworksChainId, type NetworkType } from './NetworksChainId';

export interface NetworkSettings {
  type: NetworkType;
  /** Decimal text. */
  chainId?: string;
  ticker?: string;
  nickname?: string;
  /** Address of the node of a custom network. */
  rpcTarget?: string;
  rpcPrefs?: { blockExplorerUrl?: string };
}

export interface NetworkState {
  /** The network id as decimal text, `loading` until the node has told it. */
  network: string;
  isCustomNetwork: boolean;
  provider: NetworkSettings;
  properties: { isEIP1559Compatible?: boolean };
}

interface NetworkOptions {
  /** Project id at the hosted node service. */
  relvoProjectId?: string;
  /** Address of the hosted node of a built-in network. */
  nodeUrl?: (network: BuiltInNetwork, projectId: string) => string;
  providerConfig?: ProviderConfig;
}

const FIRST_RETRY = 1000;
const LAST_RETRY = 60_000;

/** Holds the selected network and its provider, and queries the node for the network id and EIP-1559 support. */
export class NetworkController extends Controller<NetworkState> {
  readonly name = 'NetworkController';
  readonly provider: NetworkProvider;
  #node?: { settings: NetworkSettings; node: Provider };
  #attempt = 0;
  #cancelRetry?: () => void;

  constructor(
    private readonly options: NetworkOptions = {},
    _config: object = {},
    state: Partial<NetworkState> = {},
  ) {
    super({
      network: 'loading',
      isCustomNetwork: false,
      provider: { type: 'mainnet', chainId: NetworksChainId.mainnet, ticker: 'ETH' },
      properties: {},
      ...state,
    });
    this.provider = new NetworkProvider(() => this.#currentNode(), options.providerConfig);
  }

  /** Makes a built-in network current. */
  setProviderType(type: BuiltInNetwork): void {
    if (!isBuiltInNetwork(type)) throw new Error(`There is no network of the type "${String(type)}"`);
    this.#switchTo({ type, chainId: NetworksChainId[type], ticker: 'ETH' });
  }

  /** Switches to a custom network by its RPC URL. */
  setRpcTarget(rpcTarget: string, chainId: string, ticker?: string, nickname?: string): void {
    if (!/^https?:$/.test(new URL(rpcTarget).protocol))
      throw new Error(`"${rpcTarget}" is no address of a node`);
    this.#switchTo({ type: 'rpc', rpcTarget, chainId: String(chainId), ticker, nickname });
  }

  /** Asks the node again which network it serves; until it answers, the network is `loading`. */
  refreshNetwork(): void {
    this.update({ network: 'loading', properties: {} });
    void this.#lookUp();
  }

  /** Whether the chain supports EIP-1559, that is, whether its blocks have a base fee. */
  async getEIP1559Compatibility(): Promise<boolean> {
    const { provider: settings, properties } = this.state;
    if (properties.isEIP1559Compatible !== undefined) return properties.isEIP1559Compatible;
    const block = await this.#currentNode().request({
      method: 'eth_getBlockByNumber',
      params: ['latest', false],
    });
    if (!block) throw new Error('The node knows no block');
    const isEIP1559Compatible = (block.baseFeePerGas ?? undefined) !== undefined;
    if (settings === this.state.provider) this.update({ properties: { isEIP1559Compatible } });
    return isEIP1559Compatible;
  }

  /** Stops retrying an unreachable node. */
  destroy(): void {
    this.#attempt++;
    this.#cancelRetry?.();
  }

  #switchTo(provider: NetworkSettings): void {
    this.provider._blockTracker.reset();
    this.update({ provider, network: 'loading', isCustomNetwork: provider.type === 'rpc', properties: {} });
    void this.#lookUp();
  }

  /** Never fails: a node that does not answer is asked again. */
  async #lookUp(delay = FIRST_RETRY): Promise<void> {
    this.#cancelRetry?.();
    const attempt = ++this.#attempt;
    const network = await this.#currentNode()
      .request({ method: 'net_version' })
      .then(String, () => '');
    if (attempt !== this.#attempt) return;
    if (/^\d+$/.test(network)) this.update({ network });
    else this.#cancelRetry = later(() => void this.#lookUp(Math.min(delay * 2, LAST_RETRY)), delay);
  }

  #currentNode(): Provider {
    const settings = this.state.provider;
    if (this.#node?.settings !== settings)
      this.#node = { settings, node: new HttpNode(this.#addressOf(settings), settings.chainId) };
    return this.#node.node;
  }

  #addressOf({ type, rpcTarget }: NetworkSettings): string {
    if (type === 'rpc') return rpcTarget ?? '';
    return this.options.nodeUrl?.(type, this.options.relvoProjectId ?? '') ?? '';
  }
}
