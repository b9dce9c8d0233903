import type { Say } from 'app/components/shop/useBusySign';
import { AppLogger } from 'app/engine/AppLogger';
import { TextError } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { getContractConfig } from '../ChainConfig';
import { saleKeys } from '../holdings/saleKeys';
import type { AskRecord } from '../records/orders';
import { successToast } from '../texts/notices';
import { approveModule } from './approveModule';
import { getWallet } from './getWallet';
import { payLmr } from './payLmr';
import { purchases } from './purchaseOnce';
import { readContract } from './readContract';

/** Buys an NFT that is on offer, for a price in minimal units. */
export async function fillSellOrder(
  progress: Say,
  password: string,
  { tokenId, stage }: Pick<AskRecord, 'tokenId' | 'stage'>,
  buyer: string,
  price: bigint,
): Promise<void> {
  const { NFT, ask, lmr, erc20Helper } = getContractConfig();
  const terms = [NFT, BigInt(tokenId), lmr, price] as const;
  progress(strings('borvik.Load'));
  const signer = await getWallet(password, buyer);
  // The back end only says what is on offer.
  const [, , offered] = await readContract('cell', NFT, 'getDetailByTokenId', [BigInt(tokenId)]);
  if (Number(offered) !== stage) throw new TextError(strings('borvik.not_as_offered'));
  await approveModule(signer, progress, [
    strings('borvik.check_approve'),
    strings('borvik.check_nft_approve'),
  ]);
  progress(strings('borvik.approve_allowance'));
  await payLmr(signer, { spender: erc20Helper, price }, () => {
    progress(strings('borvik.fill_ask'));
    return signer.send('ask', ask, 'fillAsk', terms, purchases.offer(stage));
  });
  // In case the buyer once listed this same NFT. What is bought is bought, whether or not this succeeds.
  await saleKeys.forget(buyer, tokenId).catch(AppLogger.error);
  successToast(strings('borvik.buy_success'));
}
