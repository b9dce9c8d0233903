// Jest starts its workers with the Node options of this process.
process.execArgv.push('--require', require.resolve('./scripts/jestWorker'));
// A test reaches only the world that it starts, never the one that `npm start` may be running.
process.env.LUMACOR_WORLD_URL = 'http://localhost:9';

const moduleNameMapper = {
  '^(app|kit|platform|sandbox)/(.*)$': '<rootDir>/$1/$2',
  // The package offers its entry only to `import`, and Jest asks by `require`.
  '^cborg$': '<rootDir>/node_modules/cborg/cborg.js',
};

/** Builds come and go there while the tests run, and some hold a package.json of their own. */
const modulePathIgnorePatterns = ['<rootDir>/\\.build/'];

/** These come as modules that Jest reads only after translation. */
const translated = 'react-native|@react-native|expo|@expo|@react-navigation|react-redux|cborg';

/** Screens and everything that touches React Native. */
const app = {
  displayName: 'app',
  preset: 'jest-expo/android',
  resolver: 'react-native-worklets/jest/resolver',
  setupFilesAfterEnv: ['<rootDir>/platform/testing/setup.ts'],
  testMatch: ['<rootDir>/{app,platform}/**/*.test.{ts,tsx}'],
  transformIgnorePatterns: [
    `/node_modules/(?!(${translated}))`,
    '/node_modules/react-native-reanimated/plugin/',
    '/node_modules/@react-native/babel-preset/',
  ],
  moduleNameMapper,
  modulePathIgnorePatterns,
};

/** Plain TypeScript against a real node, without React Native. */
const node = {
  displayName: 'node',
  testEnvironment: 'node',
  testMatch: ['<rootDir>/{kit,sandbox,scripts}/**/*.test.ts'],
  transformIgnorePatterns: ['/node_modules/(?!cborg/)'],
  moduleNameMapper,
  modulePathIgnorePatterns,
};

module.exports = { projects: [app, node], testTimeout: 30_000 };
