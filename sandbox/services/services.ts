import type { Service } from '../Service';
import type { World } from '../World';
import { backend } from './backend/backend';
import { chain } from './chain';
import { events } from './events';
import { explorer } from './explorer';
import { gas } from './gas';
import { lists } from './lists';
import { pages } from './pages';
import { prices } from './prices';
import { reports } from './reports';

/** Every service by its short name, under which the world serves it. */
export const services = (world: World): Record<string, Service> => ({
  ...Object.fromEntries(Object.values(world.chains).map(node => [`chain${node.chainId}`, chain(node)])),
  gas: gas(world),
  explorer: explorer(world),
  prices: prices(world),
  lists: lists(world),
  backend: backend(world),
  pages: pages(),
  reports: reports(),
  events: events(),
});
