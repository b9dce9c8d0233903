import { METRICS_OPT_IN } from 'app/StorageKeys';
import { ANALYTICS_EVENT_OPTS, ANALYTICS_EVENTS_V2 } from './analyticsEvents';

const { BROWSER_OPENED, ANALYTICS_PREFERENCE_SELECTED, ONBOARDING_TOUR_STEP_REVISITED } = ANALYTICS_EVENTS_V2;

/** The app as it starts with the user's earlier choice, and what it told the service. */
async function startWith(choice: string | null) {
  jest.resetModules();
  const { Analytics } = require('./Analytics') as typeof import('./Analytics');
  const { EventTracking } = require('./EventTracking') as typeof import('./EventTracking');
  const { track } = require('./track') as typeof import('./track');
  const { startAnalytics } = require('platform/analyticsModule') as typeof import('platform/analyticsModule');
  const { defaultPreferences } = require('platform/storage') as typeof import('platform/storage');
  if (choice) await defaultPreferences.setItem(METRICS_OPT_IN, choice);
  const sent: { type: string; event?: string; properties?: Record<string, unknown>; distinctId?: string }[] =
    [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_url, init) => {
    if (init?.body) sent.push(JSON.parse(String(init.body)));
    return { ok: true, text: async () => '{"banner": "on"}' } as Response;
  });
  startAnalytics({ url: 'http://events.example' });
  await Analytics.init();
  const settle = () => new Promise(resolve => setTimeout(resolve, 30));
  const told = async () => {
    await settle();
    return sent.splice(0);
  };
  return { Analytics, defaultPreferences, EventTracking, track, told };
}

afterEach(() => jest.restoreAllMocks());

test.each([null, 'denied'])('with the choice %s nothing leaves but the answer itself', async choice => {
  const { Analytics, EventTracking, track, told } = await startWith(choice);
  track('BROWSER_OPENED', { a: 1, b: { value: 2, anonymous: true } });
  EventTracking.trackErrorAsAnalytics('Login: Invalid Password', 'wrong');
  Analytics.trackEvent({ ...ANALYTICS_PREFERENCE_SELECTED });
  Analytics.applyUserProperty('biometrics');
  expect(await told()).toEqual([]);

  track('ANALYTICS_PREFERENCE_SELECTED', { updated_after_onboarding: false });
  expect(await told()).toEqual([
    {
      type: 'track',
      event: ANALYTICS_PREFERENCE_SELECTED.category,
      properties: { updated_after_onboarding: false },
    },
  ]);
});

test('private parameters travel only in the anonymous copy', async () => {
  const { Analytics, defaultPreferences, track, told } = await startWith('agreed');
  expect(Analytics.getRemoteVariables()).toEqual({ banner: 'on' });
  await told();
  track('BROWSER_OPENED', { a: 1, b: { value: 2, anonymous: true } });
  track('BROWSER_OPENED', {});
  const copies = (await told()).filter(({ event }) => event === BROWSER_OPENED.category);
  expect(copies.sort((a, b) => b.type.localeCompare(a.type))).toEqual([
    { type: 'track', event: 'Browser Opened', properties: { a: 1 }, distinctId: expect.any(String) },
    { type: 'anonymous', event: 'Browser Opened', properties: { a: 1, b: 2 } },
  ]);

  Analytics.disable();
  await told();
  track('BROWSER_OPENED');
  expect(await told()).toEqual([]);
  expect(await defaultPreferences.getItem(METRICS_OPT_IN)).toBe('denied');
});

test('the tables are whole', () => {
  expect(Object.keys(ANALYTICS_EVENTS_V2)).toHaveLength(106);
  expect(Object.keys(ANALYTICS_EVENT_OPTS)).toHaveLength(89);
  expect(ONBOARDING_TOUR_STEP_REVISITED.category).toBe('Onboarding Tour Step Completed');
  expect(ANALYTICS_EVENT_OPTS.SWAP_STARTED).toEqual({
    category: 'Swap Started',
    action: 'Swap',
    name: 'Swaps',
  });
});
