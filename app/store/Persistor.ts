import type { Store } from 'redux';
import { AppLogger } from 'app/engine/AppLogger';
import { later } from 'kit/controllers/later';
import { Signal } from 'kit/controllers/Signal';
import { soleTab } from 'platform/soleTab';
import { restore } from './restoreAction';
import type { RootState } from './RootState';
import { rootStorage } from './rootStorage';
import { fromSavedText, toSavedText, type Pieces } from './savedText';

type PersistorStatus = 'restoring' | 'ready' | 'failed';

const KEY = 'root';
const READ_TIMEOUT = 40_000;
const SAVE_DELAY = 500;
/** After a failed write, the next one comes by itself. The state may not change again before the app ends. */
const RETRY_DELAY = 3000;

/**
 * Brings the saved state back at start and saves the store's changes from then on. Until the state has been
 * restored, or there was truly none, nothing is written: the saved text holds the vault.
 */
export class Persistor {
  #status = new Signal<PersistorStatus>('restoring');
  #restored?: Promise<void>;
  /** What lies on the disk; nothing while that is unsure. */
  #saved?: Pieces;
  #saving: Promise<void> = Promise.resolve();
  #cancelSave?: () => void;
  /** Why the status is `failed`. */
  error?: unknown;

  /**
   * `loadNext` loads in parallel with the disk read. The function that it resolves with runs after the state is
   * restored and before listeners are notified.
   */
  constructor(
    private readonly store: Store<RootState>,
    private readonly loadNext: () => Promise<
      (store: Store<RootState>, save: () => Promise<void>) => void
    > = async () => () => {},
  ) {}

  getStatus = () => this.#status.get();

  /** Calls the listener when the status changes. The first one who listens starts the restoring. */
  subscribe = (listener: () => void): (() => void) => {
    const unsubscribe = this.#status.subscribe(listener);
    this.start().catch(() => {});
    return unsubscribe;
  };

  /** Resolves when the saved state is in the store, rejects when it could not be read. */
  start = (): Promise<void> => (this.#restored ??= this.#restore());

  /** Another try after a failure. */
  retry = (): Promise<void> => {
    if (this.#status.get() === 'failed') {
      this.#restored = undefined;
      this.#status.set('restoring');
    }
    return this.start();
  };

  /** Resolves when all that the store holds now is on disk, and rejects when it could not be written. */
  flush = async (): Promise<void> => {
    await this.start();
    await this.#save();
  };

  /**
   * Applies a change atomically: nothing else is written while it runs. If it fails or cannot be saved, `undo` runs
   * before the next write. Neither `change` nor `undo` may await `flush`, which would deadlock.
   */
  saveWhole = async (change: () => Promise<void>, undo: () => Promise<void>): Promise<void> => {
    await this.start();
    await this.#inTurn(async () => {
      try {
        await change();
        await this.#write();
      } catch (error) {
        await undo();
        throw error;
      }
    });
  };

  async #restore() {
    try {
      const reading = soleTab.isOurs.then(() => withTimeout(rootStorage.getItem(KEY), READ_TIMEOUT));
      const [text, next] = await Promise.all([reading, this.loadNext()]);
      if (text) this.store.dispatch(restore(await fromSavedText(text)));
      next(this.store, this.flush);
    } catch (error) {
      void AppLogger.error(error, { message: 'Error restoring data' });
      this.error = error;
      this.#status.set('failed');
      throw error;
    }
    this.error = undefined;
    this.store.subscribe(this.#saveSoon);
    this.#saveSoon();
    this.#status.set('ready');
  }

  #saveSoon = () => {
    this.#cancelSave ??= later(() => this.#save().catch(() => {}), SAVE_DELAY);
  };

  /** Writes never overlap, and each takes the newest state. */
  #save(): Promise<void> {
    this.#cancelSave?.();
    this.#cancelSave = undefined;
    return this.#inTurn(() => this.#write());
  }

  #inTurn(work: () => Promise<void>): Promise<void> {
    this.#saving = this.#saving.catch(() => {}).then(work);
    return this.#saving;
  }

  async #write() {
    try {
      const text = toSavedText(this.store.getState(), reportPart);
      if (this.#saved?.length === text.length && this.#saved.every((piece, at) => piece === text[at])) return;
      this.#saved = undefined;
      await rootStorage.setItem(KEY, text.join(''));
      this.#saved = text;
    } catch (error) {
      void AppLogger.error(error, { message: 'Error persisting data' });
      later(this.#saveSoon, RETRY_DELAY);
      throw error;
    }
  }
}

const reportPart = (error: unknown, name: string) =>
  void AppLogger.error(error, { message: `Error persisting ${name}` });

function withTimeout<Value>(promise: Promise<Value>, ms: number): Promise<Value> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('Reading the saved state took too long')), ms);
    promise.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
