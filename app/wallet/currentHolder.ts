import { Engine } from 'app/engine/Engine';

export interface Holder {
  address: string;
  chainId: string;
  /** False while the user looks at another account or chain: an answer for this one must not be kept then. */
  isCurrent(): boolean;
}

/** Whose assets the wallet shows now. */
export function currentHolder(): Holder {
  const { NetworkController, PreferencesController } = Engine.context;
  const addressNow = () => PreferencesController.state.selectedAddress;
  const chainNow = () => NetworkController.state.provider.chainId ?? '';
  const [address, chainId] = [addressNow(), chainNow()];
  return { address, chainId, isCurrent: () => addressNow() === address && chainNow() === chainId };
}
