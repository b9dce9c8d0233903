/*
 * Suggests fees for a chain by asking its node on each request, with nothing cached. One route
 * derives three speeds from the latest block's base fee; the other derives three plain gas prices
 * from the node's single one. Amounts are in gwei and leave as strings.
 */
import { formatGwei, type Hex } from 'viem';
import { notFound, type Service } from '../Service';
import type { World } from '../World';

/**
 * The factor leaves room for the base fee to rise, and the tip is added on top in gwei.
 */
const speeds = {
  low: { tip: 1, factor: 1.1, min: 15_000, max: 60_000 },
  medium: { tip: 1.5, factor: 1.4, min: 15_000, max: 45_000 },
  high: { tip: 2, factor: 1.8, min: 0, max: 15_000 },
};

/** Fees that fit what the node asks for at this moment. */
export const gas = ({ chains }: World): Service => ({
  routes: {
    'GET /networks/:chain/suggestedGasFees': async ({ params }) => {
      const block = await chains[Number(params.chain)]?.rpc('eth_getBlockByNumber', 'latest', false);
      // Covers an unknown chain as well as a block without a base fee. A base fee of "0x0" is a
      // non-empty string and passes.
      if (!block?.baseFeePerGas) return notFound();
      const base = Number(formatGwei(BigInt(block.baseFeePerGas)));
      // With a base fee of 10, medium allows 10 * 1.4 + 1.5 = 15.5. Nine decimals are kept because
      // a gwei has no finer part than one wei.
      const fees = Object.entries(speeds).map(([name, { tip, factor, min, max }]) => [
        name,
        {
          suggestedMaxPriorityFeePerGas: String(tip),
          suggestedMaxFeePerGas: String(Number((base * factor + tip).toFixed(9))),
          minWaitTimeEstimate: min,
          maxWaitTimeEstimate: max,
        },
      ]);
      return { ...Object.fromEntries(fees), estimatedBaseFee: String(base) };
    },
    'GET /networks/:chain/gasPrices': async ({ params }) => {
      const price = await chains[Number(params.chain)]?.rpc<Hex>('eth_gasPrice');
      if (!price) return notFound();
      // The node's rounded price is reported as low, and the others lie above it: 5 gives 5, 6 and
      // 10. The floor of 1 keeps cheap chains from offering zero; there the answer is 1, 2 and 2.
      const medium = Math.max(1, Math.round(Number(formatGwei(BigInt(price)))));
      return { low: String(medium), medium: String(medium + 1), high: String(medium * 2) };
    },
  },
});
