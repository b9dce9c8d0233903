/*
 * Answers who holds and who offers which NFT by reading the contracts anew for each request.
 * openAsks feeds the three market routes: it loads the asks, checks each against the present state
 * of its token and sorts them by price. stageOrder serves the list of a holder's pieces from
 * institutions' collections. The only thing remembered between requests is the id given to each
 * piece.
 */
import { formatEther, zeroAddress, type Address } from 'viem';
import { contractAt } from '../../contracts/deploy';
import type { Piece } from '../../Ledger';
import type { Market } from '../../market/openMarket';
import type { Service } from '../../Service';
import type { WorldChain } from '../../World';
import { dollars } from '../prices';
import { accepted } from './envelopes';

/**
 * The first three values of getDetailByTokenId, in the contract's order. They are read by
 * position, so the order must not change.
 */
type Detail = [owner: Address, status: bigint, stage: bigint];

interface Ask {
  nft: Address;
  tokenId: bigint;
  price: bigint;
  seller: Address;
  time: bigint;
}

/** Who holds and who offers which NFT. The back end keeps nothing of this: it reads the chain. */
export function holdingRoutes(chain: WorldChain, { cell, ask, factory }: Market): Service['routes'] {
  /** The asks that could be filled now, cheapest first. */
  async function openAsks() {
    // The ask contract may list other collections too. The addresses are compared as plain
    // strings, so both have to be in the same spelling.
    const asks = (await ask.read<Ask[]>('allAsks')).filter(({ nft }) => nft === cell.address);
    const records = await Promise.all(
      asks.map(async ({ nft, tokenId, price, seller, time }) => {
        const [owner, status, stage] = await cell.read<Detail>('getDetailByTokenId', tokenId);
        // An ask can outlast the state it was made in. If the seller has passed the token on, or
        // its status is no longer 0, the empty array drops it in flat below.
        if (owner !== seller || status !== 0n) return [];
        return {
          ...{ stage: Number(stage), tokenId: Number(tokenId), chainTime: Number(time) },
          ...{ price: formatEther(price), priceRaw: String(price), address: seller, collection: nft },
        };
      }),
    );
    return records.flat().sort((one, other) => Number(one.price) - Number(other.price));
  }

  // Gives a piece the same id in each answer: the first one asked for gets 5001, the next new one
  // 5002.
  const ids = new Map<string, number>();

  /** Nothing for a piece that is from no institution's collection. */
  async function stageOrder({ contract, id: tokenId }: Piece) {
    const [known] = await factory.read<[Address]>('collectionDetails', contract);
    if (known === zeroAddress) return [];
    const collection = contractAt(chain, 'Collection', contract);
    const [come, status, stage] = await collection.read<Detail>('getDetailByTokenId', tokenId);
    const [, price] = await collection.read<[string, bigint]>('stageRecords', stage);
    const key = `${contract} ${tokenId}`;
    if (!ids.has(key)) ids.set(key, 5001 + ids.size);
    // The price comes in the smallest unit, 18 decimals: 1500000000000000000 becomes 1.5. The
    // price field below multiplies this cost by the LMR rate.
    const cost = Number(formatEther(price));
    return {
      ...{ id: ids.get(key), tokenId: Number(tokenId), status: Number(status), stage: Number(stage) },
      ...{ cost, price: cost * dollars.lmr, collection: contract, come },
    };
  }

  return {
    'POST /stageorder/list': async request => {
      const pieces = await chain.ledger.piecesOf(request.json().come ?? '');
      // Pieces of the cell contract are left out before stageOrder, which deals with institutions'
      // collections.
      const others = pieces.filter(({ contract }) => contract !== cell.address);
      return { data: (await Promise.all(others.map(stageOrder))).flat() };
    },
    'POST /stageorder/updateStatus/:tokenId/:status': () => accepted(),

    'GET /v2/blockchain/getMinPriceByStage': async () => {
      // A Map keeps the last value set for a key, so the list is turned to end with the cheapest.
      // Asks of 1 and 3 for stage 2 arrive as 3, then 1, and 1 stays.
      const lowest = new Map((await openAsks()).reverse().map(({ stage, price }) => [stage, price]));
      return { data: [...lowest].map(([stage, price]) => ({ stage, price })) };
    },
    'GET /v2/blockchain/orderBook': async ({ query }) => ({
      data: { records: (await openAsks()).filter(({ stage }) => String(stage) === query.get('stage')) },
    }),
    'GET /v2/blockchain/queryNftStatus': async ({ query }) => {
      // Ids come as one comma-separated text and are compared as text: '7,9' asks for tokens 7 and
      // 9.
      const asked = (query.get('nftIds') ?? '').split(',');
      return { data: (await openAsks()).filter(({ tokenId }) => asked.includes(String(tokenId))) };
    },
  };
}
