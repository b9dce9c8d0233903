import { strings } from 'app/i18n/strings';

/** Titles of the steps to a new wallet. */
export const CHOOSE_PASSWORD_STEPS = [
  strings('choose_password.title'),
  strings('choose_password.secure'),
  strings('choose_password.confirm'),
];

/** Titles of the steps of the backup. */
export const MANUAL_BACKUP_STEPS = [
  strings('manual_backup.progressOne'),
  strings('manual_backup.progressTwo'),
  strings('manual_backup.progressThree'),
];

export const WRONG_PASSWORD_ERROR = 'Error: Decrypt failed';

/** The two views of the screen that shows the phrase. */
export const SEED_PHRASE = 'seed_phrase';
export const CONFIRM_PASSWORD = 'confirm_password';
