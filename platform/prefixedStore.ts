import AsyncStorage from '@react-native-async-storage/async-storage';
import type { TextStore } from './TextStore';

/** Android writes longer texts but cannot read them back. */
const longestBytes = 1_900_000;

const tooLong = (text: string) =>
  text.length > longestBytes ||
  (text.length * 3 > longestBytes && new TextEncoder().encode(text).length > longestBytes);

/** A part of the phone's key-value storage that knows only the keys with its prefix. */
export function prefixedStore(prefix: string): TextStore {
  const ownKeys = async () => (await AsyncStorage.getAllKeys()).filter(key => key.startsWith(prefix));
  return {
    getItem: key => AsyncStorage.getItem(prefix + key),
    async setItem(key, value) {
      if (tooLong(value)) throw new Error(`The text for "${key}" is too long for this store: use fileStore`);
      await AsyncStorage.setItem(prefix + key, value);
    },
    removeItem: key => AsyncStorage.removeItem(prefix + key),
    async clear() {
      await AsyncStorage.multiRemove(await ownKeys());
    },
    getAllKeys: async () => (await ownKeys()).map(key => key.slice(prefix.length)),
  };
}
