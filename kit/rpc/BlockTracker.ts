/*
 * Polls the provider for its block number and emits events when that number has grown. Every
 * change of handlers ends in one check that starts the timer when a block event gains its first
 * listener and stops it after the last has gone. The last number seen outlives a stop, so a
 * restart emits nothing until a higher one arrives or `reset` is called.
 */
import { EventHub, type Handler } from '../controllers/EventHub';
import { later } from '../controllers/later';
import type { Provider } from './Provider';

/**
 * Tells of new blocks: `latest` with the block's number, `sync` with `{oldBlock, newBlock}`. It asks the node only
 * while somebody listens.
 */
export class BlockTracker extends EventHub {
  #latest: string | null = null;
  #stop?: () => void;

  constructor(
    private readonly provider: Provider,
    private readonly interval = 5000,
  ) {
    super();
  }

  isRunning(): boolean {
    return this.#stop !== undefined;
  }

  async #checkForLatestBlock(): Promise<void> {
    // Read before the request, because the chain may be switched while it is under way; the answer
    // is then dropped.
    const { chainId } = this.provider;
    const block = await this.provider.request<string>({ method: 'eth_blockNumber' });
    const previous = this.#latest;
    // Compared as numbers: as text, `0x9` would sort above `0x10`.
    const isNews = !previous || BigInt(block) > BigInt(previous);
    if (isNews && chainId === this.provider.chainId) {
      this.#latest = block;
      this.emit('latest', block);
      this.emit('sync', { oldBlock: previous, newBlock: block });
    }
  }

  /** Forgets the latest block after a chain switch. */
  reset(): void {
    this.#latest = null;
  }

  override on(event: string, handler: Handler): this {
    super.on(event, handler);
    this.#follow();
    return this;
  }

  override removeListener(event: string, handler: Handler): this {
    super.removeListener(event, handler);
    this.#follow();
    return this;
  }

  override removeAllListeners(event?: string): this {
    super.removeAllListeners(event);
    this.#follow();
    return this;
  }

  #follow(): void {
    const needed = this.listenerCount('latest') + this.listenerCount('sync') > 0;
    if (needed === this.isRunning()) return;
    if (!needed) {
      this.#stop?.();
      this.#stop = undefined;
      return;
    }
    const check = () => {
      // The next check is set before this one asks, so a failed or slow request does not end the
      // polling.
      this.#stop = later(check, this.interval);
      this.#checkForLatestBlock().catch(() => undefined);
    };
    this.#stop = later(check, 0);
  }
}
