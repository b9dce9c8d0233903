import { BackgroundBridge, type BridgeOptions } from 'app/dapp/bridge/BackgroundBridge';

/** What the platform reports for a page or frame without an origin of its own. */
export const NO_ORIGIN = 'null';

type Options = Omit<BridgeOptions, 'url' | 'port'> & { post(message: unknown, origin: string): void };

/** The bridges of one tab: that of the site which it shows, and one that refuses all who have no origin. */
export class PageBridges {
  #bridges = new Map<string, BackgroundBridge>();

  constructor(private readonly options: Options) {}

  /** A bridge is made when its origin first speaks. */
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
