import { keyValueStore } from 'platform/storage';
import { DappUrlHelper } from './DappUrlHelper';

test('a dapp opens with its letter case and its query', () => {
  const navigate = jest.fn();
  DappUrlHelper.gotoSimpleUrl('HTTP://a.example/Pool?back=https://b.example', { navigate });
  expect(navigate.mock.lastCall[1].params.newTabUrl).toBe('a.example/Pool?back=https://b.example');
});

test("a chain's history keeps the last five dapps, also when they are added at once", async () => {
  await Promise.all([1, 2, 3, 4, 5, 5].map(id => DappUrlHelper.addDappHistory({ id }, '56')));
  const kept = JSON.parse((await keyValueStore.getItem('dappViewHistory56'))!);
  expect(kept).toEqual([2, 3, 4, 5, 5].map(id => ({ id })));
});

test.each([
  ['see https://app.example.org/x', true],
  ['://10.0.0.1', true],
  ['ftp://me@a.io', true],
  ['app.example.org', false],
  ['https://EXAMPLE.ORG', false],
])('%s holds an address: %s', (text, holds) => expect(DappUrlHelper.isUrl(text)).toBe(holds));
