// Where each value lives: `keyValueStore` unless a line says `defaultPreferences`.

export const EXISTING_USER = '@Lumacor:existingUser';
export const NEXT_MAKER_REMINDER = '@Lumacor:nextMakerReminder';
export const BIOMETRY_CHOICE = '@Lumacor:biometryChoice';
export const BIOMETRY_CHOICE_DISABLED = '@Lumacor:biometryChoiceDisabled';
export const PASSCODE_CHOICE = '@Lumacor:passcodeChoice';
export const PASSCODE_DISABLED = '@Lumacor:passcodeDisabled';
/** In `defaultPreferences`. */
export const ONBOARDING_WIZARD = '@Lumacor:onboardingWizard';
/** In `defaultPreferences`: native code reads it too. */
export const METRICS_OPT_IN = '@Lumacor:metricsOptIn';
export const WALLETCONNECT_SESSIONS = '@Lumacor:walletconnectSessions';
export const LAST_INCOMING_TX_BLOCK_INFO = '@Lumacor:lastIncomingTxBlockInfo';
export const LANGUAGE = '@Lumacor:language';
export const ENCRYPTION_LIB = '@Lumacor:encryptionLib';
export const SEED_PHRASE_HINTS = 'seedphraseHints';
export const LAST_APP_VERSION = '@Lumacor:LastAppVersion';
export const CURRENT_APP_VERSION = '@Lumacor:CurrentAppVersion';
export const WHATS_NEW_APP_VERSION_SEEN = '@Lumacor:WhatsNewAppVersionSeen';
/** In `defaultPreferences`. */
export const REVIEW_EVENT_COUNT = 'reviewEventCount';
/** In `defaultPreferences`. */
export const REVIEW_SHOWN_TIME = 'reviewShownTime';

// Values. A flag holds `TRUE` or is absent: clearing it means removing the key.

export const TRUE = 'true';
export const AGREED = 'agreed';
export const DENIED = 'denied';
export const EXPLORED = 'explored';
export const ORIGINAL = 'original';

/** The same names as one table. */
export const StorageKeys = {
  EXISTING_USER,
  NEXT_MAKER_REMINDER,
  BIOMETRY_CHOICE,
  BIOMETRY_CHOICE_DISABLED,
  PASSCODE_CHOICE,
  PASSCODE_DISABLED,
  ONBOARDING_WIZARD,
  METRICS_OPT_IN,
  WALLETCONNECT_SESSIONS,
  LAST_INCOMING_TX_BLOCK_INFO,
  LANGUAGE,
  ENCRYPTION_LIB,
  SEED_PHRASE_HINTS,
  LAST_APP_VERSION,
  CURRENT_APP_VERSION,
  WHATS_NEW_APP_VERSION_SEEN,
  REVIEW_EVENT_COUNT,
  REVIEW_SHOWN_TIME,
  TRUE,
  AGREED,
  DENIED,
  EXPLORED,
  ORIGINAL,
} as const;
