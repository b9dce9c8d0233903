import { createStore, get, keys, promisifyRequest, set } from 'idb-keyval';
import type { TextStore } from './TextStore';

/** Opened at the first use. The browser's own transactions keep a text whole. */
let opened: ReturnType<typeof createStore> | undefined;
const texts = () => (opened ??= createStore('lumacor', 'texts'));

/** Where the store names the tab that may write. It is no text, so that no text's key can be the same. */
const WRITER = 0;
const thisTab = `${Date.now()} ${Math.random()}`;

/** Makes this tab the only one that can write. */
export const claimTexts = (): Promise<void> => set(WRITER, thisTab, texts());

/** The check and the change are one transaction, so nothing is written once another tab has made its claim. */
const write = (change: (store: IDBObjectStore) => void): Promise<void> =>
  texts()('readwrite', async store => {
    if ((await promisifyRequest(store.get(WRITER))) !== thisTab) throw new Error('Another tab has the app');
    change(store);
    await promisifyRequest(store.transaction);
  });

const isText = (key: unknown) => key !== WRITER;

export const fileStore: TextStore = {
  getItem: async key => (await get<string>(key, texts())) ?? null,
  setItem: (key, value) => write(store => store.put(value, key)),
  removeItem: key => write(store => store.delete(key)),
  clear: () =>
    write(store => {
      store.clear();
      store.put(thisTab, WRITER);
    }),
  getAllKeys: async () => (await keys<string>(texts())).filter(isText),
};
