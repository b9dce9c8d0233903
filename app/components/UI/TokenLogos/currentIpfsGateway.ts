import { AppDefaults } from 'app/engine/AppDefaults';
import type { RootState } from 'app/store/RootState';

/** Selects the gateway that the user chose, or ours. */
export const currentIpfsGateway = (state: RootState): string =>
  state.engine.backgroundState.PreferencesController?.ipfsGateway || AppDefaults.IPFS_DEFAULT_GATEWAY_URL;
