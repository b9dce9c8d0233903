import { configurePush, requestPushPermission, showPush } from './push';
import { setAppState } from './testing/appState';
import { tapPush } from './testing/notifications';
import { phone } from './testing/phone';

jest.mock('./appState', () => require('./testing/appState'));

test('a notice carries its tag to whoever handles taps now', async () => {
  const earlier = jest.fn();
  const onTap = jest.fn();
  configurePush({ onTap: earlier });
  configurePush({ onTap });
  expect(await requestPushPermission()).toBe(true);
  await showPush({ title: 'Sent', message: 'Tap to view', tag: '{"action":"tx"}' });
  expect(phone.pushes).toEqual([{ title: 'Sent', message: 'Tap to view', tag: '{"action":"tx"}' }]);
  tapPush('{"action":"tx"}');
  expect(onTap.mock.calls).toEqual([['{"action":"tx"}']]);
  expect(earlier).not.toHaveBeenCalled();
});

test('the question for the permission waits until the app is in front', async () => {
  phone.mayPush = false;
  await setAppState('background');
  const answer = requestPushPermission();
  await setAppState('background');
  expect(phone.mayPush).toBe(false);
  await setAppState('active');
  expect(await answer).toBe(true);
});
