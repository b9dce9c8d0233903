/*
 * Prices coins in a chosen currency and tokens in their chain's own coin, from one fixed table of
 * dollar values. Either price is a quotient of two entries, so no table of pairs is needed.
 */
import { notFound, type Service } from '../Service';
import type { World } from '../World';

/** Dollars for one unit, by lower-case code: coins and currencies alike. */
export const dollars: Record<string, number> = {
  ...{
    bnb: 300,
    eth: 2000,
    matic: 0.8,
    btc: 43_000,
    lmr: 0.5,
    busd: 1,
    usdt: 1,
    usdc: 1,
    dai: 1,
    sai: 1,
    six: 1,
  },
  ...{ usd: 1, eur: 1.09, gbp: 1.27, aud: 0.66, cad: 0.74, nzd: 0.61, sgd: 0.75, hkd: 0.128, jpy: 0.0068 },
  ...{ inr: 0.012, idr: 0.000064, php: 0.018, rub: 0.011, uah: 0.026, krw: 0.00076, cny: 0.14, twd: 0.032 },
  ...{ '1st': 0.3, adt: 0.02, adx: 0.18, ant: 5.9, bat: 0.24, bnt: 0.72, cfi: 0.01, crb: 0.02, cvc: 0.09 },
  ...{ dash: 31, dgd: 95, etc: 21, fun: 0.005, gno: 210, gnt: 0.25, gup: 0.004, hmq: 0.003, lgd: 0.05 },
  ...{ lsk: 1.3, ltc: 71, lun: 0.04, mco: 4, mtl: 1.5, myst: 0.2, nmr: 22, omg: 0.7, pay: 0.01, ptoy: 0.002 },
  ...{ qrl: 0.3, qtum: 3.2, rep: 1.1, rlc: 1.9, sc: 0.008, sngls: 0.002, snt: 0.04, steem: 0.22, storj: 0.6 },
  ...{ time: 19, tkn: 0.2, trst: 0.01, wings: 0.01, xem: 0.037, xlm: 0.12, xmr: 160, xrp: 0.56, zec: 28 },
};

/**
 * Twelve significant digits hide floating-point noise yet keep tiny prices, which a fixed number
 * of decimals would cut to zero.
 */
const round = (value: number) => Number(value.toPrecision(12));

/** What coins and tokens are worth. Prices stand still, so that a test can count on them. */
export const prices = ({ chains }: World): Service => ({
  routes: {
    'GET /coins/:coin': ({ params, query }) => {
      const coin = dollars[params.coin.toLowerCase()];
      const currency = dollars[(query.get('currency') ?? 'usd').toLowerCase()];
      // 300 for bnb over 1.09 for eur gives 275.229357798. A code missing from the table on either
      // side means not found.
      return coin && currency ? { price: round(coin / currency) } : notFound();
    },
    'GET /tokens/:chain': ({ params, query }) => {
      const chain = chains[Number(params.chain)];
      // An unknown chain passes undefined through to the lookup, which then finds no coin.
      const coin = dollars[chain?.ticker.toLowerCase()];
      const asked = (query.get('addresses') ?? '').toLowerCase().split(',');
      // Without a priced coin the list is empty, which also keeps chain.tokens from being read on
      // a missing chain. Tokens that were not asked for or have no price are left out, not
      // reported as zero.
      const found = (coin ? chain.tokens : []).filter(
        token => asked.includes(token.address.toLowerCase()) && dollars[token.symbol.toLowerCase()],
      );
      // Keys are lower-cased whatever case was asked for. A one-dollar token on a chain whose coin
      // is worth 300 gets 0.00333333333333.
      return Object.fromEntries(
        found.map(token => [token.address.toLowerCase(), round(dollars[token.symbol.toLowerCase()] / coin)]),
      );
    },
  },
});
