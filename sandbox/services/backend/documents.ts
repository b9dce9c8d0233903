import type { Service } from '../../Service';
import type { World } from '../../World';
import { dollars } from '../prices';

/** Static documents, prices and pictures. */
export const documentRoutes = ({ url }: World): Service['routes'] => ({
  'GET /apps/static/json/nodes.json': () => [
    { name: 'Harbour', url: `${url}/chain56` },
    { name: 'Lighthouse', url: `${url}/chain56/lighthouse` },
    { name: 'Slow Barge', url: `${url}/chain56/slow` },
    { name: 'Sunken Ship', url: `${url}/chain56/dead` },
  ],

  // The version that is installed is the newest one, until a test says otherwise by /update.
  'GET /apps/static/json/update.json': () => ({ code: 1, data: { isUpdate: false } }),

  'GET /price/pair': () => ({ data: [dollars.bnb, 1, dollars.lmr].map(price => ({ price })) }),
  'GET /apps/static/json/banner.json': () => [],
  'GET /apps/static/json/notice.json': () => [],
});
