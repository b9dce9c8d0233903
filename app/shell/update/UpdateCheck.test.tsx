import { act, fireEvent, renderAsync, screen } from '@testing-library/react-native';
import { PermissionsAndroid, Platform } from 'react-native';
import { setLocale } from 'app/i18n/strings';
import { ServiceApi } from 'app/service/ServiceApi';
import { phoneModule } from 'platform/phoneModule';
import { shownAlerts } from 'platform/testing/alerts';
import { UpdateCheck } from './UpdateCheck';

jest.mock('platform/phoneModule', () => ({
  phoneModule: {
    downloadPackage: jest.fn(async () => '/cache/new.apk'),
    isThisApp: jest.fn(async () => true),
    openInstaller: jest.fn(),
    deletePackages: jest.fn(),
  },
}));

const native = jest.mocked(phoneModule!);
const due = { isUpdate: true, title: 'Version 2', updateUrl: 'https://example.org/new.apk' };
const isShown = () => !!screen.queryByText('Version 2');
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function start(reply: object, apiLevel = 34) {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(apiLevel);
  jest.spyOn(ServiceApi, 'getShouldUpdateVersion').mockResolvedValue(reply as never);
  await renderAsync(<UpdateCheck mayShow />);
  await pass(1000);
}

async function pressUpdate() {
  fireEvent.press(screen.getByText('Update Now'));
  await pass(1000);
}

beforeAll(() => setLocale('en'));
beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers({ now: new Date(2030, 2, 5, 7, 30) });
});
afterEach(() => jest.useRealTimers());

test.each([
  [{ code: 1, data: due }, true],
  [{ code: '1', data: due }, true],
  [{ code: 0, data: due }, false],
  [{ code: 1, data: { ...due, isUpdate: false } }, false],
  [{ code: 1 }, false],
  [new Error('No network'), false],
])('the reply %j offers an update: %s', async (reply, expected) => {
  await start(reply);
  expect(isShown()).toBe(expected);
});

test('a present phone downloads at the first tap, without any question', async () => {
  const check = jest.spyOn(PermissionsAndroid, 'check');
  await start({ code: 1, data: due });
  await pressUpdate();
  expect(check).not.toHaveBeenCalled();
  expect(native.downloadPackage.mock.calls[0].slice(0, 2)).toEqual([
    due.updateUrl,
    'tavrin-2030-03-05-07.apk',
  ]);
  expect(native.openInstaller).toHaveBeenCalledWith('/cache/new.apk');
  expect(isShown()).toBe(false);
});

test('an old phone asks for the storage first, and the dialog stays for the next tap', async () => {
  const check = jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(false);
  jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('denied');
  await start({ code: 1, data: due }, 28);
  await pressUpdate();
  expect(shownAlerts()[0].message).toMatch(/^The storage permission/);
  expect(native.downloadPackage).not.toHaveBeenCalled();
  check.mockResolvedValue(true);
  await pressUpdate();
  expect(native.openInstaller).toHaveBeenCalled();
});

test('a package of another signer is deleted, and a forced update stays', async () => {
  native.isThisApp.mockResolvedValueOnce(false);
  await start({ code: 1, data: { ...due, forceUpdate: true } });
  expect(screen.queryByText('Skip')).toBeNull();
  await pressUpdate();
  expect(native.deletePackages).toHaveBeenCalled();
  expect(native.openInstaller).not.toHaveBeenCalled();
  expect(shownAlerts()[0].message).toMatch(/^Error Message:The package/);
  expect(isShown()).toBe(true);
});
