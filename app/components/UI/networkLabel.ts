import { knownNetworks, type NetworkType } from 'app/engine/networks';

export interface NetworkRecord {
  provider: { type: string; nickname?: string };
}

/** The name and the dot's colour of the current network; no colour for a type that is unknown. */
export function networkLabel({ provider }: NetworkRecord): { name: string; color?: string } {
  const known = Object.hasOwn(knownNetworks, provider.type)
    ? knownNetworks[provider.type as NetworkType]
    : undefined;
  return { name: provider.nickname || (known ?? knownNetworks.rpc).name, color: known?.color };
}
