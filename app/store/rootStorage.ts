import { AppLogger } from 'app/engine/AppLogger';
import { fileStore, keyValueStore } from 'platform/storage';

/** Where the saved state lies. */
export const rootStorage = {
  /**
   * Falls back to the key-value store, where old versions of the app saved the state. A read error must not be treated
   * as "no state": the app would then overwrite the vault.
   */
  async getItem(key: string): Promise<string | null> {
    try {
      return (await fileStore.getItem(key)) || (await keyValueStore.getItem(key)) || null;
    } catch (error) {
      void AppLogger.error(error, { message: 'Failed to run migration' });
      throw new Error('Failed async storage storage fetch.', { cause: error });
    }
  },

  async setItem(key: string, value: string): Promise<void> {
    try {
      await fileStore.setItem(key, value);
    } catch (error) {
      void AppLogger.error(error, { message: 'Failed to set item' });
      throw error;
    }
  },
};
