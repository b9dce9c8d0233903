/*
 * Keeps the user's progress and what the app's shell shows: password and login, seed phrase
 * backup, loading overlay, prompts, first screen and theme. Most actions carry no data and just
 * switch flags; the reducer returns a copy of the state with those flags changed. At start-up
 * `RESTORE` lays the saved values over the current ones, and `CHECKED_AUTH` records which screen
 * comes first. Most flags are independent, so an action that changes one does not tidy up the
 * others.
 */
import type { RestoreAction } from '../restoreAction';

/** The theme that the user chose. */
export enum AppThemeKey {
  /**
   * The values equal their names, which is why `setAppTheme` can also accept the plain texts 'os',
   * 'light' and 'dark'.
   */
  os = 'os',
  light = 'light',
  dark = 'dark',
}

export interface UserState {
  /** Stays after the loading overlay is hidden. */
  loadingMsg: string;
  loadingSet: boolean;
  passwordSet: boolean;
  seedphraseBackedUp: boolean;
  backUpSeedphraseVisible: boolean;
  protectWalletModalVisible: boolean;
  gasEducationCarouselSeen: boolean;
  nftDetectionDismissed: boolean;
  userLoggedIn: boolean;
  isAuthChecked: boolean;
  /** "onboarding" or "login", once start-up has chosen. */
  initialScreen: string;
  appTheme: AppThemeKey;
}

/**
 * Describes a fresh install: no password, no backup and nobody logged in. The theme follows the
 * system until the user chooses one.
 */
const initialState: UserState = {
  loadingMsg: '',
  loadingSet: false,
  passwordSet: false,
  seedphraseBackedUp: false,
  backUpSeedphraseVisible: false,
  protectWalletModalVisible: false,
  gasEducationCarouselSeen: false,
  nftDetectionDismissed: false,
  userLoggedIn: false,
  isAuthChecked: false,
  initialScreen: '',
  appTheme: AppThemeKey.os,
};

export const checkedAuth = (initialScreen: string) =>
  ({ type: 'CHECKED_AUTH', payload: { initialScreen } }) as const;
export const logIn = () => ({ type: 'LOGIN' }) as const;
export const logOut = () => ({ type: 'LOGOUT' }) as const;
export const loadingSet = (loadingMsg: string) => ({ type: 'LOADING_SET', loadingMsg }) as const;
export const loadingUnset = () => ({ type: 'LOADING_UNSET' }) as const;
export const passwordSet = () => ({ type: 'PASSWORD_SET' }) as const;
export const passwordUnset = () => ({ type: 'PASSWORD_UNSET' }) as const;
export const seedphraseNotBackedUp = () => ({ type: 'SEEDPHRASE_NOT_BACKED_UP' }) as const;
export const seedphraseBackedUp = () => ({ type: 'SEEDPHRASE_BACKED_UP' }) as const;
export const backUpSeedphraseAlertVisible = () => ({ type: 'BACK_UP_SEEDPHRASE_VISIBLE' }) as const;
export const backUpSeedphraseAlertNotVisible = () => ({ type: 'BACK_UP_SEEDPHRASE_NOT_VISIBLE' }) as const;
export const protectWalletModalVisible = () => ({ type: 'PROTECT_MODAL_VISIBLE' }) as const;
export const protectWalletModalNotVisible = () => ({ type: 'PROTECT_MODAL_NOT_VISIBLE' }) as const;
export const setGasEducationCarouselSeen = () => ({ type: 'SET_GAS_EDUCATION_CAROUSEL_SEEN' }) as const;
export const setNftDetectionDismissed = () => ({ type: 'SET_NFT_DETECTION_DISMISSED' }) as const;
/**
 * The cast satisfies the type checker and does nothing at run time, so a text from elsewhere must
 * be one of the three keys before it gets here.
 */
export const setAppTheme = (theme: AppThemeKey | `${AppThemeKey}`) =>
  ({ type: 'SET_APP_THEME', payload: { theme: theme as AppThemeKey } }) as const;

type UserAction =
  | RestoreAction
  | ReturnType<
      | typeof checkedAuth
      | typeof logIn
      | typeof logOut
      | typeof loadingSet
      | typeof loadingUnset
      | typeof passwordSet
      | typeof passwordUnset
      | typeof seedphraseNotBackedUp
      | typeof seedphraseBackedUp
      | typeof backUpSeedphraseAlertVisible
      | typeof backUpSeedphraseAlertNotVisible
      | typeof protectWalletModalVisible
      | typeof protectWalletModalNotVisible
      | typeof setGasEducationCarouselSeen
      | typeof setNftDetectionDismissed
      | typeof setAppTheme
    >;

export function userReducer(state = initialState, action: UserAction): UserState {
  switch (action.type) {
    // The order of the spreads matters. Saved values win over the current ones, a field that the
    // saved part lacks keeps its current value, and `loadingSet` comes last so that a saved true
    // cannot bring the overlay back.
    case 'RESTORE':
      // Whatever was loading when the app closed is not loading any more.
      return { ...state, ...action.state.user, loadingSet: false };
    // Sets both fields in one step, so no reader sees a finished check without a first screen.
    case 'CHECKED_AUTH':
      return { ...state, isAuthChecked: true, initialScreen: action.payload.initialScreen };
    case 'LOGIN':
      return { ...state, userLoggedIn: true };
    // Ends the login alone. The password flag, the finished check and the first screen stay as
    // they are.
    case 'LOGOUT':
      return { ...state, userLoggedIn: false };
    case 'LOADING_SET':
      return { ...state, loadingSet: true, loadingMsg: action.loadingMsg };
    // Leaves the message in place, so the text does not vanish while the overlay is still fading
    // out.
    case 'LOADING_UNSET':
      return { ...state, loadingSet: false };
    case 'PASSWORD_SET':
      return { ...state, passwordSet: true };
    case 'PASSWORD_UNSET':
      return { ...state, passwordSet: false };
    // Moves the backup flag and its alert together: a missing backup raises the alert, and a
    // finished one takes it down. The two alert actions below change the alert without touching
    // the backup flag.
    case 'SEEDPHRASE_NOT_BACKED_UP':
      return { ...state, seedphraseBackedUp: false, backUpSeedphraseVisible: true };
    // Does not close the protect modal; that takes its own action.
    case 'SEEDPHRASE_BACKED_UP':
      return { ...state, seedphraseBackedUp: true, backUpSeedphraseVisible: false };
    case 'BACK_UP_SEEDPHRASE_VISIBLE':
      return { ...state, backUpSeedphraseVisible: true };
    case 'BACK_UP_SEEDPHRASE_NOT_VISIBLE':
      return { ...state, backUpSeedphraseVisible: false };
    case 'PROTECT_MODAL_VISIBLE':
      // With a backup there is nothing to urge the user to, so the request is ignored. Returning
      // the same object also tells subscribers that nothing changed.
      return state.seedphraseBackedUp ? state : { ...state, protectWalletModalVisible: true };
    case 'PROTECT_MODAL_NOT_VISIBLE':
      return { ...state, protectWalletModalVisible: false };
    // This flag and the next one go one way: no action here sets them back to false, though a
    // restored state may.
    case 'SET_GAS_EDUCATION_CAROUSEL_SEEN':
      return { ...state, gasEducationCarouselSeen: true };
    case 'SET_NFT_DETECTION_DISMISSED':
      return { ...state, nftDetectionDismissed: true };
    case 'SET_APP_THEME':
      return { ...state, appTheme: action.payload.theme };
    default:
      return state;
  }
}
