import { phone } from './phone';

/** The operations of the phone's key-value storage that the phone layer uses. */
export default {
  getItem: async (key: string) => phone.values.get(key) ?? null,
  setItem: async (key: string, value: string) => void phone.values.set(key, value),
  removeItem: async (key: string) => void phone.values.delete(key),
  multiRemove: async (keys: string[]) => keys.forEach(key => phone.values.delete(key)),
  getAllKeys: async () => [...phone.values.keys()],
};
