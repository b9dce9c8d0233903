import { Engine } from 'app/engine/Engine';
import { appState, onAppState } from 'platform/appState';

/** Balances, prices and fees are not polled while the wallet is locked or the app is out of sight. Gives the way to end that. */
export function restWhenUnwatched(): () => void {
  const { KeyringController } = Engine.context;
  let isInSight = appState() === 'active';
  const follow = () => Engine.pollGate.setOpen(isInSight && KeyringController.isUnlocked());
  follow();
  const stops = [
    KeyringController.onLock(follow),
    KeyringController.onUnlock(follow),
    onAppState(state => {
      isInSight = state === 'active';
      follow();
    }),
  ];
  return () => stops.forEach(stop => stop());
}
