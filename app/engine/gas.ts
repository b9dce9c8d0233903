import { Engine } from 'app/engine/Engine';
import { hexToBN, renderFromWei, toWei, weiToFiat } from 'app/engine/numbers';
import { TxTypeConstants } from 'app/engine/TransactionStatuses';
import { strings } from 'app/i18n/strings';
import { isRevert } from 'kit/rpc/errors';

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
  /** The call fails at present. */
  wouldRevert?: boolean;
  /** Why the node has not told. */
  failure?: unknown;
}

/** Estimates the gas limit. If that fails, it falls back to the gas of a plain transfer. */
export async function getGasLimit(transaction: object): Promise<GasNeed> {
  try {
    const { gas } = await Engine.context.TransactionController.estimateGas(transaction);
    return { gas: hexToBN(gas) };
  } catch (error) {
    return {
      gas: hexToBN(TxTypeConstants.CUSTOM_GAS.DEFAULT_GAS_LIMIT),
      ...(isRevert(error) ? { wouldRevert: true } : { failure: error }),
    };
  }
}
