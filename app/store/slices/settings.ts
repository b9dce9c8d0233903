/*
 * Keeps the user's preferences for display, search and locking. Each setter returns an action that
 * carries one new value, and the reducer copies the state with that single field replaced. Values
 * are stored as they come, with no check of range or spelling, so the caller has to pass one that
 * the field's readers understand.
 */
import { AppDefaults } from 'app/engine/AppDefaults';

export interface SettingsState {
  searchEngine: string;
  /** What the screens show first: "ETH", the network's coin, or "Fiat". */
  primaryCurrency: string;
  /** Milliseconds in the background until the app locks; 0 at once, -1 never. */
  lockTime: number;
  useBlockieIcon: boolean;
  hideZeroBalanceTokens: boolean;
  /** Absent is off. */
  showHexData?: boolean;
  /** Absent is off. */
  showCustomNonce?: boolean;
}

/**
 * `showHexData` and `showCustomNonce` are left out, which counts as off. With a `lockTime` of -1
 * the app does not lock after time in the background until another value is set.
 */
const initialState: SettingsState = {
  searchEngine: AppDefaults.DEFAULT_SEARCH_ENGINE,
  primaryCurrency: 'ETH',
  lockTime: -1,
  useBlockieIcon: true,
  hideZeroBalanceTokens: false,
};

export const setSearchEngine = (searchEngine: string) =>
  ({ type: 'SET_SEARCH_ENGINE', searchEngine }) as const;
export const setLockTime = (lockTime: number) => ({ type: 'SET_LOCK_TIME', lockTime }) as const;
export const setShowHexData = (showHexData: boolean) => ({ type: 'SET_SHOW_HEX_DATA', showHexData }) as const;
export const setShowCustomNonce = (showCustomNonce: boolean) =>
  ({ type: 'SET_SHOW_CUSTOM_NONCE', showCustomNonce }) as const;
export const setHideZeroBalanceTokens = (hideZeroBalanceTokens: boolean) =>
  ({ type: 'SET_HIDE_ZERO_BALANCE_TOKENS', hideZeroBalanceTokens }) as const;
export const setUseBlockieIcon = (useBlockieIcon: boolean) =>
  ({ type: 'SET_USE_BLOCKIE_ICON', useBlockieIcon }) as const;
export const setPrimaryCurrency = (primaryCurrency: string) =>
  ({ type: 'SET_PRIMARY_CURRENCY', primaryCurrency }) as const;

/**
 * A new setter has to join this union, or the reducer's switch does not accept a case for its
 * type.
 */
type SettingsAction = ReturnType<
  | typeof setSearchEngine
  | typeof setLockTime
  | typeof setShowHexData
  | typeof setShowCustomNonce
  | typeof setHideZeroBalanceTokens
  | typeof setUseBlockieIcon
  | typeof setPrimaryCurrency
>;

export function settingsReducer(state = initialState, action: SettingsAction): SettingsState {
  switch (action.type) {
    case 'SET_SEARCH_ENGINE':
      return { ...state, searchEngine: action.searchEngine };
    // 30000 stands for half a minute, but -1 is a marker and no duration, so test for it before
    // comparing times.
    case 'SET_LOCK_TIME':
      return { ...state, lockTime: action.lockTime };
    case 'SET_SHOW_HEX_DATA':
      return { ...state, showHexData: action.showHexData };
    case 'SET_SHOW_CUSTOM_NONCE':
      return { ...state, showCustomNonce: action.showCustomNonce };
    case 'SET_HIDE_ZERO_BALANCE_TOKENS':
      return { ...state, hideZeroBalanceTokens: action.hideZeroBalanceTokens };
    case 'SET_USE_BLOCKIE_ICON':
      return { ...state, useBlockieIcon: action.useBlockieIcon };
    case 'SET_PRIMARY_CURRENCY':
      return { ...state, primaryCurrency: action.primaryCurrency };
    default:
      return state;
  }
}
