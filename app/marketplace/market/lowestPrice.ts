import type { StagePrice } from 'app/service/records/orders';

/** What the cheapest NFT of a stage is offered for, or "--" when none is. */
export const lowestPrice = (prices: StagePrice[] | undefined, stage: number | undefined) =>
  prices?.findLast(one => one.stage === stage)?.price.toFixed(1) ?? '--';
