import { HttpNode } from '../rpc/HttpNode';
import { Source } from '../testing/Source';
import { startService, type TestService } from '../testing/startService';
import { GasFeeController } from './GasFeeController';
import { until } from '../testing/until';

const option = (tip: string, wait: number) => ({
  suggestedMaxPriorityFeePerGas: tip,
  suggestedMaxFeePerGas: '30',
  minWaitTimeEstimate: wait,
  maxWaitTimeEstimate: wait * 2,
});
const market = {
  low: option('1', 30),
  medium: option('2', 20),
  high: option('3.5', 10),
  estimatedBaseFee: '10',
};
const legacy = { low: '5', medium: '6', high: '10.5' };

let service: TestService;
beforeEach(async () => {
  service = await startService({
    '/networks/1/suggestedGasFees': market,
    '/networks/56/gasPrices': legacy,
    '/': { id: 1, jsonrpc: '2.0', result: '0x12a05f200' },
  });
});
afterEach(() => service.stop());

function start(chainId: string, interval?: number) {
  const network = new Source({ provider: { type: 'rpc' as const, chainId } });
  const gas = new GasFeeController({
    getProvider: () => new HttpNode(service.url, network.state.provider.chainId),
    onNetworkStateChange: network.subscribe,
    getCurrentNetworkEIP1559Compatibility: async () => network.state.provider.chainId === '1',
    getCurrentNetworkLegacyGasAPICompatibility: () => network.state.provider.chainId === '56',
    getChainId: () => network.state.provider.chainId,
    clientId: 'mobile',
    legacyAPIEndpoint: `${service.url}/networks/<chain_id>/gasPrices`,
    EIP1559APIEndpoint: `${service.url}/networks/<chain_id>/suggestedGasFees`,
    interval,
  });
  return { gas, switchTo: (to: string) => network.set({ provider: { type: 'rpc', chainId: to } }) };
}

test('each chain has its kind of estimate', async () => {
  const { gas, switchTo } = start('1');
  await gas.fetchGasFeeEstimates();
  expect(gas.state).toEqual({ gasEstimateType: 'fee-market', gasFeeEstimates: market });
  expect(service.requests).toEqual(['/networks/1/suggestedGasFees?client=mobile']);
  switchTo('56');
  expect(gas.state.gasEstimateType).toBe('none');
  const answer = await gas.fetchGasFeeEstimates({ shouldUpdateState: false });
  expect(answer).toEqual({ gasEstimateType: 'legacy', gasFeeEstimates: legacy });
  expect(gas.state.gasEstimateType).toBe('none');
  switchTo('1234');
  expect((await gas.fetchGasFeeEstimates()).gasFeeEstimates).toEqual({ gasPrice: '5' });
});

test.each([
  500,
  '<html>',
  { low: '0', medium: '0', high: '0' },
  { ...legacy, low: '-1' },
  { ...legacy, low: 'NaN' },
  { low: '5' },
  null,
])('when the service answers %j, the node is asked', async answer => {
  service.answers['/networks/56/gasPrices'] = answer;
  const { gas } = start('56');
  await gas.fetchGasFeeEstimates();
  expect(gas.state).toEqual({ gasEstimateType: 'eth_gasPrice', gasFeeEstimates: { gasPrice: '5' } });

  service.answers['/'] = { id: 1, jsonrpc: '2.0', result: 'much' };
  await expect(gas.fetchGasFeeEstimates()).rejects.toThrow();
  expect(gas.state.gasFeeEstimates).toEqual({ gasPrice: '5' });
});

test('a price far above what the node asks for is not taken from the service', async () => {
  service.answers['/networks/56/gasPrices'] = { low: '50', medium: '60', high: '100' };
  const { gas } = start('56');
  await gas.fetchGasFeeEstimates();
  expect(gas.state.gasFeeEstimates).toEqual({ gasPrice: '5' });
  for (const answer of [500, { id: 1, jsonrpc: '2.0', result: '0x0' }]) {
    service.answers['/'] = answer;
    await gas.fetchGasFeeEstimates();
    expect(gas.state.gasFeeEstimates).toMatchObject({ medium: '60' });
  }
});

test('asks as long as anybody wants to know', async () => {
  const { gas } = start('56', 5);
  const first = await gas.getGasFeeEstimatesAndStartPolling();
  const second = await gas.getGasFeeEstimatesAndStartPolling('own');
  expect(second).toBe('own');
  gas.stopPolling(first);
  await until(() => service.requests.length > 3);
  expect(gas.state.gasEstimateType).toBe('legacy');
  gas.stopPolling(second);
  expect(gas.state.gasEstimateType).toBe('none');
  await new Promise(resolve => setTimeout(resolve, 20));
  const count = service.requests.length;
  await new Promise(resolve => setTimeout(resolve, 30));
  expect(service.requests).toHaveLength(count);
  expect(gas.state.gasEstimateType).toBe('none');
});

test('an answer that comes after the polling has ended changes nothing', async () => {
  const { gas } = start('56');
  const late = gas.fetchGasFeeEstimates();
  gas.stopPolling();
  await late;
  expect(gas.state.gasEstimateType).toBe('none');
});

test('a late answer for another chain changes nothing', async () => {
  const { gas, switchTo } = start('56');
  const open = service.hold();
  const asking = gas.fetchGasFeeEstimates();
  await until(() => service.requests.length);
  switchTo('1');
  open();
  await asking;
  expect(gas.state.gasEstimateType).toBe('none');
});

test.each([
  ['0.5', '30', { lowerTimeBound: null, upperTimeBound: 'unknown' }],
  ['1', '30', { lowerTimeBound: 30, upperTimeBound: 60 }],
  ['2', '30', { lowerTimeBound: 20, upperTimeBound: 40 }],
  ['2', '11', { lowerTimeBound: 30, upperTimeBound: 60 }], // the base fee leaves 1
  ['3.5', '30', { lowerTimeBound: 10, upperTimeBound: 20 }],
  ['9', '30', { lowerTimeBound: 0, upperTimeBound: 20 }],
])('a tip of %s with at most %s waits %j', async (tip, most, expected) => {
  const { gas } = start('1');
  expect(gas.getTimeEstimate(tip, most)).toEqual({});
  await gas.fetchGasFeeEstimates();
  expect(gas.getTimeEstimate(tip, most)).toEqual(expected);
});
