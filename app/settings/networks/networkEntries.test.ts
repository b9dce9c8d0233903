import { strings } from 'app/i18n/strings';
import { dropTrailingSlash } from './dropTrailingSlash';
import { completeExplorerUrl, findChainIdFault, findRpcUrlFault, openNetwork } from './networkEntries';

const text = (name?: string) => name && strings(`app_settings.${name}`, { maxSafeChainId: 4503599627370476 });
const saved = [{ rpcUrl: 'https://one.example/' }, { rpcUrl: 'https://two.example/key' }];

test.each([
  ['https://user:secret@node.example:8545/v1?key=%2F', undefined],
  ['HTTP://LOCALHOST:8545', undefined],
  ['http://192.168.1.20', undefined],
  ['http://node.example', 'invalid_rpc_prefix'],
  ['http://192.168.1.20.example.org', 'invalid_rpc_prefix'],
  ['http://localhost@node.example', 'invalid_rpc_prefix'],
  ['node.example/rpc', 'invalid_rpc_prefix'],
  ['', 'invalid_rpc_url'],
  ['https://node.example/a b', 'invalid_rpc_url'],
  ['https://node.example/%2', 'invalid_rpc_url'],
  ['https://one.example', 'network_exists'],
  ['https://TWO.example/key//', 'network_exists'],
  ['https://two.example/KEY', undefined],
])('the address %j', (address, fault) => expect(findRpcUrlFault(address, saved)).toBe(text(fault)));

test('a network that is edited collides with the others only', () => {
  expect(findRpcUrlFault('https://one.example', saved, 'https://one.example/')).toBeUndefined();
  expect(findRpcUrlFault('https://two.example/key', saved, 'https://one.example/')).toBe(
    text('network_exists'),
  );
});

test.each([
  ['56', undefined],
  ['0xAb', undefined],
  ['4503599627370476', undefined],
  ['4503599627370477', 'invalid_number_range'],
  ['', 'chain_id_required'],
  ['0', 'invalid_number_leading_zeros'],
  ['0x01', 'invalid_hex_number_leading_zeros'],
  ['0x', 'invalid_hex_number'],
  ['0X38', 'invalid_number'],
  ['1e3', 'invalid_number'],
])('the chain id %j', (chainId, fault) => expect(findChainIdFault(chainId)).toBe(text(fault)));

test.each([
  ['', ''],
  [' scan.example.org/ ', 'https://scan.example.org/'],
  ['http://localhost:4000', 'http://localhost:4000'],
  ['my explorer', undefined],
  ['ftp://scan.example.org', undefined],
])('the explorer %j becomes %j', (typed, url) => expect(completeExplorerUrl(typed)).toBe(url));

test('an address that is not kept opens as one to add', () => {
  expect(openNetwork('https://gone.example', saved)).toMatchObject({
    mode: 'add',
    entries: { rpcUrl: 'https://gone.example', chainId: '' },
  });
});

test('only one last slash is dropped', () => {
  expect(['a//', 'a', undefined].map(dropTrailingSlash)).toEqual(['a/', 'a', undefined]);
});
