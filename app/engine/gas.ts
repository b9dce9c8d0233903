import { Engine } from 'app/engine/Engine';
import { hexToBN, renderFromWei, toWei, weiToFiat } from 'app/engine/numbers';
import { TxTypeConstants } from 'app/engine/TransactionStatuses';
import { strings } from 'app/i18n/strings';
import type { TransactionData } from 'app/store/slices/transaction';
import { isRevert } from 'kit/rpc/errors';
import { query } from 'kit/rpc/query';
import { TRANSFER_FUNCTION_SIGNATURE } from './transactionData';

export { getValueFromWeiHex } from 'app/engine/conversions';

type Gwei = string | number;

export function apiEstimateModifiedToWEI(estimate: Gwei): bigint {
  return toWei(estimate, 'gwei');
}

export function convertApiValueToGWEI(value: Gwei): string {
  return parseInt(String(value), 10).toString();
}

export function getWeiGasFee(gasPrice: Gwei, gasLimit: Gwei = 21000): bigint {
  return apiEstimateModifiedToWEI(gasPrice) * BigInt(parseInt(String(gasLimit), 10));
}

export function getRenderableEthGasFee(gasPrice: Gwei, gasLimit: Gwei = 21000): string {
  return renderFromWei(getWeiGasFee(gasPrice, gasLimit));
}

export function getRenderableFiatGasFee(
  gasPrice: Gwei,
  conversionRate: number | null | undefined,
  currencyCode: string,
  gasLimit: Gwei = 21000,
): string | undefined {
  return weiToFiat(getWeiGasFee(gasPrice, gasLimit), conversionRate, currencyCode);
}

const waitUnits = [
  ['unit.week', 10080],
  ['unit.day', 1440],
  ['unit.hour', 60],
  ['unit.minute', 1],
] as const;

/** "1hr 30min" for 90 minutes: two units at most. */
export function parseWaitTime(minutes: number): string {
  let text = '';
  let remainder = minutes;
  for (const [unit, length] of waitUnits) {
    if (text.includes(' ')) break;
    const count = Math.floor(remainder / length);
    if (count) text += `${text && ' '}${count}${strings(unit)}`;
    remainder = minutes % length;
  }
  const seconds = (3 * Math.round(100 * remainder)) / 5;
  if (!text && seconds) text = `${Math.ceil(seconds)}${strings('unit.second')}`;
  return text.trim();
}

export interface GasNeed {
  gas: bigint;
  /** It would fail, or move nothing. */
  wouldRevert?: boolean;
  /** The node has not told. */
  isGuess?: boolean;
}

/** Some tokens answer "false" to a transfer that they do not make, in place of a revert. */
async function isDeclined({ from, to, data }: TransactionData): Promise<boolean> {
  if (!data?.startsWith(TRANSFER_FUNCTION_SIGNATURE)) return false;
  const node = Engine.context.TransactionController.ethQuery;
  const answer = await query<string>(node, 'call', [{ from, to, data }, 'latest']).catch(() => '');
  return /^0x0{64}$/.test(answer);
}

/** Estimates the gas limit. If that fails, it falls back to the gas of a plain transfer. */
export async function getGasLimit(transaction: TransactionData): Promise<GasNeed> {
  try {
    const [{ gas }, wouldRevert] = await Promise.all([
      Engine.context.TransactionController.estimateGas(transaction),
      isDeclined(transaction),
    ]);
    return { gas: hexToBN(gas), wouldRevert };
  } catch (error) {
    return {
      gas: hexToBN(TxTypeConstants.CUSTOM_GAS.DEFAULT_GAS_LIMIT),
      ...(isRevert(error) ? { wouldRevert: true } : { isGuess: true }),
    };
  }
}
