import { explainFailure } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';

/** What a contract or a node says, and what it means to a customer of the marketplace. */
const CAUSES: [RegExp, string][] = [
  [/transfer amount exceeds balance/i, 'borvik.lmrnotenough'],
  // The allowance always covers the price that was shown, so running short of it means that the price went up.
  [/insufficient allowance|amount exceeds allowance/i, 'borvik.price_changed'],
  [/locked or used/i, 'borvik.nftused'],
  [/must be active ask/i, 'borvik.offer_gone'],
  [/must match the ask/i, 'borvik.price_changed'],
  [/sold out/i, 'borvik.sold_out'],
  [/insufficient funds|exceeds allowance: \d|gas required exceeds/i, 'borvik.atten8'],
];

/** Why a job on the chain failed, in the user's language. */
export function failureText(failure: unknown): string {
  const [, cause] = CAUSES.find(([pattern]) => pattern.test(String(failure))) ?? [];
  return cause ? strings(cause) : explainFailure(failure);
}
