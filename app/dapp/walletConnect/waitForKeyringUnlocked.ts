import { Engine } from 'app/engine/Engine';
import { later } from 'kit/controllers/later';

const TIMEOUT = 62_000;

/** True as soon as the wallet is open; false when it has stayed locked for a minute. */
export function waitForKeyringUnlocked(): Promise<boolean> {
  const { KeyringController } = Engine.context;
  if (KeyringController.isUnlocked()) return Promise.resolve(true);
  return new Promise(resolve => {
    const end = (isUnlocked: boolean) => {
      stopListening();
      stopTimer();
      resolve(isUnlocked);
    };
    const stopListening = KeyringController.onUnlock(() => end(true));
    const stopTimer = later(() => end(false), TIMEOUT);
  });
}
