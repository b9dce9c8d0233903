import { randomBytes } from './crypto';
import { toHex } from './hex';
import { defaultPreferences } from './storage';

type Values = Record<string, unknown>;

const idKey = 'analyticsId';
let url: string | undefined;
let collecting = false;
/** User properties set before the user consented. They are sent only after consent. */
let held: Values = {};
let told: Values = {};

/** Without an address, nothing is sent. */
export function startAnalytics(settings: { url: string }): void {
  url = settings.url;
}

export function optIn(enabled: boolean): void {
  const changed = collecting !== enabled;
  collecting = enabled;
  if (!changed || !enabled) return;
  void post({ type: 'optIn', properties: { enabled } });
  Object.entries(held).forEach(([name, value]) => setUserProfileProperty(name, value));
  held = {};
}

export function peopleIdentify(): void {
  if (collecting) void post({ type: 'identify' });
}

export function setUserProfileProperty(name: string, value: unknown): void {
  if (!collecting) held[name] = value;
  else if (told[name] !== value) {
    told = { ...told, [name]: value };
    void post({ type: 'property', properties: { [name]: value } });
  }
}

/** The caller decides whether the event may leave; the user's id goes along only if they agreed. */
export const trackEvent = (event: Values): void => void post({ type: 'track', ...parts(event) });

export const trackEventAnonymously = (event: Values): void =>
  void post({ type: 'anonymous', ...parts(event) });

const parts = ({ category, ...properties }: Values) => ({ event: category, properties });

let id: Promise<string> | undefined;
/** A random id generated on this phone and linked to nothing else. */
export const getDistinctId = (): Promise<string> =>
  (id ??= (async () => {
    const known = await defaultPreferences.getItem(idKey);
    if (known) return known;
    const fresh = toHex(randomBytes(16));
    await defaultPreferences.setItem(idKey, fresh);
    return fresh;
  })());

/** The JSON text of variables that the service sets for all apps. */
export async function getRemoteVariables(): Promise<string> {
  if (!url || !collecting) return '{}';
  const reply = await fetch(`${url}/variables`);
  if (!reply.ok) throw new Error(`The analytics service answered ${reply.status}`);
  return reply.text();
}

const withoutPaths = (text: string) =>
  text.replace(/\b[a-z][a-z\d+.-]{0,20}:\/\/(?:[^\s/?#]*@)?([^\s/?#"']*)[^\s"']*/gi, '$1');

async function post(event: { type: string; event?: unknown; properties?: Values }): Promise<void> {
  try {
    if (!url) return;
    const known = collecting && event.type !== 'anonymous';
    const body = known ? { ...event, distinctId: await getDistinctId() } : event;
    // Of an address only the host leaves: the rest can hold a session, a key, or what somebody searched for.
    const onlyHosts = (_: string, value: unknown) =>
      typeof value === 'string' ? withoutPaths(value) : value;
    await fetch(`${url}/events`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body, onlyHosts),
    });
  } catch {
    // A lost analytics event is ignored.
  }
}
