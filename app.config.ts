import type { ExpoConfig } from 'expo/config';
import settingsOfBuild from './plugins/settingsOfBuild';

/** Counts up with every release; the back end decides by it whether an update is due. */
const buildNumber = 1;

const { isRelease, given: settings } = settingsOfBuild();
const linkHost = settings.LINK_HOST ?? (isRelease ? 'link.not-named.invalid' : 'link.lumacor.test');

const face = (fontFamily: string, weight: number) => ({
  fontFamily,
  fontDefinitions: [{ path: `./app/fonts/${fontFamily}.ttf`, weight }],
});

const config: ExpoConfig = {
  name: 'Lumacor',
  slug: 'lumacor',
  version: '1.0.0',
  orientation: 'portrait',
  platforms: ['android', 'web'],
  scheme: ['wc', 'ethereum', 'dapp', 'vexel'],
  icon: './assets/icon.png',
  android: {
    package: 'fi.tavrin.app',
    versionCode: buildNumber,
    // The wallet's own backup is its recovery phrase; nothing of it lies on other people's servers.
    allowBackup: false,
    adaptiveIcon: {
      foregroundImage: './assets/icon-front.png',
      backgroundImage: './assets/icon-back.png',
      monochromeImage: './assets/icon-mono.png',
    },
    permissions: [
      'CAMERA',
      'VIBRATE',
      'POST_NOTIFICATIONS',
      'REQUEST_INSTALL_PACKAGES',
      'USE_BIOMETRIC',
      'ACCESS_NETWORK_STATE',
    ],
    blockedPermissions: ['RECORD_AUDIO', 'READ_MEDIA_AUDIO', 'SYSTEM_ALERT_WINDOW'].map(
      name => `android.permission.${name}`,
    ),
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: linkHost }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  plugins: [
    ['expo-font', { android: { fonts: [face('AppSans-Regular', 400), face('AppSans-Bold', 600)] } }],
    // Expo applies the later of two plugins first, and this one adds to what `withLaunch` writes.
    ...(settings.BRANCH_KEY
      ? [['./plugins/withDeferredLinks', { key: settings.BRANCH_KEY }] as [string, object]]
      : []),
    ['./plugins/withLaunch', { name: 'TAVRIN', schemes: ['market', 'mailto'] }],
    './plugins/withPrivateData',
    './plugins/withReleaseKey',
    './plugins/withLicences',
    // Nodes at home speak plain http.
    ['expo-build-properties', { android: { usesCleartextTraffic: true } }],
    ['expo-camera', { recordAudioAndroid: false }],
    ['expo-image-picker', { microphonePermission: false }],
    ['expo-media-library', { granularPermissions: ['photo', 'video'] }],
    ['expo-notifications', { icon: './assets/notice.png', color: '#0489a8', defaultChannel: 'lumacor' }],
    [
      'expo-splash-screen',
      {
        image: './assets/splash.png',
        imageWidth: 160,
        backgroundColor: '#1f97b9',
      },
    ],
  ],
  extra: { buildNumber, settings },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon-small.png' },
};

export default config;
