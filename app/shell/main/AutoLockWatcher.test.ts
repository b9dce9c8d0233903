import { lockSuspension } from 'app/access/lockSuspension';
import { setAppState } from 'platform/testing/appState';
import { AutoLockWatcher } from './AutoLockWatcher';

jest.mock('platform/appState', () => require('platform/testing/appState'));
jest.mock('app/engine/Engine', () => ({
  Engine: { context: { KeyringController: { setLocked: async () => {} } } },
}));

it.each([
  ['is back', 'active', 0],
  ['is still away', 'background', 1],
] as const)(
  'does not lock during a suspension, and counts anew for a user who %s at its end',
  async (_, stateAtEnd, locks) => {
    const navigate = jest.fn();
    await setAppState('active');
    const watcher = new AutoLockWatcher({ navigate }, 0);
    await lockSuspension.during(async () => {
      await setAppState('background');
      expect(navigate).not.toHaveBeenCalled();
      await setAppState(stateAtEnd);
    });
    await new Promise(resolve => setTimeout(resolve, 0));
    expect(navigate).toHaveBeenCalledTimes(locks);
    watcher.stopListening();
  },
);
