import type { Address } from 'viem';
import type { Say } from 'app/components/shop/useBusySign';
import { getContractConfig } from '../ChainConfig';
import type { Whole } from './ContractCall';
import { getCollectionSigner } from './getCollectionSigner';
import { payLmr } from './payLmr';
import { finishEarlierPurchase } from './sendAndWait';

/**
 * Buys an institution's product for a price in minimal units of LMR. The factory does not tell its own beforehand, so it
 * is allowed to take `most`, and a dearer purchase reverts. False if an earlier try has succeeded instead.
 */
export async function doBuyProduct(
  password: string,
  address: string,
  stage: Whole,
  collection: string,
  cost: { price: bigint; most: bigint },
  progress: Say,
): Promise<boolean> {
  const { factory } = getContractConfig();
  const signer = await getCollectionSigner(password, address, collection, progress);
  const terms = [collection as Address, BigInt(stage)] as const;
  const purchase = `mint/${terms.join('/')}`.toLowerCase();
  if (await finishEarlierPurchase(address, purchase)) return false;
  await payLmr(signer, { purchase, spender: factory, ...cost }, () => {
    progress('Minting...');
    return signer.send('factory', factory, 'mint', terms, purchase);
  });
  return true;
}
