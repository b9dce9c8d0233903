import {
  balanceToFiat,
  balanceToFiatNumber,
  fiatNumberToTokenMinimalUnit,
  fromTokenMinimalUnit,
} from 'app/engine/numbers';
import { readAmount } from 'app/engine/readAmount';
import type { AssetRecord } from 'app/store/slices/transaction';
import { Decimal, toDecimal } from 'kit/units/Decimal';
import { decimalsOf } from '../transfer/decimalsOf';

/** What an asset is worth. */
export interface Price {
  /** Fiat for one coin. */
  conversionRate: number;
  /** The price of one unit of the asset, in native coins. */
  exchangeRate: number;
  currency: string;
}

/** What stands in the amount field. */
export interface AmountEntry {
  text: string;
  /** The text is fiat money, as long as the asset has a price. */
  inFiat: boolean;
  /** The exact amount, when the screen filled in the text itself and had to round it. */
  units?: bigint;
}

/** An amount converted from fiat is truncated to this many decimals. */
const CONVERTED_DECIMALS = 5;
const MAX_DECIMALS = 3;

const cut = (units: bigint, decimals: number, kept: number) =>
  units - (units % 10n ** BigInt(Math.max(0, decimals - kept)));

const fiatOf = (units: bigint, asset: AssetRecord, { conversionRate, exchangeRate }: Price) =>
  toDecimal(
    balanceToFiatNumber(fromTokenMinimalUnit(units, decimalsOf(asset)), conversionRate, exchangeRate),
  );

/** The minimal units that an entry stands for; nothing when it is no amount. */
export function unitsOf(
  entry: AmountEntry,
  asset: AssetRecord,
  price?: Price,
  convertedDecimals = CONVERTED_DECIMALS,
): bigint | undefined {
  const decimals = decimalsOf(asset);
  if (!entry.inFiat) return readAmount(entry.text, decimals);
  if (entry.units !== undefined) return entry.units;
  const fiat = readAmount(entry.text, 18);
  if (fiat === undefined || !price) return undefined;
  const units = fiatNumberToTokenMinimalUnit(
    fromTokenMinimalUnit(fiat, 18),
    price.conversionRate,
    price.exchangeRate,
    decimals,
  );
  return cut(units, decimals, convertedDecimals) || units;
}

/** What an amount is worth, with its currency. */
export const renderWorth = (units: bigint, asset: AssetRecord, price: Price): string | undefined =>
  balanceToFiat(
    fromTokenMinimalUnit(units, decimalsOf(asset)),
    price.conversionRate,
    price.exchangeRate,
    price.currency,
  );

/** The same amount, written in the other unit. */
export function switchUnit(entry: AmountEntry, asset: AssetRecord, price: Price): AmountEntry {
  const units = unitsOf(entry, asset, price);
  if (!units) return { text: '', inFiat: !entry.inFiat };
  if (entry.inFiat) return { text: fromTokenMinimalUnit(units, decimalsOf(asset)), inFiat: false };
  return { text: fiatOf(units, asset, price).toFixed(), inFiat: true, units };
}

/**
 * All that is available, cut to three decimals unless that would leave nothing of it. With a price it is written in
 * fiat.
 */
export function maxEntry(available: bigint, asset: AssetRecord, price?: Price): AmountEntry {
  const decimals = decimalsOf(asset);
  const all = available > 0n ? available : 0n;
  const rounded = cut(all, decimals, MAX_DECIMALS);
  const units = rounded || all;
  if (price)
    return {
      text: fiatOf(units, asset, price).toFixed(MAX_DECIMALS, Decimal.ROUND_DOWN),
      inFiat: true,
      units,
    };
  const text = fromTokenMinimalUnit(units, decimals);
  const shown = units === rounded ? toDecimal(text).toFixed(Math.min(decimals, MAX_DECIMALS)) : text;
  return { text: shown, inFiat: false };
}
