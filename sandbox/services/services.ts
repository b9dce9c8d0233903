import type { Service } from '../Service';
import type { World } from '../World';
import { backend } from './backend/backend';
import { chain } from './chain';
import { content } from './content';
import { dapp } from './dapp/dapp';
import { events } from './events';
import { explorer } from './explorer';
import { extension } from './extension';
import { onramp } from './fiat/onramp';
import { moonpay, transak } from './fiat/widgets';
import { wyre } from './fiat/wyre';
import { gas } from './gas';
import { gateways } from './gateways';
import { icons } from './icons';
import { lists } from './lists';
import { moralis } from './moralis';
import { nftscan } from './nftscan';
import { pages } from './pages';
import { peer } from './peer/peer';
import { prices } from './prices';
import { relay } from './relay';
import { reports } from './reports';
import { search } from './search';
import { sibling } from './sibling';
import { signer } from './signer/signer';
import { sites } from './sites';
import { swaps } from './swaps';
import { web } from './web';

/** Every service by its short name, under which the world serves it. */
export const services = (world: World): Record<string, Service> => ({
  ...Object.fromEntries(Object.values(world.chains).map(node => [`chain${node.chainId}`, chain(node)])),
  gas: gas(world),
  explorer: explorer(world),
  prices: prices(world),
  lists: lists(world),
  backend: backend(world, world.chains[56]),
  backend97: backend(world, world.chains[97]),
  content: content(world),
  sibling: sibling(world),
  moralis: moralis(world),
  nftscan: nftscan(world),
  gateways: gateways(),
  search: search(),
  icons: icons(),
  onramp: onramp(world),
  wyre: wyre(world),
  transak: transak(world),
  moonpay: moonpay(world),
  pages: pages(),
  dapp: dapp(world),
  web: web(world),
  sites: sites(world),
  swaps: swaps(world),
  relay: relay(),
  peer: peer(world),
  extension: extension(world),
  signer: signer(world),
  reports: reports(),
  events: events(),
});
