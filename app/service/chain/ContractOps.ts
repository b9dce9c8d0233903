import type { Address } from 'viem';
import { strings } from 'app/i18n/strings';
import { nothingIfRefused } from 'kit/rpc/ContractReader';
import { getContractConfig } from '../ChainConfig';
import type { Say } from '../page/useBusySign';
import { failureToast, infoToast } from '../texts/notices';
import { ensureAllowance } from './allowance';
import type { Whole } from './ContractCall';
import { failureText } from './failureText';
import { getWallet } from './getWallet';
import { AlreadyPledgedError, pledge } from './pledge';
import { readContract } from './readContract';
import { OutcomeUnknownError } from './sendAndWait';

const factory = () => getContractConfig().factory;

/** The back end names the collections, and whoever holds an allowance can take all LMR: the factory must vouch for it. */
async function checkCollection(collection: string): Promise<void> {
  const detail = await readContract('factory', factory(), 'queryDetailByCollectionAddress', [
    collection as Address,
  ]).catch(nothingIfRefused);
  const isKnown =
    detail && BigInt(detail.collection) !== 0n && BigInt(detail.collection) === BigInt(collection);
  if (!isKnown) throw new Error(strings('borvik.unknown_collection'));
}

/** The signer for work on a collection, with the allowance that `spender` needs for it. */
async function prepare(
  password: string,
  address: string,
  collection: string,
  spender: string,
  progress: Say,
) {
  progress('Waiting...');
  const signer = await getWallet(password, address);
  await checkCollection(collection);
  progress('Approving...');
  await ensureAllowance(signer, spender);
  return signer;
}

async function setProductAmount(
  password: string,
  address: string,
  stage: Whole,
  collection: string,
  amount: Whole,
  progress: Say,
): Promise<true> {
  const signer = await prepare(password, address, collection, factory(), progress);
  progress('Setting...');
  await signer.send('factory', factory(), 'stakeStage', [
    collection as Address,
    BigInt(stage),
    BigInt(amount),
  ]);
  infoToast('success!');
  return true;
}

/**
 * The factory and the collections of the institutions. An operation ends when its last transaction is in a block,
 * and rejects unless it says otherwise. `progress` gets the text of each step; the page's run hides the sign.
 */
export const ContractOps = {
  /** Pledges LMR for a collection of one's own. Tells the user how it went, and never rejects. */
  async createCollection(password: string, address: string, progress: Say): Promise<boolean> {
    try {
      await pledge(await getWallet(password, address), progress);
      infoToast('success');
      return true;
    } catch (failure) {
      // In these two cases the collection may well exist, so they must not be called a failure.
      if (failure instanceof OutcomeUnknownError || failure instanceof AlreadyPledgedError)
        infoToast(failure.message);
      else failureToast(`failed to create collection, please try later\n${failureText(failure)}`);
      return false;
    }
  },

  async doBuyProduct(
    password: string,
    address: string,
    stage: Whole,
    collection: string,
    progress: Say,
  ): Promise<true> {
    const signer = await prepare(password, address, collection, factory(), progress);
    progress('Minting...');
    await signer.send('factory', factory(), 'mint', [collection as Address, BigInt(stage)]);
    return true;
  },

  async lockCollection(
    password: string,
    address: string,
    collection: string,
    tokenId: Whole,
    orderId: Whole,
    progress: Say,
  ): Promise<true> {
    const signer = await prepare(password, address, collection, collection, progress);
    progress('locking...');
    await signer.send('collection', collection, 'lock', [BigInt(tokenId), BigInt(orderId)]);
    return true;
  },

  async unlockCollection(
    password: string,
    address: string,
    collection: string,
    tokenId: Whole,
    progress: Say,
  ): Promise<true> {
    const signer = await prepare(password, address, collection, collection, progress);
    progress('unlocking...');
    await signer.send('collection', collection, 'unlock', [BigInt(tokenId)]);
    return true;
  },

  /** Puts more of a product on sale. */
  setProductAmount,

  /** The same, with false in place of a rejection. */
  stakeStage: (...given: Parameters<typeof setProductAmount>): Promise<boolean> =>
    setProductAmount(...given).catch(() => false),

  /** Adds a stage to a collection, always with the same name and price. */
  async setProductPrice(password: string, address: string, collection: string, progress: Say): Promise<true> {
    const signer = await getWallet(password, address);
    progress('Setting...');
    await signer.send('factory', factory(), 'addStageRecord', [
      'b63_8mlk',
      collection as Address,
      1_000_000_000n,
    ]);
    infoToast('success!');
    return true;
  },
};
