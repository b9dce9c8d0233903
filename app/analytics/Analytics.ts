import { Appearance } from 'react-native';
import { AppLogger } from 'app/engine/AppLogger';
import { AGREED, DENIED, METRICS_OPT_IN } from 'app/StorageKeys';
import { store } from 'app/store/store';
import * as analyticsModule from 'platform/analyticsModule';
import { defaultPreferences } from 'platform/storage';
import { ANALYTICS_EVENTS_V2, AuthenticationType, type AnalyticsEvent } from './analyticsEvents';

export type EventParams = Record<string, unknown>;

class AnalyticsInstance {
  remoteVariables: Record<string, unknown> = {};

  constructor(public enabled: boolean) {
    analyticsModule.optIn(enabled);
    analyticsModule.peopleIdentify();
  }

  choose(enabled: boolean, tellModule = true) {
    this.enabled = enabled;
    if (tellModule) analyticsModule.optIn(enabled);
    defaultPreferences
      .setItem(METRICS_OPT_IN, enabled ? AGREED : DENIED)
      .catch(error => AppLogger.error(error, 'Error storing Metrics OptIn flag in user preferences'));
  }

  send(event: AnalyticsEvent, params?: EventParams, anonymously = false) {
    // The user's consent choice is the only event that is sent without consent.
    if (!this.enabled && event !== ANALYTICS_EVENTS_V2.ANALYTICS_PREFERENCE_SELECTED) return;
    setUserProperties();
    const record = { ...event, ...params };
    if (anonymously) analyticsModule.trackEventAnonymously(record);
    else analyticsModule.trackEvent(record);
  }

  async fetchRemoteVariables() {
    try {
      this.remoteVariables = JSON.parse(await analyticsModule.getRemoteVariables());
    } catch {
      // Keeps the previous variables.
    }
  }
}

function setUserProperties() {
  const { engine, user } = store.getState();
  const preferences = engine?.backgroundState?.PreferencesController;
  const theme = user?.appTheme === 'os' ? Appearance.getColorScheme() : user?.appTheme;
  const set = analyticsModule.setUserProfileProperty;
  set('Enable OpenSea API', preferences?.openSeaEnabled ? 'ON' : 'OFF');
  set('NFT Autodetection', preferences?.useCollectibleDetection ? 'ON' : 'OFF');
  if (theme) set('Theme', theme);
}

const authenticationTypes: readonly unknown[] = Object.values(AuthenticationType);

let instance: AnalyticsInstance | undefined;
let starting: Promise<AnalyticsInstance> | undefined;

async function start() {
  const choice = await defaultPreferences.getItem(METRICS_OPT_IN).catch(() => null);
  instance = new AnalyticsInstance(choice === AGREED);
  return instance;
}

/** Sends usage events to the analytics service if the user has agreed. Does nothing before `init`. */
export const Analytics = {
  async init() {
    const started = await (starting ??= start());
    await started.fetchRemoteVariables();
    return started;
  },
  enable: () => instance?.choose(true),
  disable: () => instance?.choose(false),
  /** Stops sending events without changing the opt-in state of the analytics module. */
  disableInstance: () => instance?.choose(false, false),
  getEnabled: () => instance?.enabled,
  getDistinctId: async () => (instance ? analyticsModule.getDistinctId() : undefined),
  trackEvent: (event: AnalyticsEvent) => instance?.send(event),
  trackEventWithParameters: (event: AnalyticsEvent, params: EventParams, anonymously = false) =>
    instance?.send(event, params, anonymously),
  applyUserProperty(type: AuthenticationType | string) {
    if (!instance) return;
    const known = authenticationTypes.includes(type) ? type : AuthenticationType.UNKNOWN;
    analyticsModule.setUserProfileProperty('Authentication Type', known);
  },
  getRemoteVariables: () => instance?.remoteVariables,
  refreshRemoteVariables: async () => instance?.fetchRemoteVariables(),
};
