import { lockSuspension } from 'app/access/lockSuspension';
import { PasswordKeychain } from 'app/access/PasswordKeychain';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import type { Navigation } from 'app/navigation/routeTypes';
import { appState, onAppState } from 'platform/appState';
import { backgroundTimeout, steadyNow } from 'platform/backgroundTimer';
import { isSystemDialogOpen } from 'platform/systemDialog';

/**
 * The least time that the user gets for choosing photos or answering a permission question, since a password after
 * each would be a nuisance. It has an end, because the phone may be put down with the picker open.
 */
const DIALOG_TIME = 120_000;

/**
 * Locks the wallet once the app has been out of the foreground for the user's lock time. The system may stop timers
 * there, so the clock is compared again on return.
 */
export class AutoLockWatcher {
  private appState = 'active';
  private leftAt: number | undefined;
  /** How long the present absence may last. */
  private allowed = 0;
  /** Calls the pending lock off. */
  private lockTimer: (() => void) | undefined;
  private readonly unsubscribe: () => void;

  constructor(
    private readonly navigation: Navigation,
    private lockTime: number,
  ) {
    const stops = [
      onAppState(state => void this.handleAppStateChange(state)),
      lockSuspension.onEnd(this.watchAfresh),
    ];
    this.unsubscribe = () => stops.forEach(stop => stop());
    // The app may have gone to the background while the log-in was still running.
    void this.handleAppStateChange(appState());
  }

  handleAppStateChange = async (state: string): Promise<void> => {
    if (this.lockTime === -1) return;
    const wasActive = this.appState === 'active';
    this.appState = state;
    if (state !== 'active') {
      if (!wasActive) return;
      this.leftAt = steadyNow();
      this.allowed = isSystemDialogOpen() ? Math.max(this.lockTime, DIALOG_TIME) : this.lockTime;
      if (this.allowed === 0) await this.lockApp();
      else this.lockTimer = backgroundTimeout(() => void this.lockApp(), this.allowed);
    } else if (!wasActive) {
      const timerIsPending = this.lockTimer !== undefined;
      const away = steadyNow() - (this.leftAt ?? steadyNow());
      this.clearTimer();
      // A browser's clock that was set back hides how long the user was away, so that locks too.
      if (timerIsPending && (away >= this.allowed || away < 0)) await this.lockApp();
    }
  };

  lockApp = async (): Promise<void> => {
    this.clearTimer();
    // The system's own fingerprint prompt also takes the app out of the foreground.
    if (PasswordKeychain.isAuthenticating || lockSuspension.isActive()) return;
    try {
      await Engine.context.KeyringController.setLocked();
      this.gotoLockScreen();
    } catch (error) {
      this.setLockedError(error);
    }
  };

  gotoLockScreen = (): void => this.navigation.navigate('LockScreen', { backgroundMode: true });

  setLockedError = (error: unknown): void => void AppLogger.log('Failed to lock KeyringController', error);

  updateLockTime(lockTime: number): void {
    this.lockTime = lockTime;
  }

  /** Also clears the timer, which would otherwise lock the wallet when no lock screen can be shown any more. */
  stopListening(): void {
    this.unsubscribe();
    this.clearTimer();
  }

  /**
   * Time in the background during a lock suspension does not count. If the app is still there, the timer starts now.
   */
  private watchAfresh = (): void => {
    this.clearTimer();
    this.appState = 'active';
    void this.handleAppStateChange(appState());
  };

  private clearTimer(): void {
    this.lockTimer?.();
    this.lockTimer = undefined;
  }
}
