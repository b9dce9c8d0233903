import { readFileSync } from 'node:fs';
import vm from 'node:vm';

type Work = (...args: unknown[]) => void;

/** Node has these and Hermes has not. */
const REMOVE_WHAT_HERMES_LACKS = `{
  const keepOnly = (object, names) =>
    Object.getOwnPropertyNames(object).forEach(name => names.includes(name) || delete object[name]);
  keepOnly(Intl, ['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales']);
  keepOnly(Object.getPrototypeOf(Object.getPrototypeOf([].values())), []);
  for (const name of ['FinalizationRegistry', 'WebAssembly', 'Iterator', 'SharedArrayBuffer', 'Atomics'])
    delete globalThis[name];
  delete Array.prototype.toSorted;
  delete Array.fromAsync;
  delete Object.groupBy;
  delete Map.groupBy;
}`;

/** A bare JavaScript context that stands in for Hermes, without any Node or browser globals. */
export class ScriptEngine {
  private readonly context = vm.createContext();
  /** The context's own global object, with its own `Object`, `Promise` and `Uint8Array`. */
  readonly global: typeof globalThis & Record<string, unknown> = vm.runInContext('globalThis', this.context);
  /** The files of the modules that have been evaluated, in their order. */
  readonly evaluated: string[] = [];
  private readonly timers = new Map<number, NodeJS.Timeout>();
  private lastTimer = 0;
  private isStopped = false;

  constructor(private readonly onError: (error: unknown) => void) {
    vm.runInContext(REMOVE_WHAT_HERMES_LACKS, this.context);
    const { bytes, clearTimer } = this;
    Object.assign(this.global, {
      HermesInternal: { hasPromise: () => true, useEngineQueue: () => true },
      atob,
      btoa,
      TextEncoder: class {
        encode = (text = '') => bytes(Buffer.from(text));
      },
      setTimeout: (work: Work, ms = 0, ...args: unknown[]) => this.startTimer(() => work(...args), ms),
      setInterval: (work: Work, ms = 0, ...args: unknown[]) => this.startTimer(() => work(...args), ms, true),
      requestAnimationFrame: (work: Work) => this.startTimer(() => work(performance.now()), 16),
      clearTimeout: clearTimer,
      clearInterval: clearTimer,
      cancelAnimationFrame: clearTimer,
      nativePerformanceNow: () => performance.now(),
    });
  }

  /** A copy for the context, where Node's own arrays of bytes would fail every `instanceof`. */
  bytes = (source: Uint8Array): Uint8Array<ArrayBuffer> => new this.global.Uint8Array(source);

  /** Runs work that the phone has called for, such as a timer or an event. */
  call(work: () => void): void {
    try {
      if (!this.isStopped) work();
    } catch (error) {
      this.onError(error);
    }
  }

  startTimer(work: () => void, ms: number, repeats = false): number {
    const id = ++this.lastTimer;
    const fire = () => {
      if (!repeats) this.timers.delete(id);
      this.call(work);
    };
    if (!this.isStopped) this.timers.set(id, repeats ? setInterval(fire, ms) : setTimeout(fire, ms));
    return id;
  }

  clearTimer = (id: number): void => {
    clearTimeout(this.timers.get(id));
    this.timers.delete(id);
  };

  run(bundle: string): void {
    const { sources } = JSON.parse(readFileSync(`${bundle}.map`, 'utf8')) as { sources: string[] };
    let define: Work | undefined;
    let count = 0;
    // A bundle hands each module to `__d`, in the order of the source map. Its polyfills stand before them there.
    const defineWatched = (factory: Work, ...rest: unknown[]) => {
      const index = count++;
      const watched: Work = (...args) => {
        this.evaluated.push(files()[index]);
        factory(...args);
      };
      define!(watched, ...rest);
    };
    let modules: string[] | undefined;
    const files = () => (modules ??= sources.slice(-count));
    Object.defineProperty(this.global, '__d', {
      get: () => define && defineWatched,
      set: value => (define = value),
    });
    vm.runInContext(readFileSync(bundle, 'utf8'), this.context, { filename: bundle });
  }

  stop(): void {
    this.isStopped = true;
    for (const id of this.timers.keys()) this.clearTimer(id);
  }
}
