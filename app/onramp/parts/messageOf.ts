import { strings } from 'app/i18n/strings';
import { record, text } from 'kit/shape/shapes';

/** What to show the user for a failure. Never empty. */
export const messageOf = (error: unknown): string =>
  record({ message: text(3000) })(error)?.message || strings('fiat_on_ramp_aggregator.something_went_wrong');
