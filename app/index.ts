import 'expo';
import 'platform/globals';
import './shell/start/globals';
import 'platform/gestures';
import { settings } from 'app/buildSettings';
import { startAnalytics } from 'platform/analyticsModule';
import { ignoreWarnings } from 'platform/ignoreWarnings';
import { registerRoot } from 'platform/registerRoot';
import { appIdentity } from './shell/appIdentity';
import { AppRoot } from './shell/AppRoot';
import { setUpCrashReporter } from './shell/start/crashReporter';
import { silencedWarnings } from './shell/start/silencedWarnings';
import { openTestDoors } from './shell/start/testDoors';

setUpCrashReporter();
startAnalytics({ url: settings.eventsUrl });
ignoreWarnings(silencedWarnings);
if (!settings.release) openTestDoors();
registerRoot(appIdentity.name, AppRoot);
