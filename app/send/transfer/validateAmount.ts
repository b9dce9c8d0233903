import { safeToChecksumAddress } from 'app/engine/addresses';
import { renderFromWei } from 'app/engine/numbers';
import { getTicker } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import type { Amount, AssetRecord, TransactionData } from 'app/store/slices/transaction';
import { toDecimal } from 'kit/units/Decimal';
import { toBigInt } from 'kit/units/toBigInt';
import { readTransfer } from './readTransfer';

export interface Shortfall {
  /** For the user. */
  message: string;
  /** The shortfall is in the native coin, so the user can be offered to buy more. */
  over: boolean;
  /** More funds would not help, so the notice offers no link. */
  hasNoRemedy?: boolean;
}

export const nodeUnreachable = (): Shortfall => ({
  message: strings('wallet.network_unreachable'),
  over: false,
  hasNoRemedy: true,
});

const isNumber = (value: unknown) => value !== null && toDecimal(value).isFinite();

/** Returns why the sender cannot pay, or undefined if the funds are sufficient. */
export function validateAmount({
  asset,
  transaction,
  total,
  accounts,
  tokenBalance,
  ticker,
}: {
  asset: AssetRecord;
  /** The transaction, whose `from` is the payer. */
  transaction: TransactionData;
  /** Wei that leave the account at most: the amount in the coin and the fee. */
  total: bigint;
  /** Coin balances by checksummed address. */
  accounts: Record<string, { balance?: string } | undefined>;
  /** What the sender holds of the token, in minimal units; missing while nobody knows. */
  tokenBalance?: Amount;
  ticker?: string;
}): Shortfall | undefined {
  const { from, value } = transaction;
  const isToken = !asset.isETH && !asset.tokenId;
  const tokens = isToken ? readTransfer(asset, transaction)?.amount : 0n;
  if (!isNumber(value) || tokens === undefined)
    return { message: strings('transaction.invalid_amount'), over: false };

  const held = isToken ? tokenBalance : accounts[safeToChecksumAddress(from) ?? '']?.balance;
  if (held === undefined || !isNumber(held))
    return { message: strings('wallet.unable_to_load'), over: false, hasNoRemedy: true };

  if (isToken) {
    if (toBigInt(held) >= tokens) return undefined;
    const token = asset.symbol || 'ERC20';
    return { message: strings('transaction.insufficient_tokens', { token }), over: false };
  }
  const missing = total - toBigInt(held);
  if (missing <= 0n) return undefined;
  const amount = renderFromWei(missing);
  const message = strings('transaction.insufficient_amount', { amount, tokenSymbol: getTicker(ticker) });
  return { message, over: true };
}
