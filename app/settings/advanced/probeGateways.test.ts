import { probeGateways } from './probeGateways';

const HELLO = 'Hello from IPFS Gateway Checker';

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('gateways are asked side by side, and only a right answer in time counts', async () => {
  jest.useFakeTimers();
  const after = (delay: number, text: string) =>
    new Promise(resolve => setTimeout(() => resolve({ text: async () => text }), delay));
  const gateways: Record<string, (signal: AbortSignal) => Promise<unknown>> = {
    right: () => after(1100, `${HELLO}\n`),
    wrong: () => after(0, 'Welcome'),
    late: () => after(1500, HELLO),
    down: () => Promise.reject(new Error('Network request failed')),
    endless: async signal => ({
      text: () => new Promise((_, reject) => signal.addEventListener('abort', reject)),
    }),
    alsoRight: () => after(1100, HELLO),
  };
  const asked = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation((url, options) => gateways[String(url).split('/')[0]](options!.signal!) as never);

  const online = probeGateways(Object.keys(gateways).map(name => ({ value: `${name}/` })));
  expect(asked).toHaveBeenCalledTimes(6);
  await jest.advanceTimersByTimeAsync(3000);
  expect(await online).toEqual([{ value: 'right/' }, { value: 'alsoRight/' }]);
});
