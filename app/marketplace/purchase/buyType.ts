export const CASH = 0;
export const TOKEN = 1;

/** The way to pay, which is also the place of its tab. */
export type BuyType = typeof CASH | typeof TOKEN;
