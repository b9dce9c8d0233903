/*
 * Checks that `AppLogger` reports nothing until the stored choice is "agreed", and what its
 * reports look like after that. The crash reporter is mocked, while the choice is written through
 * `defaultPreferences`.
 */
import { METRICS_OPT_IN } from 'app/StorageKeys';
import * as crashReporter from 'platform/crashReporter';
import { defaultPreferences } from 'platform/storage';
import { AppLogger } from './AppLogger';

jest.mock('platform/crashReporter', () => ({
  addBreadcrumb: jest.fn(),
  captureException: jest.fn(),
  captureMessage: jest.fn(),
}));
const { addBreadcrumb, captureException, captureMessage } = jest.mocked(crashReporter);

beforeEach(() => jest.clearAllMocks());

test('says nothing before the user has agreed', async () => {
  // The unset choice has to come first, because "denied" stays stored once it is written.
  for (const choice of [undefined, 'denied']) {
    if (choice) await defaultPreferences.setItem(METRICS_OPT_IN, choice);
    await AppLogger.error(new Error('Secret'));
    await AppLogger.log('Secret');
    await AppLogger.message('Secret');
  }
  for (const report of [addBreadcrumb, captureException, captureMessage])
    expect(report).not.toHaveBeenCalled();
});

describe('once the user has agreed', () => {
  beforeEach(() => defaultPreferences.setItem(METRICS_OPT_IN, 'agreed'));

  const failure = new Error('Failed');
  // Columns are the error, the extra, the expected message and the expected details. Without an
  // error, `{ code: 1 }` as the extra supplies both the message, as JSON, and the details. The
  // number 5 yields no text of its own, so a fixed message stands in.
  test.each<[unknown, unknown, string, object | undefined]>([
    [failure, undefined, 'Failed', undefined],
    [failure, 'While sending', 'Failed', { message: 'While sending' }],
    [undefined, 'While sending', 'While sending', { message: 'While sending' }],
    [undefined, { code: 1 }, '{"code":1}', { code: 1 }],
    ['Only text', undefined, 'Only text', undefined],
    [{ code: 1 }, { step: 2 }, '{"code":1}', { step: 2 }],
    [5, undefined, 'error to capture is not an error instance', undefined],
  ])('%p with %p', async (error, extra, message, details) => {
    await AppLogger.error(error, extra);
    const [[reported, sent]] = captureException.mock.calls as [
      [Error & { originalError?: unknown }, unknown],
    ];
    expect([reported.message, sent]).toEqual([message, details]);
    if (error && error !== failure) expect(reported.originalError).toBe(error);
  });

  test('nothing at all is no error, and amounts can be traced', async () => {
    await AppLogger.error();
    expect(captureException).not.toHaveBeenCalled();
    // `JSON.stringify` throws on a bigint and turns an `Error` into `{}`, so both must become text
    // first: `5n` is logged as "5".
    await AppLogger.log('Sent', 5n, failure);
    expect(addBreadcrumb).toHaveBeenCalledWith('["Sent","5","Error: Failed"]');
  });
});
