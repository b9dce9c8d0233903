import { showToast } from 'app/components/UI/sheets/Toast';
import { strings } from 'app/i18n/strings';
import type { Outcome } from 'app/service/useHandIn';

/** Tells whether the back end has taken what the user wrote. */
export function tellOutcome(outcome: Outcome): boolean {
  if (outcome === 'taken') showToast(strings('notes.success').trim(), { duration: 2000 });
  if (outcome === 'refused') showToast(strings('shequ.failed'), { type: 'error', duration: 2000 });
  return outcome === 'taken';
}
