import { Engine } from 'app/engine/Engine';
import { REFRESH_INTERVAL, useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';

async function loadPackageGroups() {
  const { selectedAddress } = Engine.context.PreferencesController.state;
  const reply = await ServiceApi.getGoodsData({ selectedAddress });
  return Array.isArray(reply) ? reply : undefined;
}

/** The marketplace's own packages, which are the same for every account. */
export const usePackageGroups = () =>
  useRemote(['packages'], loadPackageGroups, { every: REFRESH_INTERVAL }).data;
