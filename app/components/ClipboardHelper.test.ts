/*
 * Checks, on fake timers, that copying another secret restarts the minute.
 */
import { phone } from 'platform/testing/phone';
import { ClipboardHelper } from './ClipboardHelper';

test('the last secret leaves the clipboard a minute after it was copied', async () => {
  jest.useFakeTimers();
  await ClipboardHelper.setStringExpire('first');
  await jest.advanceTimersByTimeAsync(30_000);
  await ClipboardHelper.setStringExpire('second');
  // Now 89 seconds after the first copy, so a first timer left running would have emptied the
  // clipboard.
  await jest.advanceTimersByTimeAsync(59_000);
  expect(phone.clipboard).toBe('second');
  await jest.advanceTimersByTimeAsync(1_000);
  expect(phone.clipboard).toBe('');
  jest.useRealTimers();
});
