/*
 * Runs the injected provider script in a bare VM context and checks its traffic from both ends.
 * `phonePage` records what the script posts to the app in `sent` and the events it dispatches in
 * `events`, while `tell` plays the app by calling the page's message listener. Answers are matched
 * by id, so the tests take the ids out of `sent`. Its entry 0 is the provider's own state request,
 * and the tests' requests start at 1.
 */
import { runInNewContext } from 'node:vm';
import { InpageProvider } from './InpageProvider';

/** A page as the phone has it, which no journey shows: a channel to the app, and answers posted to the page itself. */
function phonePage() {
  const sent: any[] = [];
  const events: string[] = [];
  // Holds one listener for each type; a second one of the same type would replace the first.
  const listeners: Record<string, (event: object) => void> = {};
  class Event {
    constructor(readonly type: string) {}
  }
  const window: any = {
    ReactNativeWebView: { postMessage: (text: string) => sent.push(JSON.parse(text)) },
    addEventListener: (type: string, listener: () => void) => (listeners[type] = listener),
    dispatchEvent: ({ type }: Event) => events.push(type),
  };
  // A window that is its own `top` is the outermost page and not a frame.
  window.top = window;
  const globals = {
    window,
    document: {},
    location: { origin: 'https://dapp.example' },
    Event,
    CustomEvent: Event,
  };
  // Each run gets fresh globals but the same `window`, so a second run can find what the first
  // left there. `setTimeout` does nothing, so no timeout of the script ever fires.
  const inject = () => runInNewContext(InpageProvider, { ...globals, setTimeout: () => {} });
  // `source` defaults to the page's own window. Any other object stands for a message from a
  // different frame.
  const tell = (data: object, source = window) =>
    listeners.message({ source, data: { name: 'vexel-provider', data } });
  inject();
  return { window, ethereum: window.ethereum, sent, events, inject, tell };
}

test('it announces itself once, and pairs answers with requests in any order', async () => {
  const { window, ethereum, sent, events, inject, tell } = phonePage();
  inject();
  expect(events.filter(type => type === 'ethereum#initialized')).toHaveLength(1);
  // Both requests are open at once. The second is answered first below, and each promise must
  // still settle with its own answer.
  const [first, second] = ['a', 'b'].map(method => ethereum.request({ method }));
  expect(sent.map(({ data }) => data.method)).toEqual(['vexel_getProviderState', 'a', 'b']);
  expect(sent[1]).toMatchObject({ name: 'vexel-provider', origin: 'https://dapp.example' });

  // The id is right but the source is not. Were it accepted, `first` would resolve with this text
  // and not with 'yes'.
  tell({ id: sent[1].data.id, result: 'from an inner frame' }, {});
  tell({ id: sent[2].data.id, error: { code: 4001, message: 'No' } });
  tell({ id: sent[1].data.id, result: 'yes' });
  expect(await first).toBe('yes');
  await expect(second).rejects.toMatchObject({ code: 4001, message: 'No' });
  // The last one would stop the page.
  for (const unsendable of [1n, 'a'.repeat(1_000_000)])
    await expect(ethereum.request({ method: 'a', params: [unsendable] })).rejects.toMatchObject({
      code: -32602,
    });
  // A channel without `postMessage` counts as disconnected. `sent` still holds three messages
  // afterwards, so neither this request nor the unsendable ones got through.
  window.ReactNativeWebView = { injectedObjectJson() {} };
  await expect(ethereum.request({ method: 'a' })).rejects.toMatchObject({ code: 4900 });
  expect(sent).toHaveLength(3);
});

test('it raises an event for each real change, whatever other listeners do', async () => {
  const { ethereum, sent, tell } = phonePage();
  const heard: unknown[] = [];
  const connected = new Promise(resolve => ethereum.once('connect', resolve));
  // Registered ahead of `hear`, so its error comes first and must not keep the later listener from
  // being called.
  ethereum.on('chainChanged', () => {
    throw new Error('a fault of the page');
  });
  const hear = (value: unknown) => heard.push(value);
  ethereum.on('chainChanged', hear).on('accountsChanged', hear);
  tell({ id: sent[0].data.id, result: { chainId: '0x38', networkVersion: '56', accounts: ['0xa'] } });
  expect(await connected).toEqual({ chainId: '0x38' });

  // While the wallet is locked it names no account, and after that the same one again.
  const whileLocked = ethereum.request({ method: 'eth_accounts' });
  tell({ id: sent[1].data.id, result: [] });
  expect(await whileLocked).toEqual([]);
  tell({ method: 'vexel_accountsChanged', params: ['0xa'] });
  tell({ method: 'vexel_accountsChanged', params: [] });
  tell({ method: 'vexel_chainChanged', params: { chainId: '0x1', networkVersion: '1' } });
  // The change to '0x2' that follows still updates `ethereum.chainId`, but `hear` no longer learns
  // of it.
  ethereum.removeListener('chainChanged', hear);
  tell({ method: 'vexel_chainChanged', params: { chainId: '0x2', networkVersion: '2' } });
  // The app named accounts four times, as ['0xa'], [], ['0xa'] and [], yet only two account events
  // are expected. The chain '0x38' of the first state is not reported as a change either.
  expect(heard).toEqual([['0xa'], [], '0x1']);
  // An empty account list leaves `selectedAddress` null, not undefined.
  expect([ethereum.chainId, ethereum.selectedAddress]).toEqual(['0x2', null]);
});
