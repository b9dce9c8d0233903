interface KnownCollectibleContract {
  name: string;
  /** Whether holders may send it from the wallet. */
  tradable: boolean;
  /** How the contract moves a collectible. */
  method?: 'transferFrom' | 'transfer';
}

const movedBy = (name: string, method: 'transferFrom' | 'transfer'): KnownCollectibleContract => ({
  name,
  tradable: true,
  method,
});
const notTradable = (name: string): KnownCollectibleContract => ({ name, tradable: false });

/** Contracts that need another call than others, or none at all, by their address in lower case. */
export const KNOWN_COLLECTIBLE_CONTRACTS: Record<string, KnownCollectibleContract> = {
  '0x5d00d312e171be5342067c09bae883f9bcb2003b': movedBy('ethermon', 'transferFrom'),
  '0x06012c8cf97bead5deae237070f9587f8e7a266d': movedBy('cryptokitties', 'transfer'),
  '0x8c9b261faef3b3c2e64ab5e58e04615f8c788099': movedBy('LucidSight-MLB-NFT', 'transferFrom'),
  '0x7b00ae36c7485b678fe945c2dd9349eb5baf7b6b': notTradable('Spheroid SPACE'),
  '0xbd13e53255ef917da7557db1b7d2d5c38a2efe24': movedBy('DozerDoll', 'transferFrom'),
  '0x8bc67d00253fd60b1afcce88b78820413139f4c6': movedBy('CryptoFlowers', 'transferFrom'),
  '0x1d963688fe2209a98db35c67a041524822cf04ff': notTradable('MARBLE-NFT'),
  '0x6ebeaf8e8e946f0716e6533a6f2cefc83f60e8ab': notTradable('Gods Unchained'),
  '0xdceaf1652a131f32a821468dc03a92df0edd86ea': movedBy('MyCryptoHeroes:Extension', 'transferFrom'),
  '0x273f7f8e6489682df756151f5525576e322d51a3': movedBy('MyCryptoHeroes:Hero', 'transferFrom'),
  '0x2aea4add166ebf38b63d09a75de1a7b94aa24163': movedBy('KudosToken', 'transferFrom'),
};

/** The contract's function that moves a collectible; nothing when it cannot be sent from the wallet. */
export function getTransferMethod(collectible: {
  address?: string;
  standard?: string | null;
}): 'transferFrom' | 'transfer' | undefined {
  if (/1155/.test(collectible.standard ?? '')) return undefined;
  const known = KNOWN_COLLECTIBLE_CONTRACTS[(collectible.address ?? '').toLowerCase()];
  return known ? known.method : 'transferFrom';
}
