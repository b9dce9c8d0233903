import { clear, createStore, del, get, keys, set } from 'idb-keyval';
import type { TextStore } from './TextStore';

/** Opened at the first use. The browser's own transactions keep a text whole. */
let opened: ReturnType<typeof createStore> | undefined;
const texts = () => (opened ??= createStore('lumacor', 'texts'));

export const fileStore: TextStore = {
  getItem: async key => (await get<string>(key, texts())) ?? null,
  setItem: (key, value) => set(key, value, texts()),
  removeItem: key => del(key, texts()),
  clear: () => clear(texts()),
  getAllKeys: async () => (await keys<string>(texts())) as string[],
};
