import { strings } from 'app/i18n/strings';
import { nothingIfRefused } from 'kit/rpc/ContractReader';
import { getContractConfig } from '../ChainConfig';
import type { Say } from '../page/useBusySign';
import { generateRandomString } from './generateRandomString';
import type { Signer } from './getWallet';
import { payLmr } from './payLmr';
import { readContract } from './readContract';
import { finishEarlierTry } from './sendAndWait';

/** The factory gives each account one collection, and the back end may not have heard of it yet. */
export class AlreadyPledgedError extends Error {
  constructor() {
    super(strings('borvik.already_pledged'));
  }
}

const PURCHASE = 'pledge';

/** What the factory takes for a collection, in minimal units of LMR. */
export const readPledge = () => readContract('factory', getContractConfig().factory, 'stakeAmount', []);

/** Locks the `shown` amount in the factory for a new collection, and ends when that is in a block. */
export async function pledge(signer: Signer, shown: bigint, progress: Say): Promise<void> {
  const { factory } = getContractConfig();
  if (await finishEarlierTry({ from: signer.address, purchase: PURCHASE })) return;
  const [own, amount] = await Promise.all([
    readContract('factory', factory, 'ownerToCollection', [signer.address]).catch(nothingIfRefused),
    readPledge(),
  ]);
  if (own && BigInt(own[0]) !== 0n) throw new AlreadyPledgedError();
  if (amount > shown) throw new Error(strings('borvik.price_changed'));
  progress('Approving...');
  await payLmr(signer, { purchase: PURCHASE, spender: factory, price: amount }, () => {
    progress('Create Collection...');
    const names = [generateRandomString(8), generateRandomString(5)] as const;
    return signer.send('factory', factory, 'createCollection', names, PURCHASE);
  });
}
