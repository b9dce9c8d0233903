/*
 * Lists an address's collectibles for the chain named in the query, as the ledger finds them,
 * reduced to contract and token id.
 */
import type { Service } from '../Service';
import type { World } from '../World';

const chainIds: Record<string, number> = { eth: 1, bsc: 56, 'bsc testnet': 97 };

/** Index of the collectibles that an address owns, read from the chain. */
export const moralis = ({ chains }: World): Service => ({
  headers: 'accept, cache-control, user-agent, x-api-key',
  routes: {
    'GET /api/v2/:address/nft': async ({ params, query }) => {
      // Without a chain parameter this is eth. An unknown name finds no chain and ends in an empty
      // result instead of an error.
      const chain = chains[chainIds[query.get('chain') ?? 'eth']];
      const pieces = (await chain?.ledger.piecesOf(params.address)) ?? [];
      return {
        result: pieces.map(({ contract, id }) => ({ token_address: contract, token_id: String(id) })),
      };
    },
  },
});
