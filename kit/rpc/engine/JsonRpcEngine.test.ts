/*
 * Checks what a requester gets back from the engine for malformed, unknown, forged and failing
 * requests, and how throttled requests behave across a chain switch and a close. Most engine cases
 * share one instance whose table returns the request itself, which makes visible what a middleware
 * receives.
 */
import { NodeUnreachableError, RpcError } from '../errors';
import type { Provider } from '../Provider';
import { JsonRpcEngine } from './JsonRpcEngine';
import { fromTable } from './Middleware';
import { ThrottledProvider } from './ThrottledProvider';

const echo = new JsonRpcEngine([fromTable({ echo: request => request, nothing: () => undefined })]);

test.each([
  [null],
  ['text'],
  [[{ id: 1, method: 'echo' }]],
  [{ method: 'echo' }],
  [{ id: {}, method: 'echo' }],
])('%j has no id and is dropped', async message => expect(await echo.handle(message)).toBeUndefined());

// The id 0 is falsy but valid, so it must still be answered. The last two names are inherited by
// every plain object, and a lookup that is not limited to own keys would find them in the method
// table.
test.each([
  [{}, -32600],
  [{ method: 7 }, -32600],
  [{ method: 'echo', params: 'text' }, -32600],
  [{ method: 'constructor' }, -32601],
  [{ method: '__proto__' }, -32601],
])('%j is answered with %d', async (message, code) =>
  expect(await echo.handle({ id: 0, ...message })).toMatchObject({ id: 0, error: { code } }),
);

test('a request cannot bring its own origin, and an answer always has a result', async () => {
  const forged = await echo.handle({ id: 'a', method: 'echo', origin: 'bank.example' });
  expect(JSON.stringify(forged)).not.toContain('bank.example');
  expect(await echo.handle({ id: 1, method: 'nothing' })).toEqual({ id: 1, jsonrpc: '2.0', result: null });
});

test.each([
  [new RpcError('reverted', 3, '0x08c379a0'), { code: 3, message: 'reverted', data: '0x08c379a0' }],
  [new RpcError('odd node', 'nonsense' as never), { code: -32603, message: 'odd node' }],
  [new NodeUnreachableError('down', { cause: 'https://key@node' }), { code: -32603, message: 'down' }],
  [undefined, { code: -32603, message: 'Internal error.' }],
])('the failure %s gets an integer code and a text', async (thrown, error) => {
  // `toEqual` also fails on an extra field, so a leaked `cause` with its address would be noticed.
  const engine = new JsonRpcEngine([() => Promise.reject(thrown)]);
  expect(await engine.handle({ id: 1, method: 'any' })).toEqual({ id: 1, jsonrpc: '2.0', error });
});

test('requests that wait their turn keep their chain, and are not sent once the requester has gone', async () => {
  const finish: (() => void)[] = [];
  const node = (chainId: string): Provider => ({
    chainId,
    request: () => new Promise<any>(resolve => finish.push(() => resolve(chainId))),
  });
  let current = node('56');
  const throttled = new ThrottledProvider({ ...current, pin: () => current });
  const answers = Array.from({ length: 20 }, () =>
    throttled.request({ method: 'any' }).catch(error => error.code),
  );
  // Eight of the 20 are sent at once and 12 wait.
  expect(finish).toHaveLength(8);

  current = node('1');
  finish[0]();
  await answers[0];
  throttled.close();
  for (const one of finish) one();
  // The finished request let a ninth one out, which still went to chain 56 although the switch
  // came first. Closing then failed the other 11 with code 4900. Finishing the first request twice
  // has no effect, since a promise settles once.
  expect(await Promise.all(answers)).toEqual([...Array(9).fill('56'), ...Array(11).fill(4900)]);
});
