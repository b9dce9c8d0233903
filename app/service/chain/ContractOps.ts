import type { Address } from 'viem';
import { strings } from 'app/i18n/strings';
import { nothingIfRefused } from 'kit/rpc/ContractReader';
import { getContractConfig } from '../ChainConfig';
import type { Say } from '../page/useBusySign';
import { failureToast, infoToast } from '../texts/notices';
import { ensureAllowance, limitAllowance } from './allowance';
import { encodeCall, type Whole } from './ContractCall';
import { failureText } from './failureText';
import { getWallet } from './getWallet';
import { AlreadyPledgedError, pledge } from './pledge';
import { readContract } from './readContract';
import { isRetry, OutcomeUnknownError } from './sendAndWait';

const factory = () => getContractConfig().factory;

/**
 * Checks that the factory created this collection. Its address comes from the back end, and a contract with an
 * allowance could take all of the user's LMR.
 */
async function checkCollection(collection: string): Promise<void> {
  const detail = await readContract('factory', factory(), 'queryDetailByCollectionAddress', [
    collection as Address,
  ]).catch(nothingIfRefused);
  const isKnown =
    detail && BigInt(detail.collection) !== 0n && BigInt(detail.collection) === BigInt(collection);
  if (!isKnown) throw new Error(strings('borvik.unknown_collection'));
}

/** The signer for work on a collection that the factory knows. */
async function signerFor(password: string, address: string, collection: string, progress: Say) {
  progress('Waiting...');
  const signer = await getWallet(password, address);
  await checkCollection(collection);
  progress('Approving...');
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
  const signer = await signerFor(password, address, collection, progress);
  await ensureAllowance(signer, factory());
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
 * Operations on the factory and on institutions' collections. Each resolves when its last transaction is mined, and
 * rejects on failure unless noted. `progress` gets the text of each step; `useBusySign` hides the indicator at the end.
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

  /**
   * Buys a product for no more than `limit`, in minimal units of LMR. The factory tells no price beforehand, so it is
   * allowed to take only that much, and a dearer purchase reverts.
   */
  async doBuyProduct(
    password: string,
    address: string,
    stage: Whole,
    collection: string,
    limit: bigint,
    progress: Say,
  ): Promise<true> {
    const signer = await signerFor(password, address, collection, progress);
    const terms = [collection as Address, BigInt(stage)] as const;
    // A retry only resumes the first attempt, whose allowance has already been set.
    if (!(await isRetry({ from: address, to: factory(), data: encodeCall('factory', 'mint', terms) })))
      await limitAllowance(signer, factory(), limit);
    progress('Minting...');
    await signer.send('factory', factory(), 'mint', terms);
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
    const signer = await signerFor(password, address, collection, progress);
    await ensureAllowance(signer, collection);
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
    const signer = await signerFor(password, address, collection, progress);
    await ensureAllowance(signer, collection);
    progress('unlocking...');
    await signer.send('collection', collection, 'unlock', [BigInt(tokenId)]);
    return true;
  },

  /** Puts more of a product on sale. */
  setProductAmount,

  /** Like `setProductAmount`, but resolves with false instead of rejecting. */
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
