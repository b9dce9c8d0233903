/*
 * Checks which settings a build passes on to the app. The first test records the names that app
 * modules ask for and feeds them back with the LUMACOR_ prefix; the second gives a release a fixed
 * mix.
 */
import settingsOfBuild from '../plugins/settingsOfBuild';

const mockAsked = new Set<string>();
// Jest lifts this call above the imports and lets the factory use an outer variable because its
// name begins with "mock".
jest.mock('platform/environment', () => ({ environment: (name: string) => void mockAsked.add(name) }));

test('a build keeps every setting that the app asks for', () => {
  require('app/buildSettings');
  require('app/service/ChainConfig');
  const asked = [...mockAsked].sort();
  // Guards against an empty record, with which the comparison below would pass without proving
  // anything.
  expect(asked).toEqual(expect.arrayContaining(['BACKEND_URL', 'MAIN_LMR_ADDRESS', 'WORLD_URL']));

  const { given } = settingsOfBuild(Object.fromEntries(asked.map(name => [`LUMACOR_${name}`, 'value'])));
  expect(Object.keys(given)).toEqual(asked);
});

test('a release keeps nothing else, and names what it lacks', () => {
  const { given, lacking } = settingsOfBuild({
    LUMACOR_RELEASE: 'true',
    LUMACOR_BACKEND_URL: 'https://api.example.org',
    LUMACOR_PRICES_URL: '',
    LUMACOR_WORLD_URL: 'http://localhost:4400',
    LUMACOR_KEYSTORE_PASSWORD: 'secret',
    GAS_URL: 'https://gas.example.org',
  });
  // An empty PRICES_URL is kept as given and still counts as lacking.
  expect(given).toEqual({ BACKEND_URL: 'https://api.example.org', PRICES_URL: '' });
  expect(lacking).toEqual(expect.arrayContaining(['GAS_URL', 'PRICES_URL', 'SWAPS_CONTRACT_56']));
  expect(lacking).not.toContain('BACKEND_URL');
  expect(lacking).not.toContain('BRANCH_KEY');
});
