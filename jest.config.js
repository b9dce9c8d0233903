const moduleNameMapper = {
  '^(app|kit|platform|sandbox)/(.*)$': '<rootDir>/$1/$2',
};

/** Screens and everything that touches React Native. */
const app = {
  displayName: 'app',
  preset: 'jest-expo/android',
  resolver: 'react-native-worklets/jest/resolver',
  setupFilesAfterEnv: ['<rootDir>/platform/testing/setup.ts'],
  testMatch: ['<rootDir>/{app,platform}/**/*.test.{ts,tsx}'],
  moduleNameMapper,
};

/** Plain TypeScript against a real node, without React Native. */
const node = {
  displayName: 'node',
  testEnvironment: 'node',
  testMatch: ['<rootDir>/{kit,sandbox}/**/*.test.ts'],
  moduleNameMapper,
};

module.exports = { projects: [app, node], testTimeout: 30_000 };
