import { parseEther, toHex, type Address } from 'viem';
import type { Chain } from '../startChain';
import type { WorldToken } from '../World';
import { deploy, placeCode } from './deploy';

export const SWAPS_CONTRACT: Address = '0x5a17000000000000000000000000000000005a17';

/** The coin as a token, by the id of each chain that has swaps. */
export const wrappedCoins: Record<number, WorldToken> = {
  1: {
    address: '0xC02aaA39b223FE8D0A0e5C4F27eAD9083C756Cc2',
    name: 'Wrapped Ether',
    symbol: 'WETH',
    decimals: 18,
  },
  56: {
    address: '0xbb4CdB9CBd36B01bD1cBaEBF2De08d9173bc095c',
    name: 'Wrapped BNB',
    symbol: 'WBNB',
    decimals: 18,
  },
};

/** The swaps contract with coins to pay out, and the wrapped coin. */
export async function deploySwaps(chain: Chain, from: Address): Promise<void> {
  const { address, name, symbol, decimals } = wrappedCoins[chain.chainId];
  await Promise.all([
    placeCode(chain, 'Swaps', SWAPS_CONTRACT),
    chain.rpc('anvil_setBalance', SWAPS_CONTRACT, toHex(parseEther('1000000'))),
    deploy(chain, 'ERC20', [name, symbol, decimals, 0n], { at: address, from }),
  ]);
}
