import type { RootState } from 'app/store/RootState';
import { scrubText } from 'platform/scrub';

const LEFT_OUT = new Set([
  // Large, and of little use to support.
  'CollectiblesController',
  'TokensController',
  'AssetsContractController',
  'TokenDetectionController',
  'CollectibleDetectionController',
  'PhishingController',
  // The encrypted keys; signed transactions, which anybody could send; whose account it is.
  'vault',
  'rawTx',
  'loginEmail',
]);

/** Paths, queries and log-ins of addresses carry keys and sessions, so only the site is told. */
const sitesOnly = (text: string) =>
  text.replace(/\b(\w+:\/\/)(?:[^\s/?#]*@)?([^\s/?#]*)\S*/g, '$1$2').replace(/\bwc:(?!:)\S*/g, 'wc:');

/** The app's state as support may have it, as JSON text. */
export const stateLog = (state: RootState): string =>
  JSON.stringify(state, (name, value: unknown) => {
    if (LEFT_OUT.has(name)) return undefined;
    if (typeof value === 'bigint') return value.toString();
    if (typeof value !== 'string') return value;
    // Failures quote the transaction that was sent.
    return sitesOnly(name === 'message' ? scrubText(value) : value);
  });
