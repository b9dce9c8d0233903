import {
  blockTagParamIndex,
  findBlockExplorerForRpc,
  getAllNetworks,
  getBlockExplorerName,
  getDecimalChainId,
  getDefaultNetworkByChainId,
  getNetworkName,
  getNetworkTypeById,
  isKnownNetwork,
  isMainNet,
  isMainnetByChainId,
  isprivateConnection,
  isSafeChainId,
  isTestNet,
} from './networks';

test('networks by their id', () => {
  expect(getNetworkTypeById('42')).toBe('kovan');
  expect(() => getNetworkTypeById('')).toThrow(/^Missing network id$/);
  expect(() => getNetworkTypeById(56)).toThrow(/^Unknown network with id 56$/);
  expect(getDefaultNetworkByChainId('5')?.networkType).toBe('goerli');
  expect(getDefaultNetworkByChainId('0x5')).toBeUndefined();
  expect(getDefaultNetworkByChainId('56')).toBeUndefined();
  expect(() => getDefaultNetworkByChainId('')).toThrow(/^Missing chain id$/);
  expect([1, '3', 42, 4, 5, 56, 97, undefined].map(isKnownNetwork)).toEqual([
    ...[true, true, true, true, true],
    ...[false, false, false],
  ]);
  expect(getAllNetworks()).toEqual(['mainnet', 'ropsten', 'kovan', 'rinkeby', 'goerli']);
  expect([getNetworkName('4'), getNetworkName('4x'), getNetworkName(undefined)]).toEqual([
    'rinkeby',
    undefined,
    undefined,
  ]);
  expect([isTestNet(3), isTestNet(1), isTestNet(56)]).toEqual([true, false, false]);
});

test('what counts as the main network', () => {
  expect(['0x1', '1', 1, '0x38', '56', undefined].map(isMainnetByChainId)).toEqual([
    ...[true, true, true],
    ...[false, false, false],
  ]);
  expect([getDecimalChainId('0x38'), getDecimalChainId(56)]).toEqual(['56', 56]);
  expect([isMainNet({ provider: { type: 'mainnet' } }), isMainNet('1'), isMainNet('56')]).toEqual([
    true,
    true,
    false,
  ]);
});

test('only home networks may be reached without encryption', () => {
  const home = ['localhost', '127.0.0.1', '10.1.2.3', '172.16.0.1', '172.31.255.255', '192.168.1.1'];
  const other = ['172.15.0.1', '172.32.0.1', '192.169.0.1', 'LOCALHOST', 'example.org', '1.10.0.1'];
  other.push('10.example.org', '192.168.1.1.example.org', '127.0.0', '10.0.0.256');
  expect(home.filter(isprivateConnection)).toEqual(home);
  expect(other.filter(isprivateConnection)).toEqual([]);
});

test('explorers, chain ids and block tags', () => {
  const custom = [
    { rpcUrl: 'https://node.test', rpcPrefs: { blockExplorerUrl: 'https://scan.example.org' } },
  ];
  expect(findBlockExplorerForRpc('https://node.test', custom)).toBe('https://scan.example.org');
  expect(findBlockExplorerForRpc('https://node.test/', custom)).toBeUndefined();
  expect(
    ['https://scan.example.org/tx', 'http://localhost:80', '', 'scan'].map(getBlockExplorerName),
  ).toEqual(['Scan', 'Localhost', undefined, undefined]);
  expect([4503599627370476, 4503599627370477, 0, -1, 1.5].map(isSafeChainId)).toEqual([
    true,
    ...[false, false, false, false],
  ]);
  const methods = ['eth_getBlockByNumber', 'eth_call', 'eth_getStorageAt', 'eth_sendTransaction'];
  expect(methods.map(method => blockTagParamIndex({ method }))).toEqual([0, 1, 2, undefined]);
});
