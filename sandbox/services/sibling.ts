/*
 * Answers with a chain's token list, the dapp menu and the collectibles of an address. Tokens and
 * menu are built from the world's chain records and URLs, while the filled collectibles answer is
 * read from the ledger of chain 56 at each request. Nothing is stored here between requests.
 */
import type { Service } from '../Service';
import type { World } from '../World';

/** Default tokens and the dapp menu of a chain. */
export const sibling = ({ chains, url, secureUrl }: World): Service => ({
  headers: 'accept, account, cache-control, chainid, user-agent, x-api-key, x-chain-id, x-connect-address',
  routes: {
    'GET /api/v1/tokens/chainId/:chain': ({ params }) => ({
      code: 1,
      data: (chains[Number(params.chain)]?.tokens ?? [])
        .filter(token => token.symbol)
        .map(({ address, symbol, decimals }) => ({
          ...{ address, symbol, decimals, chainId: Number(params.chain) },
          logoURI: `${url}/backend/apps/static/app-images/${address}.png`,
        })),
    }),
    'GET /api/v1/menu/app': ({ query }) => {
      // The path serves twice: harbour-swap gives the icon /icons/harbour-swap.test/256 under the
      // plain URL and the page /pages/harbour-swap under the secure one.
      const entry = (name: string, path: string, english: string, chinese: string, japanese: string) => ({
        ...{ name, chainId: Number(query.get('chainId') ?? 56) },
        ...{ img: `${url}/icons/${path}.test/256`, url: `${secureUrl}/pages/${path}` },
        ...{ description_en: english, description_cn: chinese, description_jp: japanese },
      });
      const swap = entry('Harbour Swap', 'harbour-swap', 'Trade tokens', '交易代币', 'トークンを交換');
      const market = entry('Heron Market', 'heron-market', 'Collect and sell', '收藏与出售', '集めて売る');
      return { code: 1, data: { hotList: [swap, market], newList: [market] } };
    },
    'GET /api/v1/profile/collectibles/:address': () => ({ code: 1, data: [] }),
    'GET /v1/profile/collectibles/:address': async ({ params }) => {
      const found: Record<string, string[]> = {};
      // Pieces 1 and 2 of one contract end up as a single entry with the list "1", "2".
      for (const { contract, id } of await chains[56].ledger.piecesOf(params.address))
        (found[contract] ??= []).push(String(id));
      return { data: found };
    },
    'POST /v1/nfts/find/': () => ({ data: [] }),
  },
});
