import { knownNetworks, type NetworkType } from 'app/engine/networks';

interface NetworkRecord {
  provider: { type: string; nickname?: string };
}

/** The name and the dot's colour of the current network; no colour for a type that is unknown. */
export function networkLabel(network?: NetworkRecord): { name: string; color?: string } {
  const { type = '', nickname } = network?.provider ?? {};
  const known = Object.hasOwn(knownNetworks, type) ? knownNetworks[type as NetworkType] : undefined;
  return { name: nickname || (known ?? knownNetworks.rpc).name, color: known?.color };
}
