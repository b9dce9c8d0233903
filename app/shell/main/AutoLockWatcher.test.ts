/*
 * Checks when the auto-lock watcher opens the lock screen, by moving the app state and the clock
 * by hand and counting the calls of navigate. The cases cover a lock suspension, the longer time
 * granted to system dialogs, and a long absence that is noticed only on return. Each test sets the
 * state to active before it creates a watcher, because the constructor reads the present state,
 * and stops the watcher at its end.
 */
import { DeviceEventEmitter } from 'react-native';
import { lockSuspension } from 'app/access/lockSuspension';
import * as backgroundTimer from 'platform/backgroundTimer';
import { pickImages } from 'platform/pickFiles';
import { setAppState } from 'platform/testing/appState';
import { imagePicker } from 'platform/testing/pickers';
import 'platform/webView';
import { AutoLockWatcher } from './AutoLockWatcher';

jest.mock('platform/appState', () => require('platform/testing/appState'));
// The watcher navigates only after setLocked has resolved, so the stub must return a promise that
// succeeds.
jest.mock('app/engine/Engine', () => ({
  Engine: { context: { KeyringController: { setLocked: async () => {} } } },
}));

// With a lock time of 0, going to the background tries to lock at once, but the active suspension
// turns that down. At its end the watcher reads the state again: active gives 0 locks, while
// background counts as leaving anew and gives 1.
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
    // The end of the suspension does not wait for the locking it starts, so this lets the pending
    // promises finish first.
    await new Promise(resolve => setTimeout(resolve, 0));
    expect(navigate).toHaveBeenCalledTimes(locks);
    watcher.stopListening();
  },
);

// In the picker the allowed time is the larger of the lock time and 120,000 ms. So 60,000 ms away
// is too short for a lock time of 30,000, exactly 120,000 locks, and 200,000 stays below a lock
// time of 300,000.
it.each([
  { lockTime: 0, away: 60_000, locks: 0 },
  { lockTime: 30_000, away: 60_000, locks: 0 },
  { lockTime: 30_000, away: 120_000, locks: 1 },
  { lockTime: 300_000, away: 200_000, locks: 0 },
])(
  'with a lock time of $lockTime ms, locks $locks times after $away ms in the photo picker',
  async ({ lockTime, away, locks }) => {
    const navigate = jest.fn();
    const now = jest.spyOn(Date, 'now').mockReturnValue(0);
    const leaveFor = async (time: number) => {
      await setAppState('background');
      now.mockReturnValue(Date.now() + time);
      await setAppState('active');
    };
    await setAppState('active');
    const watcher = new AutoLockWatcher({ navigate }, lockTime);
    jest.spyOn(imagePicker, 'launchImageLibraryAsync').mockImplementation(async () => {
      await leaveFor(away);
      return { canceled: true, assets: null };
    });
    await pickImages();
    expect(navigate).toHaveBeenCalledTimes(locks);

    // Afterwards the user's own time counts again.
    await leaveFor(lockTime);
    // Without a dialog, an absence of exactly the lock time is enough. A lock time of 0 locks on
    // leaving, and the return adds no second lock.
    expect(navigate).toHaveBeenCalledTimes(locks + 1);
    watcher.stopListening();
    now.mockRestore();
  },
);

it('gives a page that opens the camera or the files the same time, once', async () => {
  const navigate = jest.fn();
  await setAppState('active');
  const watcher = new AutoLockWatcher({ navigate }, 0);
  // The event makes the next absence count as a dialog. The one after it gets the plain lock time
  // of 0 and locks at once.
  DeviceEventEmitter.emit('pageOpensDialog');
  await setAppState('background');
  await setAppState('active');
  expect(navigate).not.toHaveBeenCalled();

  await setAppState('background');
  expect(navigate).toHaveBeenCalledTimes(1);
  watcher.stopListening();
});

it('locks after a long sleep of the phone, though its clock was set back meanwhile', async () => {
  const navigate = jest.fn();
  const uptime = jest.spyOn(backgroundTimer, 'steadyNow').mockReturnValue(0);
  await setAppState('active');
  const watcher = new AutoLockWatcher({ navigate }, 30_000);
  await setAppState('background');
  // An hour passes on the steady clock alone. The 30,000 ms timer has not fired, so the lock comes
  // from the comparison on return.
  uptime.mockReturnValue(3_600_000);
  await setAppState('active');
  expect(navigate).toHaveBeenCalledTimes(1);
  watcher.stopListening();
});
