/*
 * Turns a fresh node into a furnished chain, following the plan for its id. settleChain starts the
 * node and places Multicall, the planned tokens, the collectibles and swaps of the two main
 * networks, the names of chain 1 and finally the market, which is opened with the first token. The
 * steps run one after another on the same node. The record that comes back joins the node's own
 * methods with accounts, tokens and a ledger, and giveMoney uses such records with the same plans
 * to fund a further address.
 */
import { getAddress, parseEther, parseGwei, parseUnits, toHex, type Address } from 'viem';
import { mnemonicToAccount } from 'viem/accounts';
import { contractAt, deploy } from './contracts/deploy';
import { deployEns } from './contracts/ens';
import { deploySwaps } from './contracts/swaps';
import { Ledger } from './Ledger';
import { openMarket } from './market/openMarket';
import { startChain } from './startChain';
import type { World, WorldChain, WorldToken } from './World';

/**
 * A token with an address is deployed at exactly that place; one without it gets whatever address
 * the deployment yields. The amount for each holder is text in whole tokens: 640.25 with 6
 * decimals is 640250000 units.
 */
interface Plan {
  name: string;
  ticker: string;
  tokens: { address?: Address; name: string; symbol: string; decimals: number; each: string }[];
}

export const MULTICALL: Address = '0xcA11bde05977b3631167028862bE2a173976CA11';
/** Deploys the contracts and hands out funds, so that the phrase's accounts start without transactions of their own. */
export const GIVER: Address = '0x91fe91fe91fe91fe91fe91fe91fe91fe91fe91fe';
/** More than a plain number can hold. */
export const LARGE_ID = 2n ** 53n + 1n;

const marketTokens = (lmr: Address, busd: Address, usdt: Address): Plan['tokens'] => [
  { address: lmr, name: 'Lumacor', symbol: 'LMR', decimals: 18, each: '50000' },
  { address: busd, name: 'BUSD Token', symbol: 'BUSD', decimals: 18, each: '2500' },
  { address: usdt, name: 'Tether USD', symbol: 'USDT', decimals: 18, each: '1200' },
];
const cents = { name: 'Six Cents', symbol: 'SIX', decimals: 6, each: '640.25' };

const plans: Record<number, Plan> = {
  56: {
    name: 'BSC Main Network',
    ticker: 'BNB',
    tokens: [
      ...marketTokens(
        '0x405e7454e71aefe8897438adc08e3f3e6d49dfc1',
        '0xe9e7cea3dedca5984780bafc599bd69add087d56',
        '0x55d398326f99059ff775485246999027b3197955',
      ),
      cents,
    ],
  },
  97: {
    name: 'BSC Test Network',
    ticker: 'BNB',
    tokens: marketTokens(
      '0xa4B068aD60766E20283C0424C1F543E45100cFE3',
      '0x4E202209C6419CF78f7c19BD8D5BB88a55aDa9BE',
      '0xb8e4d503f9619E2B2f4654ad6C3aF05Da9cc0C8e',
    ),
  },
  1: {
    name: 'Ethereum Main Network',
    ticker: 'ETH',
    tokens: [
      {
        address: '0x6B175474E89094C44Da98b954EedeAC495271d0F',
        name: 'Dai Stablecoin',
        symbol: 'DAI',
        decimals: 18,
        each: '900',
      },
      {
        address: '0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48',
        name: 'USD Coin',
        symbol: 'USDC',
        decimals: 6,
        each: '750',
      },
    ],
  },
  1337: { name: 'Harbour Test Chain', ticker: 'HBR', tokens: [cents] },
};

/** The app's own chain first. */
export const CHAIN_IDS = [56, 1, 97, 1337];

/** The page that `alice.eth` leads to. */
export const ALICE_PAGE = 'QmRHoJ6G7jXbSChYAVEBgJtwqigw9nwqmkhowfbDYeDkJT';
/** The same after EIP-1577: IPFS, then the hash in bytes. */
const ALICE_CONTENT =
  '0xe301017012202bd806c97f0e00af1a1fc3328fa763a9269723c8db8fac4f93af71db186d6e90' as const;

/** Coins and tokens on every chain, for a wallet that is new. */
export async function giveMoney(address: Address, { chains }: World): Promise<void> {
  // The chains are served side by side, but the transfers on one chain wait for each other.
  await Promise.all(
    Object.values(chains).map(async chain => {
      // This sets the balance to 25 coins and does not add to what is there.
      await chain.rpc('anvil_setBalance', address, toHex(parseEther('25')));
      // The index pairs the plan with chain.tokens. That holds because settleChain adds the
      // planned tokens first and in the same order, and any other token after them.
      for (const [index, { each, decimals }] of plans[chain.chainId].tokens.entries()) {
        const token = contractAt(chain, 'ERC20', chain.tokens[index].address, GIVER);
        await token.write('transfer', address, parseUnits(each, decimals));
      }
    }),
  );
}

/** Starts the node of one chain and puts money, tokens and collectibles on it. */
export async function settleChain(chainId: number, { phrase, url }: World): Promise<WorldChain> {
  const plan = plans[chainId];
  // The node below gets the same phrase, so these ten addresses are the accounts that it funds
  // itself. Their private keys are kept for use outside the node.
  const accounts = Array.from({ length: 10 }, (_, addressIndex) => {
    const account = mnemonicToAccount(phrase, { addressIndex });
    return { address: account.address, privateKey: toHex(account.getHdKey().privateKey!) };
  });
  const chain = await startChain({ chainId, mnemonic: phrase });
  // Without a base fee the price stands still, as people know it from that chain.
  if (plan.ticker === 'BNB') await chain.rpc('anvil_setMinGasPrice', toHex(parseGwei('5')));
  const [first, second] = accounts.map(account => account.address);
  await deploy(chain, 'Multicall', [], { at: MULTICALL, from: GIVER });

  const tokens: WorldToken[] = [];
  for (const { address, name, symbol, decimals, each } of plan.tokens) {
    // A billion whole tokens, so the units depend on the decimals: 10^15 for 6 and 10^27 for 18.
    const supply = parseUnits('1000000000', decimals);
    const token = await deploy(chain, 'ERC20', [name, symbol, decimals, supply], {
      at: address,
      from: GIVER,
    });
    // The first two accounts get the planned amount each, sent by the giver, so neither has spent
    // a nonce.
    for (const owner of [first, second]) await token.write('transfer', owner, parseUnits(each, decimals));
    // getAddress gives the mixed-case checksum form, also for the plan's addresses in lower case.
    tokens.push({ address: getAddress(token.address), name, symbol, decimals });
  }

  const collectibles: WorldChain['collectibles'] = [];
  if (chainId === 56 || chainId === 1) {
    const plain = await deploy(chain, 'ERC20WithoutSymbol', [1_000_000n], { from: GIVER });
    await plain.write('transfer', first, 500n);
    // The empty symbol marks this token for lists that filter by symbol. It has to follow the
    // planned tokens, or the index in giveMoney would no longer match.
    tokens.push({ address: getAddress(plain.address), name: '', symbol: '', decimals: 0 });

    const herons = await deploy(chain, 'ERC721', ['Paper Herons', 'HERON'], { from: GIVER });
    // The last id is 9007199254740993, which would turn into 9007199254740992 if it passed through
    // a plain number.
    for (const id of [1n, 2n, LARGE_ID])
      await herons.write('mint', first, id, `${url}/content/nft/${id}.json`);
    const seeds = await deploy(chain, 'ERC1155', ['Seed Packets', 'SEED'], { from: GIVER });
    await seeds.write('mint', first, 7n, 5n, `${url}/content/nft/7.json`);
    collectibles.push(
      { address: getAddress(herons.address), name: 'Paper Herons', standard: 'ERC721' },
      { address: getAddress(seeds.address), name: 'Seed Packets', standard: 'ERC1155' },
    );
    await deploySwaps(chain, GIVER);
  }
  if (chainId === 1) {
    // Alice leads to the second account and to a page, Bob to the third account and to no content.
    const names = {
      'alice.eth': { address: second, contenthash: ALICE_CONTENT },
      'bob.eth': { address: accounts[2].address },
    };
    await deployEns(chain, names, GIVER);
    // Empty blocks have made the chain all but free: raise the fee to what people know.
    await chain.rpc('anvil_setNextBlockBaseFeePerGas', toHex(parseGwei('10')));
    // The fee was set for the next block only, so one is mined now to put it into effect.
    await chain.rpc('evm_mine');
  }

  // The first token depends on the plan: LMR on 56 and 97, DAI on 1 and SIX on 1337. Reordering a
  // plan changes what the market is opened with.
  const market = await openMarket(chain, tokens[0].address, url);

  const { name, ticker } = plan;
  return { ...chain, name, ticker, accounts, tokens, collectibles, market, ledger: new Ledger(chain) };
}
