import { configurePush, requestPushPermission, showPush } from './push';
import { tapPush } from './testing/notifications';
import { phone } from './testing/phone';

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
