import { Engine } from 'app/engine/Engine';

/** The screens behind the lock are drawn first. */
const DRAWING_TIME = 1000;

/**
 * The first signature after an unlock needs a key, which takes a phone up to a second. This derives it while the user
 * reads. Returns a function that stops it.
 */
export function deriveKeyEarly(): () => void {
  const { KeyringController, PreferencesController } = Engine.context;
  let timer: ReturnType<typeof setTimeout> | undefined;
  // A locked wallet has no key to derive, and a hardware account never has one.
  const derive = () =>
    void KeyringController.prepareToSign(PreferencesController.state.selectedAddress).catch(() => {});
  const stopListening = KeyringController.onUnlock(() => {
    clearTimeout(timer);
    timer = setTimeout(derive, DRAWING_TIME);
  });
  derive();
  return () => {
    clearTimeout(timer);
    stopListening();
  };
}
