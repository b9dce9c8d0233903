/*
 * Assembles the back end of one chain as a single Service. Each call creates its own Accounts and
 * Catalogue and hands them to the route makers, so an account registered through one table is
 * known to the others. The tables are spread into one object, where a later one wins if a key
 * occurs twice.
 */
import type { Service } from '../../Service';
import type { World, WorldChain } from '../../World';
import { Accounts, accountRoutes } from './accounts';
import { Catalogue } from './Catalogue';
import { documentRoutes } from './documents';
import { holdingRoutes } from './holdings';
import { invitationRoutes } from './invitations';
import { orderRoutes } from './orders';
import { postRoutes } from './posts';
import { reviewRoutes } from './reviews';
import { fillCatalogue, shopRoutes } from './shop';
import { uploadRoutes } from './uploads';

/** The maker's back end for the marketplace on one chain: its routes lie in one file for each matter. */
export function backend(world: World, chain: WorldChain): Service {
  // The chain must have a market. The assertion checks nothing at run time, and holdingRoutes
  // would throw when it takes the contracts out of undefined.
  const market = chain.market!;
  const accounts = new Accounts();
  const catalogue = new Catalogue(chain, market);
  fillCatalogue(catalogue, world.url);
  return {
    headers:
      'accept, authorization, cache-control, lang, ssid, ticket, user-agent, x-connect-address, x-language',
    routes: {
      ...accountRoutes(world, accounts),
      ...documentRoutes(world),
      ...uploadRoutes(world),
      ...postRoutes(world, accounts),
      ...shopRoutes(catalogue),
      ...orderRoutes(chain, market, accounts),
      ...holdingRoutes(chain, market),
      ...reviewRoutes(world, chain, accounts, catalogue),
      ...invitationRoutes(chain, accounts),
    },
  };
}
