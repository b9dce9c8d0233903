import { TextError } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { fetchJson, HttpError, type FetchJsonOptions } from 'kit/rpc/fetchJson';
import type { Shape } from 'kit/shape/shapes';
import { NoAnswerError } from './NoAnswerError';

/** The address with a query. Empty values are left out. */
export function withQuery(url: string, query: Record<string, string | number | undefined>): string {
  const pairs = Object.entries(query).flatMap(([name, value = '']) =>
    value === '' ? [] : `${name}=${encodeURIComponent(value)}`,
  );
  return pairs.length ? `${url}?${pairs.join('&')}` : url;
}

/** Asks a service and gives its checked reply. A reply of another form fails, with a message that can be shown. */
export async function ask<Reply>(
  url: string,
  shape: Shape<Reply>,
  options?: FetchJsonOptions,
): Promise<Reply> {
  const reply = shape(
    await fetchJson<unknown>(url, options).catch((error: unknown) => {
      // The parser's own message would quote the text, which may hold what no log should.
      if (error instanceof SyntaxError) return undefined;
      throw error instanceof HttpError ? error : new NoAnswerError(String(error));
    }),
  );
  if (reply === undefined) throw new TextError(strings('fiat_on_ramp_aggregator.something_went_wrong'));
  return reply;
}
