import type { StagePrice } from 'app/service/records/orders';

/** What the cheapest NFT of a stage is offered for, or "--" when none is. */
export const lowestPrice = (prices: StagePrice[] | undefined, stage: number | undefined) =>
  prices
    ?.filter(one => one.stage === stage)
    .at(-1)
    ?.price.toFixed(1) ?? '--';
