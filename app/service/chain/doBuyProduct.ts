import type { Address } from 'viem';
import type { Say } from 'app/components/shop/useBusySign';
import { strings } from 'app/i18n/strings';
import { getContractConfig } from '../ChainConfig';
import type { Whole } from './ContractCall';
import { getCollectionSigner } from './getCollectionSigner';
import { payLmr } from './payLmr';
import { purchases } from './purchaseOnce';

/**
 * Buys an institution's product for a price in minimal units of LMR. The factory does not tell its own beforehand, so it
 * is allowed to take `most`, and a dearer purchase reverts. Gives what was paid.
 */
export async function doBuyProduct(
  password: string,
  address: string,
  stage: Whole,
  collection: string,
  cost: { price: bigint; most: bigint },
  progress: Say,
): Promise<bigint> {
  const { factory } = getContractConfig();
  const signer = await getCollectionSigner(password, address, collection, progress);
  const terms = [collection as Address, BigInt(stage)] as const;
  return payLmr(signer, { spender: factory, ...cost }, () => {
    progress(strings('borvik.minting'));
    return signer.send('factory', factory, 'mint', terms, purchases.product(collection, stage));
  });
}
