import { getNativeBalance } from 'app/service/chain/balances';
import type { Whole } from 'app/service/chain/ContractCall';
import type { ContractSdk } from 'app/service/chain/ContractSdk';
import { OutcomeUnknownError } from 'app/service/chain/sendAndWait';
import { toDecimal } from 'kit/units/Decimal';
import { isAsShown, mostToPay } from './shownPrice';

/** With less BNB than this, the fees of a purchase cannot be paid. */
const LEAST_BNB = '0.001';

/**
 * Buys one service NFT from the proxy for no more than the `shown` LMR, and ends when it is in a block. The balances are
 * read from the chain, since those on show are rounded and may be some seconds old.
 */
export async function mintStage(
  sdk: ContractSdk,
  account: string,
  stage: Whole,
  shown: string | undefined,
  onStep: (step: 'approving' | 'minting') => void,
): Promise<'bought' | 'costsMore' | 'lacksLmr' | 'lacksBnb'> {
  const lmr = sdk.getLMRContract();
  const [price, balance, bnb] = await Promise.all([
    sdk.getMintUseMlr(stage),
    lmr.getBlance(),
    getNativeBalance(account),
  ]);
  if (!shown || !isAsShown(price, shown)) return 'costsMore';
  if (balance < price) return 'lacksLmr';
  if (toDecimal(bnb).lt(LEAST_BNB)) return 'lacksBnb';
  onStep('approving');
  try {
    await sdk.getProxyContract().buy(stage, { price, most: mostToPay(shown) }, () => onStep('minting'));
    return 'bought';
  } catch (failure) {
    // The proxy charges its current price, and the approval may have taken minutes.
    const isKnown = !(failure instanceof OutcomeUnknownError);
    if (isKnown && !isAsShown(await sdk.getMintUseMlr(stage).catch(() => price), shown)) return 'costsMore';
    throw failure;
  }
}
