import { prefixedStore } from './prefixedStore';

/** For texts of several MB: a crash leaves the old text or the new one, never half of one. */
export { fileStore } from './fileStore';

/** For small texts: flags, choices, counters. */
export const keyValueStore = prefixedStore('values/');

/** The phone's default preferences. Emptying one of the stores spares the others. */
export const defaultPreferences = prefixedStore('preferences/');

export type { TextStore } from './TextStore';
