import { strings } from 'app/i18n/strings';
import { HttpError } from 'kit/rpc/fetchJson';
import { record, text } from 'kit/shape/shapes';
import { NoAnswerError } from '../client/NoAnswerError';

/** What to show the user for a failure. Never empty. A failed request is told in the user's language. */
export function messageOf(error: unknown): string {
  if (error instanceof NoAnswerError) return strings('kelda.wallet.server_unreachable');
  if (error instanceof HttpError)
    return strings('fiat_on_ramp_aggregator.service_failed', { code: error.status });
  return (
    record({ message: text(3000) })(error)?.message || strings('fiat_on_ramp_aggregator.something_went_wrong')
  );
}
