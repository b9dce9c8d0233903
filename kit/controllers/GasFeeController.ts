import { formatGwei, parseGwei } from 'viem/utils';
import { fetchJson } from '../rpc/fetchJson';
import type { Provider } from '../rpc/Provider';
import { query } from '../rpc/query';
import { UNUSUAL_FEE } from '../transactions/gas';
import { Controller } from './Controller';
import type { Messenger } from './ControllerMessenger';
import type { NetworkState } from './NetworkController';
import { Poller } from './Poller';
import type { PollGate } from './PollGate';
import type { Subscribe } from './Subscribe';

export const GAS_ESTIMATE_TYPES = {
  FEE_MARKET: 'fee-market',
  LEGACY: 'legacy',
  ETH_GASPRICE: 'eth_gasPrice',
  NONE: 'none',
} as const;

/** Fees are decimal texts in gwei, waits are milliseconds. */
interface FeeMarketOption {
  suggestedMaxPriorityFeePerGas: string;
  suggestedMaxFeePerGas: string;
  minWaitTimeEstimate: number;
  maxWaitTimeEstimate: number;
}

export interface FeeMarketEstimates {
  low: FeeMarketOption;
  medium: FeeMarketOption;
  high: FeeMarketOption;
  estimatedBaseFee: string;
}

interface LegacyEstimates {
  low: string;
  medium: string;
  high: string;
}

export type GasFeeState =
  | { gasEstimateType: 'fee-market'; gasFeeEstimates: FeeMarketEstimates }
  | { gasEstimateType: 'legacy'; gasFeeEstimates: LegacyEstimates }
  | { gasEstimateType: 'eth_gasPrice'; gasFeeEstimates: { gasPrice: string } }
  | { gasEstimateType: 'none'; gasFeeEstimates: Record<string, never> };

interface GasFeeOptions {
  messenger?: Messenger;
  getProvider: () => Provider;
  onNetworkStateChange: Subscribe<Pick<NetworkState, 'provider'>>;
  getCurrentNetworkEIP1559Compatibility: () => Promise<boolean>;
  /** Whether the service knows gas prices of the current chain. */
  getCurrentNetworkLegacyGasAPICompatibility: () => boolean;
  getChainId: () => string | undefined;
  /** Identifies the app to the gas service. */
  clientId?: string;
  /** URLs of the gas service, with `<chain_id>` as the placeholder for the chain id. */
  legacyAPIEndpoint: string;
  EIP1559APIEndpoint: string;
  /** The polling interval, in milliseconds. */
  interval?: number;
  gate?: PollGate;
}

interface TimeEstimate {
  lowerTimeBound?: number | null;
  upperTimeBound?: number | 'unknown';
}

const NO_ESTIMATES: GasFeeState = { gasEstimateType: 'none', gasFeeEstimates: {} };
const LEVELS = ['low', 'medium', 'high'] as const;

/** Provides gas fee estimates, and polls them while at least one caller holds a poll token. */
export class GasFeeController extends Controller<GasFeeState> {
  readonly name = 'GasFeeController';
  #pollTokens = new Set<string>();
  #lastToken = 0;
  /** Incremented whenever polling stops, so that a response to an earlier request can be recognised and dropped. */
  #stops = 0;
  #chainId: string | undefined;
  #poller: Poller;

  constructor(private readonly options: GasFeeOptions) {
    super(NO_ESTIMATES, options.messenger);
    this.#chainId = options.getChainId();
    this.#poller = new Poller(() => this.fetchGasFeeEstimates(), options.interval ?? 15_000, options.gate);
    options.onNetworkStateChange(() => {
      const chainId = options.getChainId();
      if (chainId === this.#chainId) return;
      this.#chainId = chainId;
      this.update(NO_ESTIMATES);
      if (this.#pollTokens.size) void this.#poller.start();
    });
  }

  /**
   * Keeps the estimates in the state fresh until `stopPolling` is called with the token that this resolves with. It
   * resolves at once; the first estimates follow in the state.
   */
  async getGasFeeEstimatesAndStartPolling(pollToken?: string): Promise<string> {
    const token = pollToken || `gas-${++this.#lastToken}`;
    this.#pollTokens.add(token);
    if (!this.#poller.isRunning) void this.#poller.start();
    return token;
  }

  /** Releases one poll token, or all of them if none is given. */
  stopPolling(pollToken?: string): void {
    if (pollToken) this.#pollTokens.delete(pollToken);
    else this.#pollTokens.clear();
    if (this.#pollTokens.size) return;
    this.#poller.stop();
    this.#stops++;
    // Cleared so that the next caller does not mistake old estimates for current ones.
    this.update(NO_ESTIMATES);
  }

  /** Rejects without changing the state when both the gas service and the node fail. */
  async fetchGasFeeEstimates({ shouldUpdateState = true } = {}): Promise<GasFeeState> {
    const chainId = this.options.getChainId();
    const stops = this.#stops;
    const provider = this.options.getProvider();
    const node = provider.pin?.() ?? provider;
    const estimates = await this.#askService(node, chainId).catch(() => askNode(node));
    const isWanted = stops === this.#stops && chainId === this.options.getChainId();
    if (shouldUpdateState && isWanted) this.#save(estimates);
    return estimates;
  }

  /** What the service calls a high gas price on any chain, in wei. */
  async fetchHighGasPrice(chainId = ''): Promise<bigint> {
    return parseGwei((await this.#askForPrices(chainId, 5000)).gasFeeEstimates.high);
  }

  /** How long a transaction with these fees (decimal texts in gwei) waits, judged by the estimates in the state. */
  getTimeEstimate(maxPriorityFeePerGas: string, maxFeePerGas: string): TimeEstimate {
    const { gasEstimateType, gasFeeEstimates } = this.state;
    if (gasEstimateType !== 'fee-market') return {};
    const { low, medium, high, estimatedBaseFee } = gasFeeEstimates;
    // The effective priority fee is capped at the maximum fee minus the base fee.
    const left = parseGwei(maxFeePerGas) - parseGwei(estimatedBaseFee);
    const wanted = parseGwei(maxPriorityFeePerGas);
    const tip = left < wanted ? left : wanted;
    const tipOf = (option: FeeMarketOption) => parseGwei(option.suggestedMaxPriorityFeePerGas);
    if (tip < tipOf(low)) return { lowerTimeBound: null, upperTimeBound: 'unknown' };
    if (tip > tipOf(high)) return { lowerTimeBound: 0, upperTimeBound: high.maxWaitTimeEstimate };
    const option = tip === tipOf(high) ? high : tip < tipOf(medium) ? low : medium;
    return { lowerTimeBound: option.minWaitTimeEstimate, upperTimeBound: option.maxWaitTimeEstimate };
  }

  async #askService(node: Provider, chainId = ''): Promise<GasFeeState> {
    const { options } = this;
    const isFeeMarket = await options.getCurrentNetworkEIP1559Compatibility();
    if (!isFeeMarket && !options.getCurrentNetworkLegacyGasAPICompatibility())
      throw new Error('The service does not know this chain');
    if (!isFeeMarket) {
      const [prices, ofNode] = await Promise.all([
        this.#askForPrices(chainId),
        askNode(node).catch(() => undefined),
      ]);
      return ofNode && isFarAbove(prices, ofNode) ? ofNode : prices;
    }
    return readFeeMarket(await fetchJson(this.#serviceUrl(options.EIP1559APIEndpoint, chainId)));
  }

  async #askForPrices(chainId: string, timeout?: number) {
    return readLegacy(
      await fetchJson(this.#serviceUrl(this.options.legacyAPIEndpoint, chainId), { timeout }),
    );
  }

  #serviceUrl(endpoint: string, chainId: string): string {
    const { clientId } = this.options;
    const client = clientId ? `?client=${encodeURIComponent(clientId)}` : '';
    return endpoint.replace('<chain_id>', BigInt(chainId).toString()) + client;
  }

  #save(estimates: GasFeeState): void {
    const isSame = JSON.stringify(estimates) === JSON.stringify(this.state);
    if (!isSame) this.update(estimates);
  }
}

async function askNode(node: Provider) {
  const gasPrice = formatGwei(BigInt(await query(node, 'gasPrice')));
  return { gasEstimateType: 'eth_gasPrice', gasFeeEstimates: { gasPrice } } as const;
}

type Prices<Type> = Extract<GasFeeState, { gasEstimateType: Type }>;

/** Without a base fee the node's price is enough, so whoever pays much more pays for the service's mistake. */
function isFarAbove(service: Prices<'legacy'>, node: Prices<'eth_gasPrice'>): boolean {
  const enough = parseGwei(node.gasFeeEstimates.gasPrice);
  return enough > 0n && parseGwei(service.gasFeeEstimates.medium) > UNUSUAL_FEE * enough;
}

/** Validates a fee from the service, since a malformed one would end up in a transaction. */
function readFee(value: unknown): string {
  const text = String(value);
  if (!/^\d+(\.\d+)?$/.test(text)) throw new Error(`"${text}" is no gas fee`);
  return text;
}

/** No node takes a transaction for nothing. */
function readPrice(value: unknown): string {
  const price = readFee(value);
  if (!/[1-9]/.test(price)) throw new Error('The service names no gas price');
  return price;
}

function readWait(value: unknown): number {
  if (typeof value !== 'number' || !(value >= 0)) throw new Error(`"${value}" is no waiting time`);
  return value;
}

type Level = (typeof LEVELS)[number];
type FeeMarketAnswer = { [level in Level]?: { [field in keyof FeeMarketOption]?: unknown } } & {
  estimatedBaseFee?: unknown;
};

function readFeeMarket(answer: FeeMarketAnswer | null): GasFeeState {
  const option = (level: Level): FeeMarketOption => ({
    suggestedMaxPriorityFeePerGas: readFee(answer?.[level]?.suggestedMaxPriorityFeePerGas),
    suggestedMaxFeePerGas: readPrice(answer?.[level]?.suggestedMaxFeePerGas),
    minWaitTimeEstimate: readWait(answer?.[level]?.minWaitTimeEstimate),
    maxWaitTimeEstimate: readWait(answer?.[level]?.maxWaitTimeEstimate),
  });
  return {
    gasEstimateType: 'fee-market',
    gasFeeEstimates: {
      low: option('low'),
      medium: option('medium'),
      high: option('high'),
      estimatedBaseFee: readFee(answer?.estimatedBaseFee),
    },
  };
}

function readLegacy(answer: { [level in Level]?: unknown } | null) {
  const [low, medium, high] = LEVELS.map(level => readPrice(answer?.[level]));
  return { gasEstimateType: 'legacy', gasFeeEstimates: { low, medium, high } } as const;
}
