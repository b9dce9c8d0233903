import { html, Reply, type Service, type ServiceRequest } from '../Service';
import { ALICE_PAGE } from '../settleChain';
import { heronPicture } from './content';
import { page } from './page';

const CHECK = 'Qmaisz6NMhDB51cCvNWa1GMS7LU1pAxdF4Ld6Ft9kZEP2a';

/** Everything that anybody has published, by its hash. */
const published: Record<string, Reply> = {
  [CHECK]: new Reply('Hello from IPFS Gateway Checker\n', 'text/plain'),
  [ALICE_PAGE]: html(page('Alice', '<p>This page has no server. It was found by its hash.</p>')),
  QmXkvkB8dfdZSjGYLBKWe5oKD4sgUWwgR9mRZPbCqjdFGc: new Reply(heronPicture, 'image/svg+xml'),
};
const missing = html(page('Not found', '<p>Nobody has published this.</p>'), 404);

/**
 * IPFS, IPNS and Swarm. Gateways are known by the beginning of their path, so this service also answers at the
 * top of the world. The public ones have numbers: `/gateways/1` works, 2 delivers something else, 3 is too slow,
 * and the others have nothing.
 */
export function gateways(): Service {
  const find = ({ params }: ServiceRequest) => published[params.hash] ?? missing;
  return {
    roots: ['ipfs', 'ipns', 'bzz:'],
    routes: {
      'GET /ipfs/:hash': find,
      'GET /ipfs/:hash/*': find,
      'GET /ipns/*': () => published[ALICE_PAGE],
      'GET /bzz:/*': () => published[ALICE_PAGE],
      'GET /1/ipfs/:hash': find,
      'GET /1/ipfs/:hash/*': find,
      'GET /2/*': () => new Reply('Welcome to this gateway', 'text/plain'),
      'GET /3/ipfs/:hash': async request => {
        await new Promise(resolve => setTimeout(resolve, 2500));
        return find(request);
      },
      'GET /*': () => missing,
    },
  };
}
