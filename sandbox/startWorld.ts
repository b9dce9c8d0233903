import type { Fault, Seen } from './serveServices';
import { serveServices } from './serveServices';
import type { Service } from './Service';
import { services } from './services/services';
import { CHAIN_IDS, settleChain } from './settleChain';
import { DEV_PHRASE } from './startChain';
import type { Host, Update, World } from './World';

export interface RunningWorld extends World {
  /** What a service was asked, newest first. */
  seen(service: string): Seen[];
  fault(service: string, fault: Fault): void;
  stop(): Promise<void>;
}

export interface WorldOptions extends Host {
  /** Any free one if missing. */
  port?: number;
  log?(line: string): void;
}

/**
 * Starts the outside world: chains with money on them and every service that the app asks, each under its short
 * name at `url`. Worlds run side by side, and `stop` leaves nothing behind.
 *
 * @example const world = await startWorld();
 *          await fetch(`${world.url}/gas/networks/56/gasPrices`);
 */
export async function startWorld({ port = 0, log, ...host }: WorldOptions = {}): Promise<RunningWorld> {
  const began = Date.now();
  const world: World = {
    ...host,
    url: '',
    secureUrl: '',
    phrase: DEV_PHRASE,
    chains: {},
    mails: [],
    update: { isUpdate: false },
  };
  const server = await serveServices({ port, own: about(world, () => server.names()) });
  Object.assign(world, { url: server.url, secureUrl: server.secureUrl });

  const settled = await Promise.allSettled(
    CHAIN_IDS.map(async chainId => (world.chains[chainId] = await settleChain(chainId, world))),
  );
  const stop = async () => {
    await Promise.all([server.stop(), ...Object.values(world.chains).map(chain => chain.stop())]);
  };
  const failed = settled.find(result => result.status === 'rejected');
  if (failed) {
    await stop();
    throw failed.reason;
  }
  for (const [name, service] of Object.entries(services(world))) server.add(name, service);
  log?.(`The world stands after ${((Date.now() - began) / 1000).toFixed(1)} s`);
  return Object.assign(world, { seen: server.seen, fault: server.fault, stop });
}

/** What the world tells about itself to whoever tries the app. */
const about = (world: World, names: () => string[]): Service => ({
  routes: {
    'GET /': () => ({
      phrase: world.phrase,
      chains: CHAIN_IDS.map(id => world.chains[id]).map(chain => ({
        chainId: chain.chainId,
        name: chain.name,
        rpcUrl: `${world.url}/chain${chain.chainId}`,
        explorerUrl: `${world.url}/explorer/${chain.chainId}`,
        accounts: chain.accounts,
        tokens: chain.tokens.map(({ address, symbol, decimals }) => ({ address, symbol, decimals })),
        collectibles: chain.collectibles,
      })),
      services: Object.fromEntries(names().map(name => [name, `${world.url}/${name}`])),
      secureUrl: world.secureUrl,
    }),
    'PUT /update': request => (world.update = request.json<Update>()),
    'GET /mail': ({ path }) => {
      // A plus sign belongs to an address here and stands for no blank.
      const to = decodeURIComponent(/[?&]to=([^&]*)/.exec(path)?.[1] ?? '').toLowerCase();
      const mails = world.mails.filter(mail => mail.to.toLowerCase() === to);
      return mails.map(({ subject, text, code }) => ({ subject, text, code })).reverse();
    },
  },
});
