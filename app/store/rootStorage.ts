import { AppLogger } from 'app/engine/AppLogger';
import { fileStore, keyValueStore } from 'platform/storage';

/** Where the saved state lies. */
export const rootStorage = {
  /**
   * Texts of old versions of the app lie in the key-value store. A file store that fails is not an empty one:
   * to go on without its text would mean to write over a vault.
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
