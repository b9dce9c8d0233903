interface Chain {
  name: string;
  coin: { symbol: string; name: string };
  /** The contract that gives one token for one coin. */
  wrapped?: string;
  /** The gas service knows its prices. */
  hasGasPrices?: true;
  /** The swaps service trades on it. */
  hasSwaps?: true;
  /** Its name at the public index of collectibles. */
  nftIndex?: string;
  /** Its name at the provider that sells coins for any card. */
  transak?: string;
}

const ether = { symbol: 'ETH', name: 'Ether' };
const bnb = { symbol: 'BNB', name: 'BNB' };

/**
 * What we know of a chain, by its id as decimal text. A further chain is a row here; the hosts of its services are build
 * settings under the same id.
 */
export const chains: Readonly<Record<string, Chain | undefined>> = {
  '1': {
    name: 'Ethereum',
    coin: ether,
    wrapped: '0xc02aaa39b223fe8d0a0e5c4f27ead9083c756cc2',
    hasGasPrices: true,
    hasSwaps: true,
    nftIndex: 'eth',
    transak: 'ethereum',
  },
  '56': {
    name: 'BNB Smart Chain',
    coin: bnb,
    wrapped: '0xbb4cdb9cbd36b01bd1cbaebf2de08d9173bc095c',
    hasGasPrices: true,
    hasSwaps: true,
    nftIndex: 'bsc',
    transak: 'bsc',
  },
  '97': { name: 'BNB Smart Chain Testnet', coin: bnb, nftIndex: 'bsc testnet' },
  '137': {
    name: 'Polygon',
    coin: { symbol: 'MATIC', name: 'Matic' },
    hasGasPrices: true,
    hasSwaps: true,
    nftIndex: 'polygon',
    transak: 'polygon',
  },
  '10': { name: 'Optimism', coin: ether },
  '42': { name: 'Kovan', coin: ether },
  '250': { name: 'Fantom', coin: { symbol: 'FTM', name: 'Fantom' }, transak: 'fantom' },
  '1337': { name: 'Local chain', coin: { symbol: 'ETH', name: 'Test Ether' }, hasSwaps: true },
  '42161': { name: 'Arbitrum', coin: ether },
  '42220': { name: 'Celo', coin: { symbol: 'CELO', name: 'Celo' }, transak: 'celo' },
  '43114': {
    name: 'Avalanche',
    coin: { symbol: 'AVAX', name: 'Avalanche' },
    hasSwaps: true,
    transak: 'avaxcchain',
  },
  '1666600000': { name: 'Harmony', coin: { symbol: 'ONE', name: 'Harmony' } },
};

/** The ids of the chains with a certain trait. */
export const chainsWith = (trait: keyof Chain): string[] =>
  Object.keys(chains).filter(id => chains[id]?.[trait]);
