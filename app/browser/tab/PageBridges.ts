import { BackgroundBridge, type BridgeOptions } from 'app/dapp/bridge/BackgroundBridge';

/** What the platform reports for a page or frame without an origin of its own. */
export const NO_ORIGIN = 'null';

type Options = Omit<BridgeOptions, 'url' | 'port'> & { post(message: unknown, origin: string): void };

/** The bridges of one tab: one for the current site, and one that refuses all frames without an origin. */
export class PageBridges {
  #bridges = new Map<string, BackgroundBridge>();

  constructor(private readonly options: Options) {}

  /** A bridge is created at the first message from its origin. */
  deliver(origin: string, message: unknown): void {
    let bridge = this.#bridges.get(origin);
    if (!bridge) {
      const port = { postMessage: (answer: unknown) => this.options.post(answer, origin) };
      this.#bridges.set(origin, (bridge = new BackgroundBridge({ ...this.options, url: origin, port })));
    }
    bridge.onMessage(message);
  }

  onPageMoved(): void {
    for (const bridge of this.#bridges.values()) bridge.onPageMoved();
  }

  /** Ends all bridges, or all but that of one origin. */
  disconnect(except?: string): void {
    for (const [origin, bridge] of this.#bridges) {
      if (origin === except) continue;
      bridge.onDisconnect();
      this.#bridges.delete(origin);
    }
  }
}
