import { drawPng } from '../../pictures';
import { notFound, Reply, type Service } from '../../Service';
import type { World } from '../../World';
import { dollars } from '../prices';
import { packageGroups } from './packages';

const tokenHues: Record<string, number> = { LMR: 184, USDT: 145, BUSD: 20, DAI: 30, USDC: 210 };

const png = (body: Buffer) => new Reply(body, 'image/png');

/** What the picture of a service package shows. */
const packages: Record<string, string> = {
  taoc_A1: 'dna',
  taoc_A2: 'face-woman-shimmer',
  taoc_A3: 'heart-pulse',
  taoc_B1: 'shield-plus',
  taoc_B2: 'shield-sun',
  taoc_C1: 'account-group',
};

/** Static documents, prices and pictures. */
export function documentRoutes(world: World): Service['routes'] {
  const { url } = world;
  const tokens = Object.values(world.chains).flatMap(chain => chain.tokens);
  return {
    'GET /apps/static/json/nodes.json': () => [
      { name: 'Harbour', url: `${url}/chain56` },
      { name: 'Lighthouse', url: `${url}/chain56/lighthouse` },
      { name: 'Slow Barge', url: `${url}/chain56/slow` },
      { name: 'Sunken Ship', url: `${url}/chain56/dead` },
    ],

    'GET /apps/static/json/update.json': () => ({ code: 1, data: world.update }),

    'GET /apps/static/json/lumacor-tc.json': () => packageGroups(`${url}/backend/apps/static/app-images`),

    'GET /price/pair': () => ({ data: [dollars.bnb, 1, dollars.lmr].map(price => ({ price })) }),
    'GET /apps/static/json/banner.json': () => [],
    'GET /apps/static/json/notice.json': () => [],

    'GET /apps/static/app-images/:file': ({ params }) => {
      const name = params.file.replace(/\.\w+$/, '');
      const token = tokens.find(({ address }) => address.toLowerCase() === name.toLowerCase());
      if (token && !token.symbol) return notFound();
      if (token) {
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
      const icon = packages[name];
      return icon ? png(drawPng({ name, icon, hue: 184, width: 690, height: 420 })) : notFound();
    },
  };
}
