import type { RootState } from 'app/store/RootState';

/** Where the user is busy protecting the wallet, or reads about it. */
const protectingRoutes = [
  'SetPasswordFlow',
  'ChoosePassword',
  'AccountBackupStep1',
  'AccountBackupStep1B',
  'ManualBackupStep1',
  'ManualBackupStep2',
  'ManualBackupStep3',
  'Webview',
  'SimpleWebview',
];

const isProtected = ({ user }: RootState) => user.passwordSet && user.seedphraseBackedUp;

export const isLockScreenUp = ({ navigation }: RootState): boolean =>
  navigation.currentRoute === 'LockScreen';

/** Whether reminders and external links must wait, because the app is locked or the user is securing the wallet. */
export const mustNotDisturb = (state: RootState): boolean =>
  isLockScreenUp(state) || (!isProtected(state) && protectingRoutes.includes(state.navigation.currentRoute));

/** A wallet without a password needs protecting at once; one without a backup as soon as it holds something. */
export const needsProtecting = (state: RootState, hasFunds: () => boolean | undefined): boolean =>
  !isProtected(state) && !mustNotDisturb(state) && (!state.user.passwordSet || !!hasFunds());
