import type { Whole } from 'app/service/chain/ContractCall';
import type { ContractSdk } from 'app/service/chain/ContractSdk';
import { LacksLmrError } from 'app/service/chain/payLmr';
import { OutcomeUnknownError } from 'app/service/chain/sendAndWait';
import { isAsShown, mostToPay } from './shownPrice';

/**
 * Buys one service NFT from the proxy for no more than the `shown` LMR. Gives what was paid, in minimal units, when it is in
 * a block, or else why nothing was bought.
 */
export async function mintStage(
  sdk: ContractSdk,
  stage: Whole,
  shown: string | undefined,
  onStep: (step: 'approving' | 'minting') => void,
): Promise<bigint | 'costsMore' | 'lacksLmr'> {
  const price = await sdk.getMintUseMlr(stage);
  if (!shown || !isAsShown(price, shown)) return 'costsMore';
  onStep('approving');
  try {
    const cost = { price, most: mostToPay(shown) };
    return await sdk.getProxyContract().buy(stage, cost, () => onStep('minting'));
  } catch (failure) {
    if (failure instanceof LacksLmrError) return 'lacksLmr';
    // The proxy charges its current price, and the approval may have taken minutes.
    const isKnown = !(failure instanceof OutcomeUnknownError);
    if (isKnown && !isAsShown(await sdk.getMintUseMlr(stage).catch(() => price), shown)) return 'costsMore';
    throw failure;
  }
}
