import { strings } from 'app/i18n/strings';
import { infoToast } from '../texts/notices';
import type { Whole } from './ContractCall';
import { finishEarlierTry } from './sendAndWait';

/** What all tries of a purchase have in common. Records of purchases are saved with these names. */
export const purchases = {
  package: (stage: Whole) => `mint/${stage}`,
  exchange: (stage: Whole) => `mintWithPoints/${stage}`,
  product: (collection: string, stage: Whole) => `mint/${collection}/${stage}`.toLowerCase(),
  /** A sold offer leaves the order book, so another try would be for the next one. */
  offer: (stage?: Whole) => `resale/${stage}`,
  pledge: () => 'pledge',
};

/** `boughtBefore` by an earlier try, whose end the buyer has not seen. */
export type Bought = 'bought' | 'boughtBefore';

const underWay = new Map<string, Promise<Bought | undefined>>();

/**
 * Runs a purchase, from the question for the password to its end. `buy` says whether something was bought, and rejects when
 * it fails. A press while another one buys the same, or after one whose end the buyer has not seen, buys nothing more: whoever
 * types a password meanwhile sees no message.
 */
export async function purchaseOnce(
  buyer: string,
  purchase: string,
  buy: () => Promise<boolean>,
): Promise<Bought | undefined> {
  const key = `${buyer}/${purchase}`;
  const isBought = async () => !!(await underWay.get(key)?.catch(() => undefined));
  const attempt = isBought().then(async isBefore => {
    if (!isBefore && !(await finishEarlierTry({ from: buyer, purchase })))
      return (await buy()) ? 'bought' : undefined;
    infoToast(strings('borvik.already_bought'));
    return 'boughtBefore';
  });
  underWay.set(key, attempt);
  try {
    return await attempt;
  } finally {
    if (underWay.get(key) === attempt) underWay.delete(key);
  }
}
