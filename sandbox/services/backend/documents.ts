/*
 * Answers the requests for fixed JSON documents, prices and images, with no state of its own
 * beyond the token list. Most documents are built from the world's URL, so their links lead back
 * to the running server, and images are drawn on request instead of being read from files.
 */
import { drawScene } from '../../market/drawScene';
import { drawPng, toPng } from '../../pictures';
import { notFound, png, type Service } from '../../Service';
import type { World } from '../../World';
import { dollars } from '../prices';
import { packageGroups, plans } from './packages';

/**
 * Keyed by symbol. A token that is not listed here is drawn with an undefined hue.
 */
const tokenHues: Record<string, number> = { LMR: 184, USDT: 145, BUSD: 20, DAI: 30, USDC: 210 };

/** Static documents, prices and pictures. */
export function documentRoutes(world: World): Service['routes'] {
  const { url } = world;
  // Gathered once, when the routes are built, from the tokens of all chains.
  const tokens = Object.values(world.chains).flatMap(chain => chain.tokens);
  return {
    'GET /apps/static/json/nodes.json': () => [
      { name: 'Harbour', url: `${url}/chain56` },
      { name: 'Lighthouse', url: `${url}/chain56/lighthouse` },
      { name: 'Slow Barge', url: `${url}/chain56/slow` },
      { name: 'Sunken Ship', url: `${url}/chain56/dead` },
      { name: 'Rusty Anchor', url: `${url}/chain56/stuck` },
    ],

    'GET /apps/static/json/update.json': () => ({ code: 1, data: world.update }),

    'GET /apps/static/json/lumacor-tc.json': () => packageGroups(`${url}/backend/apps/static/app-images`),

    'GET /price/pair': () => ({ data: [dollars.bnb, 1, dollars.lmr].map(price => ({ price })) }),
    'GET /apps/static/json/banner.json': () => [],
    'GET /apps/static/json/notice.json': () => [],

    'GET /apps/static/app-images/:file': ({ params }) => {
      // Drops the extension, so 'taoc_x.png' is looked up as 'taoc_x'. Token addresses are tried
      // first, in any case, then the labels of the plans.
      const name = params.file.replace(/\.\w+$/, '');
      const token = tokens.find(({ address }) => address.toLowerCase() === name.toLowerCase());
      if (token && !token.symbol) return notFound();
      if (token) {
        // Longer symbols are cut to four characters for the picture, while the hue is looked up by
        // the full symbol.
        const text = token.symbol.slice(0, 4);
        return png(
          drawPng({
            name: token.symbol,
            text,
            hue: tokenHues[token.symbol],
            width: 128,
            height: 128,
            round: true,
          }),
        );
      }
      const plan = plans.find(({ label }) => name === `taoc_${label}`);
      return plan ? png(toPng(drawScene(plan.scene))) : notFound();
    },
  };
}
