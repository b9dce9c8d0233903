import type { Service } from '../../Service';
import type { World } from '../../World';
import { Accounts, accountRoutes } from './accounts';
import { documentRoutes } from './documents';

/** The maker's back end: its routes lie in one file for each matter. */
export function backend(world: World): Service {
  const accounts = new Accounts();
  return {
    headers:
      'accept, authorization, cache-control, lang, ssid, ticket, user-agent, x-connect-address, x-language',
    routes: { ...accountRoutes(world, accounts), ...documentRoutes(world) },
  };
}
