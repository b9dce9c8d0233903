import type { Say } from 'app/components/shop/useBusySign';
import { TextError } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { nothingIfRefused } from 'kit/rpc/ContractReader';
import { getContractConfig } from '../ChainConfig';
import { generateRandomString } from './generateRandomString';
import { getWallet } from './getWallet';
import { payLmr } from './payLmr';
import { purchases } from './purchaseOnce';
import { readContract } from './readContract';
import { UnfinishedError } from './sendAndWait';

/** What the factory takes for a collection, in minimal units of LMR. */
export const readPledge = () => readContract('factory', getContractConfig().factory, 'stakeAmount', []);

/** For how many days the LMR of a collection stay locked. */
export const readTerm = async () =>
  Number(await readContract('factory', getContractConfig().factory, 'StakeRange', [])) / 86_400;

/** Pledges the `shown` amount of LMR in the factory for a collection of one's own. */
export async function createCollection(
  password: string,
  address: string,
  shown: bigint,
  progress: Say,
): Promise<void> {
  const signer = await getWallet(password, address);
  const { factory } = getContractConfig();
  const [own, amount] = await Promise.all([
    readContract('factory', factory, 'ownerToCollection', [signer.address]).catch(nothingIfRefused),
    readPledge(),
  ]);
  // The factory gives each account one collection, and the back end may not have heard of it yet.
  if (own && BigInt(own[0]) !== 0n) throw new UnfinishedError(strings('borvik.already_pledged'));
  if (amount > shown) throw new TextError(strings('borvik.price_changed'));
  progress(strings('borvik.approving'));
  await payLmr(signer, { spender: factory, price: amount }, () => {
    progress(strings('borvik.creating_collection'));
    const names = [generateRandomString(8), generateRandomString(5)] as const;
    return signer.send('factory', factory, 'createCollection', names, purchases.pledge());
  });
}
