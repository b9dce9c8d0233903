import type { Address } from 'viem';
import type { Say } from 'app/components/shop/useBusySign';
import { strings } from 'app/i18n/strings';
import { getContractConfig } from '../ChainConfig';
import { infoToast } from '../texts/notices';
import type { Whole } from './ContractCall';
import { getCollectionSigner } from './getCollectionSigner';
import { payLmr } from './payLmr';

/** Nobody tells the pledge for stock beforehand. */
const ANY_AMOUNT = 99_999_999_999n * 10n ** 18n;

/** Puts more of an institution's product on sale. */
export async function setProductAmount(
  password: string,
  address: string,
  stage: Whole,
  collection: string,
  amount: Whole,
  progress: Say,
): Promise<true> {
  const { factory } = getContractConfig();
  const signer = await getCollectionSigner(password, address, collection, progress);
  const terms = [collection as Address, BigInt(stage), BigInt(amount)] as const;
  const purchase = `stakeStage/${terms.join('/')}`.toLowerCase();
  await payLmr(signer, { spender: factory, price: 0n, most: ANY_AMOUNT }, () => {
    progress(strings('mechanism.setting'));
    return signer.send('factory', factory, 'stakeStage', terms, purchase);
  });
  infoToast(strings('mechanism.set_done'));
  return true;
}

/** Like `setProductAmount`, but resolves with false instead of rejecting. */
export const stakeStage = (...given: Parameters<typeof setProductAmount>): Promise<boolean> =>
  setProductAmount(...given).catch(() => false);
