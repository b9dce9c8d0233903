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
 * it fails. A press while another try of the same purchase runs, or after one whose end the buyer has not seen, buys nothing
 * more: it waits here, before the question, since nobody reads a message beside it.
 * That may take minutes, so `buy` asks nothing of whoever has left the page by then.
 */
export async function purchaseOnce(
  buyer: string,
  purchase: string,
  buy: () => Promise<boolean>,
): Promise<Bought | undefined> {
  const key = `${buyer}/${purchase}`;
  const earlier = underWay.get(key);

  async function attempt(): Promise<Bought | undefined> {
    const isBought = await earlier?.catch(() => undefined);
    if (!isBought && !(await finishEarlierTry({ from: buyer, purchase })))
      return (await buy()) ? 'bought' : undefined;
    infoToast(strings('borvik.already_bought'));
    return 'boughtBefore';
  }

  const outcome = attempt();
  underWay.set(key, outcome);
  try {
    return await outcome;
  } finally {
    if (underWay.get(key) === outcome) underWay.delete(key);
  }
}
