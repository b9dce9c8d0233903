import type { StagePrice } from 'app/service/records/orders';

/** What the cheapest NFT of a stage is offered for, or "--" when none is. */
export function lowestPrice(prices: StagePrice[] | undefined, stage: number | undefined): string {
  const price = prices?.findLast(one => one.stage === stage)?.price;
  return price === undefined ? '--' : `${price.toFixed(1)} LMR`;
}
