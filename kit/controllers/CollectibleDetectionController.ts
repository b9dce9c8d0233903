import { fetchJson } from '../rpc/fetchJson';
import type { AddCollectibleOptions, CollectiblesState } from './CollectiblesController';
import { Controller } from './Controller';
import type { NetworkState } from './NetworkController';
import { Poller } from './Poller';
import type { PollGate } from './PollGate';
import type { PreferencesState } from './PreferencesController';
import type { Subscribe } from './Subscribe';

interface CollectibleDetectionOptions {
  onCollectiblesStateChange?: Subscribe<CollectiblesState>;
  onPreferencesStateChange: Subscribe<Pick<PreferencesState, 'selectedAddress' | 'useCollectibleDetection'>>;
  onNetworkStateChange: Subscribe<Pick<NetworkState, 'provider'>>;
  /** The API key of the NFT indexing service. */
  getOpenSeaApiKey: () => string | undefined;
  /** Leaves out what the user has removed. */
  addCollectible: (address: string, tokenId: string, options?: AddCollectibleOptions) => Promise<unknown>;
  getCollectiblesState: () => Pick<CollectiblesState, 'collectibles'>;
  gate?: PollGate;
}

interface CollectibleDetectionConfig {
  /** URLs of the NFT indexing service, by chain id. Detection is off on chains without one. */
  collectibleIndexUrls?: Record<string, string>;
  /** The API key to use while `getOpenSeaApiKey` returns none. */
  collectibleIndexKey?: string;
  interval?: number;
}

interface IndexedCollectible {
  contract_address: string;
  token_id: string;
  name?: string;
  image_uri?: string;
}

/** Finds the collectibles that the selected account holds and does not list yet. Only if the user wants that. */
export class CollectibleDetectionController extends Controller<object> {
  readonly name = 'CollectibleDetectionController';
  #account = '';
  #chainId = '';
  #isWanted = false;
  #isStarted = false;
  #poller: Poller;

  constructor(
    private readonly options: CollectibleDetectionOptions,
    private readonly config: CollectibleDetectionConfig = {},
  ) {
    super({});
    this.#poller = new Poller(() => this.#detect(), config.interval ?? 180_000, options.gate);
    options.onPreferencesStateChange(({ selectedAddress, useCollectibleDetection }) => {
      if (selectedAddress === this.#account && useCollectibleDetection === this.#isWanted) return;
      this.#account = selectedAddress;
      this.#isWanted = useCollectibleDetection;
      if (this.#isStarted) void this.start();
    });
    options.onNetworkStateChange(({ provider }) => {
      if (provider.chainId === this.#chainId) return;
      this.#chainId = provider.chainId ?? '';
      if (this.#isStarted) void this.start();
    });
  }

  /** Runs the detection now and keeps polling, if it is enabled and the chain has an indexing service. */
  async start(): Promise<void> {
    this.#isStarted = true;
    if (this.#indexUrl()) await this.#poller.start();
    else this.#poller.stop();
  }

  stop(): void {
    this.#isStarted = false;
    this.#poller.stop();
  }

  /** Runs the detection once. Errors are ignored, since the next poll tries again. */
  async detectCollectibles(): Promise<void> {
    await this.#detect().catch(() => undefined);
  }

  #indexUrl(): string | undefined {
    return this.#isWanted && this.#account ? this.config.collectibleIndexUrls?.[this.#chainId] : undefined;
  }

  async #detect(): Promise<void> {
    const url = this.#indexUrl();
    const account = this.#account;
    const chainId = this.#chainId;
    if (!url) return;
    const key = this.options.getOpenSeaApiKey() || this.config.collectibleIndexKey;
    const answer = await fetchJson(`${url}/api/v2/account/own/all/${account}`, {
      headers: key ? { 'x-api-key': key } : {},
    });
    if (Number(answer?.code) !== 200 || !Array.isArray(answer.data))
      throw new Error('The index of collectibles gave an answer that makes no sense');
    if (account !== this.#account || chainId !== this.#chainId) return;
    const { collectibles } = this.options.getCollectiblesState();
    const keyOf = (address: string, tokenId: string) => `${address.toLowerCase()}/${tokenId}`;
    const listed = new Set(collectibles.map(one => keyOf(one.address, String(one.tokenId))));
    const found: IndexedCollectible[] = answer.data
      .flatMap((collection: { assets?: IndexedCollectible[] }) => collection?.assets ?? [])
      .filter((one: IndexedCollectible) => one?.contract_address && one.token_id);
    // Started in parallel, so that their contract reads are batched into one multicall.
    await Promise.allSettled(
      found
        .filter(one => !listed.has(keyOf(one.contract_address, String(one.token_id))))
        .map(one =>
          this.options.addCollectible(one.contract_address, String(one.token_id), { isDetected: true }),
        ),
    );
  }
}
