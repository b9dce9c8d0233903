/*
 * Places the contracts' code at fixed addresses, then sends one list of calls that initialises
 * them, opens a collection for each institution with products and puts service NFTs on offer.
 * `kinds` supplies the names both for placing the code and for building the handles. The calls are
 * all put together before the first one runs, so collection addresses and token numbers are worked
 * out in advance, and the order of the calls has to bear them out.
 */
import { getAddress, getContractAddress, maxUint256, parseEther, type Address } from 'viem';
import { contractAt, inOneBlock, placeCode, type Call, type Contract } from '../contracts/deploy';
import { dollars } from '../services/prices';
import type { Chain } from '../startChain';
import { offers, stages, stock } from './stock';

/**
 * From a contract's role to the code that it runs. Two roles share TransferHelper, at separate
 * addresses. A new key here also needs an address on both chains, or `addresses` will not compile.
 */
const kinds = {
  cell: 'Cell',
  proxy: 'CellProxy',
  factory: 'Factory',
  manager: 'ModuleManager',
  erc20Helper: 'TransferHelper',
  erc721Helper: 'TransferHelper',
  ask: 'Asks',
} as const;
type Name = keyof typeof kinds;

/** The marketplace's contracts on one chain. `write` sends as their owner, `MAKER`. */
export type Market = Record<Name | 'lmr', Contract>;

/** Where the app looks for them. */
const addresses: Record<number, Record<Name, Address>> = {
  56: {
    cell: '0x43cB84c01D7b5b6a6e76459fb5F89bEb47A063d5',
    proxy: '0xbC9AA1986ee0F719F78aDA3cdD511724Dd84a128',
    factory: '0x5Fd9CBDa25895ECdC72651e5d761F086C4586f9F',
    manager: '0x8a0f09AA7E359B57B38B3E8debc4A2Cb60D33b94',
    erc20Helper: '0x95af61D4ADef4D14E2c46543Cd4F66F3d75C622D',
    erc721Helper: '0x24Be41C81DD60Df2009Ef7c84e910867E0685816',
    ask: '0x8748a0Bc36F90977242095788ea9cF08C7600eA4',
  },
  97: {
    cell: '0xfbaD4a80E4Ad78Cea7A803F66011A165BAe75FBe',
    proxy: '0x2383A89a3a13C5b5f9e180592542077c30E6a9A2',
    factory: '0x33937cdBd71187Ed8AA29B0cBB55c465DAbF590a',
    manager: '0x5160c87cc672f88f0138a4754A56127c17F73a9F',
    erc20Helper: '0x9Bcc5B588b309d540A06F5af96f28e70E40d652d',
    erc721Helper: '0x7f190Ed7237414a575E94b47736347635f129bd8',
    ask: '0x0eFb98C9b46B72130589503bebD0249f372c850A',
  },
};

/** Owns the contracts and takes the money for the official packages. */
export const MAKER = getAddress('0x1a2ae0c5d7b8493f6e01d4c8a7b35f92e6d0c100');
/** Holds the service NFTs that are on offer at first. */
const RESELLER = getAddress('0x84f3b6d20c9e57a1f4d8b03e6c72a95d1e0f6b05');
const COLLECTION_CODE = getAddress('0xc011ec7100000000000000000000000000000001');
export const PLEDGE = parseEther('1000000');
const STOCK_PLEDGE_PERCENT = 1n;
const POINTS_PER_NFT = 6n;

const inLmr = (amount: number) => parseEther(String(amount));

/** Puts the marketplace on a chain that has one, and stocks it. It all takes one block, so that worlds start fast. */
export async function openMarket(chain: Chain, token: Address, url: string): Promise<Market | undefined> {
  // The type promises an entry for any number, but only 56 and 97 have one; other chains leave
  // here before anything is placed.
  const at = addresses[chain.chainId];
  if (!at) return undefined;
  const names = Object.keys(kinds) as Name[];
  await Promise.all([
    placeCode(chain, 'Collection', COLLECTION_CODE),
    ...names.map(name => placeCode(chain, kinds[name], at[name])),
  ]);
  const market = {
    lmr: contractAt(chain, 'ERC20', token, MAKER),
    ...Object.fromEntries(names.map(name => [name, contractAt(chain, kinds[name], at[name], MAKER)])),
  } as Market;
  // Setting up comes first: the later lists use the initialised contracts, and `putOnOffer` mints
  // as MAKER, whom `setUp` makes a proxyer.
  await inOneBlock(chain, [...setUp(market, url), ...stockCollections(market), ...putOnOffer(market)]);
  return market;
}

/**
 * Each call is sender, contract, method and arguments. The place in `stages` gives the stage
 * number, so index 0 is recorded as stage 1, and the proxy gets the prices in the same order.
 */
function setUp(market: Market, url: string): Call[] {
  const { lmr, cell, proxy, factory, manager, erc20Helper, erc721Helper, ask } = market;
  const metadata = `${url}/content/market`;
  return [
    [MAKER, cell, 'init', `${metadata}/cell/`, proxy.address],
    [MAKER, proxy, 'init', cell.address, lmr.address, stages.map(({ price }) => inLmr(price))],
    [
      MAKER,
      factory,
      'init',
      lmr.address,
      COLLECTION_CODE,
      PLEDGE,
      STOCK_PLEDGE_PERCENT,
      `${metadata}/package/`,
    ],
    [MAKER, manager, 'init', ask.address],
    [MAKER, erc20Helper, 'init', manager.address],
    [MAKER, erc721Helper, 'init', manager.address],
    [MAKER, ask, 'init', erc20Helper.address, erc721Helper.address],
    // The maker may give service NFTs away, which tests use.
    [MAKER, cell, 'addProxyer', MAKER],
    ...stages.map(({ points }, index): Call => [
      MAKER,
      cell,
      'addStageRecord',
      index + 1,
      10_000,
      POINTS_PER_NFT,
      points,
    ]),
  ];
}

function stockCollections({ lmr, factory }: Market): Call[] {
  // An institution without products gets no collection. It has to be left out before `index` is
  // counted, since that index is the nonce below.
  const merchants = stock.filter(({ products }) => products.length);
  return merchants.flatMap(({ wallet, name, symbol, products }, index): Call[] => {
    // A contract's address follows from its creator and the creator's nonce, so it is known before
    // the block runs. The first merchant's collection takes nonce 0 and the second's takes 1;
    // another creation by the factory in between would shift the rest.
    const collection = getContractAddress({ from: factory.address, nonce: BigInt(index) });
    // The wallet gets its LMR and gives its approval before the factory's calls. A product's stage
    // is its place plus 1. One with inventory 0 still gets its record but no stake, which keeps
    // the numbers after it right: in the second collection the sleep retreat is stage 1 and the
    // genetic profile stage 2.
    return [
      [MAKER, lmr, 'mint', wallet, 2n * PLEDGE],
      [wallet, lmr, 'approve', factory.address, maxUint256],
      [wallet, factory, 'createCollection', name, symbol],
      ...products.flatMap(({ name: [title], price, inventory }, place): Call[] => [
        [wallet, factory, 'addStageRecord', title, collection, inLmr(price / dollars.lmr)],
        ...(inventory ? [[wallet, factory, 'stakeStage', collection, place + 1, inventory] as Call] : []),
      ]),
    ];
  });
}

/**
 * Both approvals come before the asks. Token numbers are taken to be index + 1, which holds while
 * the cell has minted nothing earlier: the seven offers get tokens 1 to 7.
 */
const putOnOffer = ({ lmr, cell, manager, erc721Helper, ask }: Market): Call[] => [
  [RESELLER, cell, 'setApprovalForAll', erc721Helper.address, true],
  [RESELLER, manager, 'setApprovalForModule', ask.address, true],
  ...offers.flatMap(({ stage, price }, index): Call[] => [
    [MAKER, cell, 'mint', RESELLER, stage],
    [RESELLER, ask, 'createAsk', cell.address, index + 1, inLmr(price), lmr.address, RESELLER],
  ]),
];
