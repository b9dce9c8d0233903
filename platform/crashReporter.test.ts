import {
  addBreadcrumb,
  captureException,
  captureMessage,
  routingInstrumentation,
  startCrashReporter,
} from './crashReporter';

const settle = () => new Promise(resolve => setTimeout(resolve, 0));
const fetched = jest.fn(async (_url: string, _request: { body: string }) => ({ ok: true }));
const reports = () => fetched.mock.calls.map(([, { body }]) => JSON.parse(body));
let agreed = false;

beforeEach(() => {
  fetched.mockClear();
  globalThis.fetch = fetched as never;
  startCrashReporter({
    url: 'http://reports',
    version: '1.0.0',
    environment: 'local',
    consent: async () => agreed,
    sampleRate: 1,
    tracesSampleRate: 1,
  });
});

const ErrorUtils = () =>
  (globalThis as unknown as { ErrorUtils: { getGlobalHandler(): (error: unknown) => void } }).ErrorUtils;

test('sends nothing before the user agreed, unhandled errors included', async () => {
  agreed = false;
  captureException(new Error('caught'));
  captureMessage('hello');
  await settle();
  expect(fetched).not.toHaveBeenCalled();
});

test('sends an error with its fields, the traces before it, and no secrets', async () => {
  agreed = true;
  addBreadcrumb('["PUT https://host/updatePassword/old/new"]');
  captureException(Object.assign(new Error('broken'), { status: 7 }), { place: 'here', password: 'x' });
  captureException(new Error('other'));
  await settle();
  expect(fetched.mock.calls[0][0]).toBe('http://reports/reports');
  expect(reports()[0]).toMatchObject({
    kind: 'exception',
    message: 'Error: broken',
    extra: { status: 7, place: 'here', password: '[removed]' },
    breadcrumbs: [{ message: '["PUT [removed]"]' }],
    version: '1.0.0',
    environment: 'local',
  });
  expect(reports()).toHaveLength(2);
});

test('reports the same error in a row once', async () => {
  agreed = true;
  const error = new Error('again');
  captureException(error);
  captureException(error);
  await settle();
  expect(reports()).toHaveLength(1);
});

test('traces name routes and nothing else', async () => {
  agreed = true;
  let listener = () => {};
  let route = { name: 'Login', params: { password: 'x' } };
  routingInstrumentation.registerNavigationContainer({
    getCurrentRoute: () => route,
    addListener: (_event, added) => {
      listener = added;
      return () => {};
    },
  });
  route = { name: 'Home', params: { password: 'secret' } };
  listener();
  await settle();
  expect(reports()[0]).toMatchObject({ kind: 'trace', message: 'Home', extra: { from: 'Login' } });
  expect(JSON.stringify(reports())).not.toContain('secret');
});

test('reports errors that nobody caught', async () => {
  agreed = true;
  const quiet = jest.spyOn(console, 'error').mockImplementation(() => {});
  try {
    ErrorUtils().getGlobalHandler()(new Error('nobody caught me'));
  } catch {
    // The toolkit's own handler may throw it on.
  }
  await settle();
  expect(reports()[0]).toMatchObject({ message: 'Error: nobody caught me', extra: { unhandled: true } });
  quiet.mockRestore();
});
