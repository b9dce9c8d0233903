import { hasFees } from 'app/service/chain/balances';
import type { Whole } from 'app/service/chain/ContractCall';
import type { ContractSdk } from 'app/service/chain/ContractSdk';
import { OutcomeUnknownError } from 'app/service/chain/sendAndWait';
import { isAsShown, mostToPay } from './shownPrice';

/**
 * Buys one service NFT from the proxy for no more than the `shown` LMR. Gives what was paid, in minimal units, when it is in
 * a block, or else why nothing was bought. The balances are read from the chain, since those on show are rounded and may be
 * some seconds old.
 */
export async function mintStage(
  sdk: ContractSdk,
  account: string,
  stage: Whole,
  shown: string | undefined,
  onStep: (step: 'approving' | 'minting') => void,
): Promise<bigint | 'costsMore' | 'lacksLmr' | 'lacksBnb'> {
  const lmr = sdk.getLMRContract();
  const [price, balance, canSend] = await Promise.all([
    sdk.getMintUseMlr(stage),
    lmr.getBlance(),
    hasFees(account),
  ]);
  if (!shown || !isAsShown(price, shown)) return 'costsMore';
  if (balance < price) return 'lacksLmr';
  if (!canSend) return 'lacksBnb';
  onStep('approving');
  try {
    const cost = { price, most: mostToPay(shown) };
    return await sdk.getProxyContract().buy(stage, cost, () => onStep('minting'));
  } catch (failure) {
    // The proxy charges its current price, and the approval may have taken minutes.
    const isKnown = !(failure instanceof OutcomeUnknownError);
    if (isKnown && !isAsShown(await sdk.getMintUseMlr(stage).catch(() => price), shown)) return 'costsMore';
    throw failure;
  }
}
