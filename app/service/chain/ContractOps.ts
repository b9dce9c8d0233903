import type { Address } from 'viem';
import { strings } from 'app/i18n/strings';
import { nothingIfRefused } from 'kit/rpc/ContractReader';
import { getContractConfig } from '../ChainConfig';
import type { Say } from '../page/useBusySign';
import { infoToast } from '../texts/notices';
import type { Whole } from './ContractCall';
import { getWallet } from './getWallet';
import { payLmr } from './payLmr';
import { AlreadyPledgedError, pledge } from './pledge';
import { readContract } from './readContract';
import { finishEarlierPurchase } from './sendAndWait';
import { tellFailure } from './tellFailure';

const factory = () => getContractConfig().factory;

/** Nobody tells the pledge for stock beforehand. */
const ANY_AMOUNT = 99_999_999_999n * 10n ** 18n;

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
  const terms = [collection as Address, BigInt(stage), BigInt(amount)] as const;
  const purchase = `stakeStage/${terms.join('/')}`.toLowerCase();
  await payLmr(signer, { purchase, spender: factory(), price: 0n, most: ANY_AMOUNT }, () => {
    progress('Setting...');
    return signer.send('factory', factory(), 'stakeStage', terms, purchase);
  });
  infoToast('success!');
  return true;
}

/**
 * Operations on the factory and on institutions' collections. Each resolves when its last transaction is mined, and
 * rejects on failure unless noted. `progress` gets the text of each step; `useBusySign` hides the indicator at the end.
 */
export const ContractOps = {
  /**
   * Pledges this much LMR, in minimal units, for a collection of one's own. Tells the user how it went, and never
   * rejects.
   */
  async createCollection(password: string, address: string, amount: bigint, progress: Say): Promise<boolean> {
    try {
      await pledge(await getWallet(password, address), amount, progress);
      infoToast('success');
      return true;
    } catch (failure) {
      if (failure instanceof AlreadyPledgedError) infoToast(failure.message);
      else tellFailure('failed to create collection, please try later\n', failure);
      return false;
    }
  },

  /**
   * Buys a product for a price in minimal units of LMR. The factory does not tell its own beforehand, so it is allowed
   * to take `most`, and a dearer purchase reverts. False if an earlier try has succeeded instead.
   */
  async doBuyProduct(
    password: string,
    address: string,
    stage: Whole,
    collection: string,
    cost: { price: bigint; most: bigint },
    progress: Say,
  ): Promise<boolean> {
    const signer = await signerFor(password, address, collection, progress);
    const terms = [collection as Address, BigInt(stage)] as const;
    const purchase = `mint/${terms.join('/')}`.toLowerCase();
    if (await finishEarlierPurchase(address, purchase)) return false;
    await payLmr(signer, { purchase, spender: factory(), ...cost }, () => {
      progress('Minting...');
      return signer.send('factory', factory(), 'mint', terms, purchase);
    });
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
