import { Linking, Share } from 'react-native';
import 'react-native-gesture-handler/jestSetup';
import { setUpTests } from 'react-native-reanimated';
import { closeAlerts } from './alerts';
import { phone, resetPhone } from './phone';

/**
 * The native packages below the phone layer, in memory. So screens and stores are tested through the real
 * phone layer, and `phone` and `pressAlert` show and change what a test needs.
 */
jest.mock('@react-native-async-storage/async-storage', () => require('./asyncStorage'));
jest.mock('react-native-quick-crypto', () => {
  const crypto = require('node:crypto');
  return { __esModule: true, default: crypto.webcrypto, createHash: crypto.createHash };
});
jest.mock('expo-file-system', () => require('./fileSystem'));
jest.mock('react-native-keychain', () => require('./keychain'));
jest.mock('expo-notifications', () => require('./notifications'));
jest.mock('expo-clipboard', () => {
  const { phone } = require('./phone');
  return {
    getStringAsync: async () => phone.clipboard,
    setStringAsync: async (text: string) => {
      phone.clipboard = text;
      return true;
    },
  };
});
jest.mock('react-native-share', () => ({
  __esModule: true,
  default: { open: async (options: object) => void require('./phone').phone.shared.push(options) },
}));
jest.mock('@react-native-community/netinfo', () => require('./netInfo'));
jest.mock('expo/src/winter/fetch', () => require('./fetch'));

jest.mock('expo-camera', () => require('./views').camera);
jest.mock('expo-video', () => require('./views').video);
jest.mock('react-native-webview', () => require('./views').webView);
jest.mock('expo-image-picker', () => require('./pickers').imagePicker);
jest.mock('expo-media-library', () => require('./pickers').mediaLibrary);
jest.mock('@react-native-community/datetimepicker', () => require('./pickers').datePicker);
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'));
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

setUpTests();

beforeEach(() => {
  jest.spyOn(Linking, 'openURL').mockImplementation(async url => void phone.opened.push(url));
  jest.spyOn(Share, 'share').mockImplementation(async content => {
    phone.shared.push(content);
    return { action: 'sharedAction' };
  });
});

afterEach(() => {
  closeAlerts();
  resetPhone();
});
