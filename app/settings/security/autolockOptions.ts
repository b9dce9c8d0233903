/*
 * Builds the choices of the autolock dropdown, ordered from locking at once through seconds and
 * minutes to never locking.
 */
import type { DropdownOption } from 'app/components/UI/inputs/DropdownSelect';
import { strings } from 'app/i18n/strings';

/**
 * The string of milliseconds serves as both key and value, so 5 minutes becomes '300000', while 0
 * and -1 mark the two ends.
 */
const option = (milliseconds: number, label: string) => ({
  key: String(milliseconds),
  value: String(milliseconds),
  label,
});

/** How long the app may stay in the background before it locks. */
export const autolockOptions = (): DropdownOption[] => [
  option(0, strings('app_settings.autolock_immediately')),
  ...[5, 15, 30, 60].map(time => option(time * 1000, strings('app_settings.autolock_after', { time }))),
  ...[5, 10].map(time => option(time * 60_000, strings('app_settings.autolock_after_minutes', { time }))),
  option(-1, strings('app_settings.autolock_never')),
];
