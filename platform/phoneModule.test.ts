const listeners: ((event: { id: number }) => void)[] = [];
const mockPhone = {
  addListener: (_event: string, listener: (event: { id: number }) => void) => listeners.push(listener),
  startTimer: jest.fn(),
  stopTimer: jest.fn(),
  downloadPackage: jest.fn(async () => '/cache/app.apk'),
  isThisApp: jest.fn(async () => true),
  openInstaller: jest.fn(async () => {}),
  deletePackages: jest.fn(async () => {}),
};
jest.mock('./phoneModule', () => ({
  get phoneModule() {
    return mockPhone;
  },
}));

import { backgroundTimeout, startBackgroundTimer } from './backgroundTimer';
import { installUpdate } from './installer';
import { setAppState } from './testing/appState';

jest.mock('./appState', () => require('./testing/appState'));

const lastId = () => mockPhone.startTimer.mock.lastCall![0] as number;
const fire = (id: number) => listeners.forEach(listener => listener({ id }));

test('a timer fires once, unless it was stopped', () => {
  const work = jest.fn();
  backgroundTimeout(work, 100);
  const id = lastId();
  fire(id);
  fire(id);
  expect(work).toHaveBeenCalledTimes(1);

  const stop = backgroundTimeout(work, 100);
  stop();
  fire(lastId());
  expect(work).toHaveBeenCalledTimes(1);
  expect(mockPhone.stopTimer).toHaveBeenCalledWith(lastId());
});

test('a repeating timer goes on until it is stopped, also by its own work', () => {
  let runs = 0;
  const stop = startBackgroundTimer(() => {
    runs += 1;
    if (runs === 2) stop();
  }, 100);
  for (let tick = 0; tick < 4; tick += 1) fire(lastId());
  expect(runs).toBe(2);
});

const update = { url: 'https://host/app.apk', fileName: 'app.apk', description: 'update' };

test('installs a package of this app, and downloads it once for two taps', async () => {
  await Promise.all([installUpdate(update), installUpdate(update)]);
  expect(mockPhone.downloadPackage).toHaveBeenCalledTimes(1);
  expect(mockPhone.openInstaller).toHaveBeenCalledWith('/cache/app.apk');
  expect(mockPhone.deletePackages).not.toHaveBeenCalled();
});

test('an update that is ready while the user is away opens the installer on their return', async () => {
  jest.clearAllMocks();
  await setAppState('background');
  const installed = installUpdate(update);
  await setAppState('background');
  expect(mockPhone.isThisApp).toHaveBeenCalled();
  expect(mockPhone.openInstaller).not.toHaveBeenCalled();
  await setAppState('active');
  await installed;
  expect(mockPhone.openInstaller).toHaveBeenCalledTimes(1);
});

test.each([
  ['another name or signer', async () => false],
  ['no readable signer', () => Promise.reject(new Error('damaged'))],
])('deletes a package with %s and never opens it', async (_name, answer) => {
  mockPhone.openInstaller.mockClear();
  mockPhone.isThisApp.mockImplementationOnce(answer);
  await expect(installUpdate(update)).rejects.toThrow('makers');
  expect(mockPhone.deletePackages).toHaveBeenCalled();
  expect(mockPhone.openInstaller).not.toHaveBeenCalled();
});
