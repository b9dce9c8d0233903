import { clipLabel, LONGEST_SYMBOL } from '../rpc/clipLabel';
import {
  chainAddress,
  digits,
  either,
  flag,
  id,
  list,
  number,
  record,
  required,
  text,
  webAddress,
  type Shape,
} from '../shape/shapes';
import { toDecimal } from '../units/Decimal';
import { toHex } from '../units/toHex';

// The replies of the swaps service, as far as the wallet relies on them.

/** What a shape lets through, changed or refused by a second step. */
const then =
  <From, To>(shape: Shape<From>, step: (value: From) => To | undefined): Shape<To> =>
  value => {
    const read = shape(value);
    return read === undefined ? undefined : step(read);
  };

const between = (least: number, most: number, shape = number) =>
  then(shape, value => (value >= least && value <= most ? value : undefined));
const whole = then(digits, Number);
const matching = (pattern: RegExp, limit: number) =>
  then(text(limit), value => (pattern.test(value) ? value.toLowerCase() : undefined));
const name = (longest?: number) => then(text(), value => clipLabel(value, longest) || undefined);

const address = then(chainAddress, value => value.toLowerCase());
const quantity = then(either(matching(/^0x[0-9a-f]+$/i, 66), digits), value => toHex(BigInt(value)));
const gas = between(21_000, 30_000_000, whole);
const coins = then(between(0, Infinity), value => toDecimal(value).toFixed());

const tokenFields = {
  address: required(address),
  symbol: required(name(LONGEST_SYMBOL)),
  decimals: required(between(0, 77, whole)),
  name: name(),
  iconUrl: webAddress,
};

export const tokenReply = record(tokenFields);

export const tokensReply = list(
  record({ ...tokenFields, occurrences: whole, aggregators: list(text(100), 50) }),
  20_000,
);

export const topAssetsReply = list(record({ address: required(address) }));

const source = record({
  title: required(name()),
  color: matching(/^#[0-9a-f]{6}$/i, 7),
  iconPng: webAddress,
});

export const sourcesReply = (value: unknown) => {
  if (!record({})(value)) return undefined;
  const entries = Object.entries(value as object).slice(0, 50);
  return Object.fromEntries(
    entries.flatMap(([key, entry]) => {
      const read = source(entry);
      return read ? [[key, read] as const] : [];
    }),
  );
};

export const statusReply = (chainId: string): Shape<boolean> =>
  then(
    record({
      [chainId]: either(
        flag,
        then(record({ mobile_active: flag }), entry => entry.mobile_active),
      ),
    }),
    status => status[chainId] ?? false,
  );

const transaction = record({
  from: required(address),
  to: required(address),
  data: required(matching(/^0x([0-9a-f]{2})*$/i, 200_000)),
  value: quantity,
  gas: quantity,
});

const priceSlippage = record({
  bucket: text(20),
  ratio: number,
  calculationError: text(),
  sourceAmountInETH: coins,
  destinationAmountInETH: coins,
});

const quote = record({
  aggregator: required(then(id, String)),
  aggType: text(20),
  sourceAmount: required(digits),
  destinationAmount: required(digits),
  slippage: between(0, 100),
  fee: between(0, 100),
  trade: required(transaction),
  gasEstimate: gas,
  gasMultiplier: between(1, 10),
  maxGas: required(gas),
  fetchTime: number,
  destinationTokenRate: between(Number.MIN_VALUE, Infinity),
  // A quote that was not compared with the market must not pass for a fair one.
  priceSlippage: required(value => priceSlippage(value) ?? { calculationError: 'Not compared' }),
});

export const quotesReply = record({
  refreshSeconds: between(1, 3600),
  approval: transaction,
  quotes: required(list(quote, 50)),
});
