import type { SwapsConfig } from '../controllers/SwapsController';
import type { Provider } from '../rpc/Provider';
import { isRevert } from '../rpc/errors';
import { query } from '../rpc/query';
import { toBigInt } from '../units/toBigInt';
import { NATIVE_SWAPS_TOKEN_ADDRESS } from './nativeSwapsToken';
import type { FetchParams, Quote, SwapsTransaction } from './Quote';
import { quotesReply } from './replies';
import { askAboutChain } from './swapsService';

const ALLOWANCE = '0xdd62ed3e';
const APPROVE = '0x095ea7b3';
const USUAL_REFRESH_SECONDS = 30;

interface QuoteRound {
  quotes: Quote[];
  approval: SwapsTransaction | null;
  /** Takes an earlier allowance back, for a token that refuses to replace one. */
  approvalReset: SwapsTransaction | null;
  refreshSeconds: number;
}

const word = (address: string) => address.slice(2).toLowerCase().padStart(64, '0');
const sellsCoin = ({ sourceToken }: FetchParams) => sourceToken === NATIVE_SWAPS_TOKEN_ADDRESS;

/**
 * Fetches one round of quotes. Their transactions are later signed without another review, so only those that match the
 * request are kept: from the user's account, to the swaps contract, for the same amount.
 */
export async function fetchQuotes(config: SwapsConfig, params: FetchParams): Promise<QuoteRound> {
  const { provider, chainId = '', contracts } = config;
  const contract = contracts?.[chainId]?.toLowerCase();
  if (!provider || !contract) throw new Error('This network has no swaps contract');
  const { sourceToken, destinationToken, sourceAmount, slippage, walletAddress } = params;
  const asked = { sourceToken, destinationToken, sourceAmount, slippage: String(slippage), walletAddress };

  const [reply, allowance] = await Promise.all([
    askAboutChain(config, `quotes?${new URLSearchParams(asked)}`, quotesReply),
    sellsCoin(params) ? undefined : readAllowance(provider, params, contract),
  ]);
  const quotes = reply.quotes.filter(quote => isAskedTrade(quote, params, contract));
  const refreshSeconds = reply.refreshSeconds ?? USUAL_REFRESH_SECONDS;
  if (!quotes.length || allowance === undefined || allowance >= BigInt(sourceAmount))
    return { quotes, approval: null, approvalReset: null, refreshSeconds };
  const { approval } = reply;
  if (!approval || !isAskedApproval(approval, params, contract))
    throw new Error('The quotes came without a fitting approval');
  const approvalReset = await findReset(provider, approval, allowance);
  return { quotes, approval, approvalReset, refreshSeconds };
}

async function readAllowance(provider: Provider, params: FetchParams, contract: string): Promise<bigint> {
  const call = { to: params.sourceToken, data: ALLOWANCE + word(params.walletAddress) + word(contract) };
  const answer = await query<string>(provider, 'call', [call, 'latest']);
  return BigInt(answer.slice(0, 66));
}

/**
 * Tries the approval out, since the trade is sent right behind it. Rejects if it would fail, also after what is left of
 * an earlier allowance has been taken back.
 */
async function findReset(
  provider: Provider,
  approval: SwapsTransaction,
  allowance: bigint,
): Promise<SwapsTransaction | null> {
  const tryOut = ({ from, to, data }: SwapsTransaction) =>
    query(provider, 'call', [{ from, to, data }, 'latest']);
  try {
    await tryOut(approval);
    return null;
  } catch (error) {
    if (!allowance || !isRevert(error)) throw error;
    const reset = { ...approval, data: approval.data.slice(0, -64) + word('0x') };
    await tryOut(reset);
    return reset;
  }
}

function isAskedTrade({ trade, ...quote }: Quote, params: FetchParams, contract: string): boolean {
  const amount = BigInt(params.sourceAmount);
  return (
    trade.from === params.walletAddress.toLowerCase() &&
    trade.to === contract &&
    BigInt(quote.sourceAmount) === amount &&
    BigInt(quote.destinationAmount) > 0n &&
    (quote.slippage ?? 0) <= params.slippage &&
    // A `value` above the amount sold is the aggregator's charge, and is counted as part of the fee.
    toBigInt(trade.value) >= (sellsCoin(params) ? amount : 0n)
  );
}

function isAskedApproval(approval: SwapsTransaction, params: FetchParams, contract: string): boolean {
  const { from, to, data, value, gas } = approval;
  const beginning = APPROVE + word(contract);
  return (
    from === params.walletAddress.toLowerCase() &&
    to === params.sourceToken.toLowerCase() &&
    !toBigInt(value) &&
    toBigInt(gas) > 0n &&
    data.startsWith(beginning) &&
    data.length === beginning.length + 64 &&
    BigInt(`0x${data.slice(beginning.length)}`) >= BigInt(params.sourceAmount)
  );
}
