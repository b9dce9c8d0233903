import { PermissionsAndroid, Platform } from 'react-native';
import { showToast } from 'app/components/UI/sheets/Toast';
import { setLocale } from 'app/i18n/strings';
import { phone } from 'platform/testing/phone';
import { savePoster } from './savePoster';

jest.mock('app/components/UI/sheets/Toast');

const WRITE = 'WRITE_EXTERNAL_STORAGE';

beforeAll(() => setLocale('en'));
afterEach(() => jest.restoreAllMocks());

// From Android 10 on, the system refuses the permission to write without asking anybody.
test.each([
  [34, WRITE, 200, 'Image saved successfully'],
  [28, 'nothing', 200, 'Image saved successfully'],
  [28, WRITE, 200, 'Storage permission denied'],
  [34, 'READ_MEDIA_IMAGES', 200, 'Error saving image:Error: No permission to save image.'],
  [34, 'nothing', 404, 'Failed to download and save image:Something went wrong.'],
])('API level %i, %s refused, reply %i: %s', async (level, refused, status, text) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(level);
  jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(false);
  jest
    .spyOn(PermissionsAndroid, 'request')
    .mockImplementation(async name => (name.endsWith(refused) ? 'never_ask_again' : 'granted'));
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('poster', { status }));

  await savePoster('https://store.test/invitebg-en.jpg');

  expect(jest.mocked(showToast).mock.lastCall?.[0]).toBe(text);
  expect(phone.saved).toEqual(text.endsWith('successfully') ? ['file:///cache/invitebg-en.jpg'] : []);
});
