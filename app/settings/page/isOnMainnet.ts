import { isMainNet } from 'app/engine/networks';
import type { RootState } from 'app/store/RootState';

/** Selects whether the network is the built-in Ethereum main network, the only one that has the detection services. */
export const isOnMainnet = ({ engine }: RootState): boolean =>
  isMainNet(engine.backgroundState.NetworkController);
