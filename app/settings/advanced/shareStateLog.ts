import { Buffer } from 'buffer';
import { AppLogger } from 'app/engine/AppLogger';
import { store } from 'app/store/store';
import { deviceInfo } from 'platform/deviceInfo';
import { shareFile } from 'platform/share';
import { stateLog } from './stateLog';

/** Opens the share sheet with the log of the app's state. */
export async function shareStateLog(): Promise<void> {
  const { appName, appVersion, buildNumber } = deviceInfo;
  const title = `${appName} State logs -  v${appVersion} (${buildNumber})`;
  try {
    await shareFile({
      title,
      subject: title,
      fileName: `state-logs-v${appVersion}-(${buildNumber}).json`,
      url: `data:text/plain;base64,${Buffer.from(stateLog(store.getState())).toString('base64')}`,
    });
  } catch (error) {
    void AppLogger.error(error, 'State log error');
  }
}
