import { settings } from 'app/buildSettings';
import { AGREED, METRICS_OPT_IN } from 'app/StorageKeys';
import { startCrashReporter } from 'platform/crashReporter';
import { appVersion } from 'platform/deviceInfo';
import { defaultPreferences } from 'platform/storage';

/** Every error and one navigation in five, as long as the user agrees. */
export const setUpCrashReporter = (): void =>
  startCrashReporter({
    url: settings.reportsUrl,
    version: appVersion(),
    environment: 'local',
    sampleRate: 1,
    tracesSampleRate: 0.2,
    consent: async () => (await defaultPreferences.getItem(METRICS_OPT_IN)) === AGREED,
  });
