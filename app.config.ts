import type { ExpoConfig } from 'expo/config';

const linkHost = process.env.LUMACOR_LINK_HOST ?? 'link.lumacor.test';

const config: ExpoConfig = {
  name: 'Lumacor',
  slug: 'lumacor',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  platforms: ['android', 'web'],
  scheme: ['wc', 'ethereum', 'dapp', 'vexel'],
  android: {
    package: 'fi.tavrin.app',
    versionCode: 1,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: linkHost }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  extra: {
    settings: Object.fromEntries(
      Object.entries(process.env)
        .filter(([name]) => name.startsWith('LUMACOR_'))
        .map(([name, value]) => [name.slice('LUMACOR_'.length), value]),
    ),
  },
  web: { bundler: 'metro', output: 'single' },
};

export default config;
