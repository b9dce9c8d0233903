import { parseAbi, zeroAddress, type Abi, type Hex } from 'viem';
import { decodeFunctionData, encodeFunctionResult, parseEther } from 'viem/utils';
import { getContractConfig } from 'app/service/ChainConfig';
import { marketplaceAbis } from 'app/service/marketplaceAbis';
import { MULTICALL } from 'kit/rpc/ContractReader';
import type { Contracts } from 'kit/testing/simulation/SimulatedChain';

export interface Nft {
  owner: string;
  stage: number;
  /** 0 free, 1 reserved, 2 used. */
  status: number;
  /** For which it is reserved. */
  order: bigint;
}

/** An institution's collection, beside the marketplace's own. */
export const COLLECTION = `0x${'c0'.repeat(20)}`;

/** The contract that swaps tokens. */
export const SWAPS = `0x${'5a'.repeat(20)}` as const;
export const swapsAbi = parseAbi(['function swap(uint256 amount)']);

/** What the contracts hold. Accounts and contracts are in lower case. */
export interface MarketState {
  lmr: Record<string, bigint>;
  /** By owner and spender. */
  allowances: Record<string, bigint>;
  prices: bigint[];
  /** What an institution's product costs. */
  productPrice: bigint;
  /** What a collection of one's own takes, and who has one. */
  pledge: bigint;
  pledgers: string[];
  points: Record<string, bigint>;
  pointCost: bigint;
  /** By collection. An NFT's id is its place in the list. */
  nfts: Record<string, Nft[]>;
  asks: { tokenId: number; price: bigint; seller: string }[];
  approvals: string[];
  /** What was paid for the NFTs, in LMR or in points. */
  bought: {
    how: 'mint' | 'mintWithPoints' | 'fillAsk' | 'swap' | 'product' | 'pledge';
    buyer: string;
    stage: number;
    cost: bigint;
  }[];
}

const RICH = parseEther('10000000');
const TREASURY = '0xfee';

const config = Object.fromEntries(
  Object.entries(getContractConfig()).map(([name, value]) => [name, String(value).toLowerCase()]),
) as Record<keyof ReturnType<typeof getContractConfig>, string>;

function demand(condition: unknown, refusal: string): asserts condition {
  if (!condition) throw new Error(refusal);
}

function pay(state: MarketState, spender: string, from: string, to: string, amount: bigint): void {
  const key = `${from} ${spender}`;
  demand((state.allowances[key] ?? 0n) >= amount, 'insufficient allowance');
  demand((state.lmr[from] ?? 0n) >= amount, 'transfer amount exceeds balance');
  state.allowances[key] -= amount;
  state.lmr[from] -= amount;
  state.lmr[to] = (state.lmr[to] ?? 0n) + amount;
}

function find({ nfts }: MarketState, collection: string, id: bigint, owner?: string): Nft {
  const nft = nfts[collection][Number(id)];
  demand(nft, 'no such token');
  demand(!owner || nft.owner === owner, "caller is not the token's owner");
  return nft;
}

type Bought = MarketState['bought'][number];

function mint({ nfts, bought }: MarketState, what: Bought, collection = config.NFT): void {
  nfts[collection].push({ owner: what.buyer, stage: what.stage, status: 0, order: 0n });
  bought.push(what);
}

/** The buyer must have allowed the payment. */
function fill(state: MarketState, buyer: string, id: bigint, price: bigint): void {
  const { seller, ...ask } = takeAsk(state, id, 'fillAsk must be active ask');
  demand(price === ask.price, "fillAsk must match the ask's currency and price");
  const nft = find(state, config.NFT, id, seller);
  demand(nft.status === 0, 'token is locked or used');
  pay(state, config.erc20Helper, buyer, seller, price);
  nft.owner = buyer;
  state.bought.push({ how: 'fillAsk', buyer, stage: nft.stage, cost: price });
}

function takeAsk(state: MarketState, id: bigint, refusal: string) {
  const ask = state.asks.find(one => one.tokenId === Number(id));
  demand(ask, refusal);
  state.asks = state.asks.filter(one => one !== ask);
  return ask;
}

type Method = (state: MarketState, caller: string, args: any[]) => unknown;

const nftMethods = (collection: string): Record<string, Method> => ({
  balanceOf: ({ nfts }, _, [owner]) => BigInt(nfts[collection].filter(one => one.owner === owner).length),
  tokenOfOwnerByIndex: ({ nfts }, _, [owner, index]) => {
    const ids = nfts[collection].flatMap((one, id) => (one.owner === owner ? [BigInt(id)] : []));
    demand(index < ids.length, 'no such index');
    return ids[Number(index)];
  },
  getDetailByTokenId: (state, _, [id]) => {
    const { owner, status, stage } = find(state, collection, id);
    return [owner, BigInt(status), BigInt(stage)];
  },
  ownerOf: (state, _, [id]) => find(state, collection, id).owner,
  orders: (state, _, [id]) => find(state, collection, id).order,
  lock: (state, caller, [id, order]) => {
    const nft = find(state, collection, id, caller);
    demand(nft.status === 0, 'token is locked or used');
    Object.assign(nft, { status: 1, order });
  },
  unlock: (state, caller, [id]) => {
    const nft = find(state, collection, id, caller);
    demand(nft.status === 1, 'token is not locked');
    Object.assign(nft, { status: 0, order: 0n });
  },
});

const methods: Record<string, Record<string, Method>> = {
  [config.lmr]: {
    balanceOf: ({ lmr }, _, [owner]) => lmr[owner] ?? 0n,
    allowance: ({ allowances }, _, [owner, spender]) => allowances[`${owner} ${spender}`] ?? 0n,
    approve: ({ allowances }, caller, [spender, amount]) => {
      allowances[`${caller} ${spender}`] = amount;
      return true;
    },
  },
  [config.Proxy]: {
    priceOf: ({ prices }, _, [stage]) => prices[Number(stage)],
    mint: (state, caller, [stage]) => {
      const cost = state.prices[Number(stage)];
      pay(state, config.Proxy, caller, TREASURY, cost);
      mint(state, { how: 'mint', buyer: caller, stage: Number(stage), cost });
    },
    mintWithPoints: (state, caller, [stage]) => {
      const cost = state.pointCost;
      demand((state.points[caller] ?? 0n) >= cost, 'not enough points');
      state.points[caller] -= cost;
      mint(state, { how: 'mintWithPoints', buyer: caller, stage: Number(stage), cost });
    },
  },
  [config.NFT]: {
    ...nftMethods(config.NFT),
    pointRecords: ({ points }, _, [owner]) => points[owner] ?? 0n,
    stageRecords: ({ pointCost }) => [1000n, 0n, pointCost, 0n, true],
    isApprovedForAll: ({ approvals }, _, [owner, operator]) => approvals.includes(`${owner} ${operator}`),
    setApprovalForAll: ({ approvals }, caller, [operator]) => void approvals.push(`${caller} ${operator}`),
  },
  [COLLECTION]: nftMethods(COLLECTION),
  [config.manager]: {
    isModuleApproved: ({ approvals }, _, [owner, module]) => approvals.includes(`${owner} ${module}`),
    setApprovalForModule: ({ approvals }, caller, [module]) => void approvals.push(`${caller} ${module}`),
  },
  [config.ask]: {
    createAsk: (state, seller, [, id, price]) => {
      demand(find(state, config.NFT, id, seller).status === 0, 'token is locked or used');
      state.asks = state.asks.filter(one => one.tokenId !== Number(id));
      state.asks.push({ tokenId: Number(id), price, seller });
    },
    cancelAsk: (state, caller, [, id]) => {
      takeAsk(state, id, "cancelAsk ask doesn't exist");
      find(state, config.NFT, id, caller);
    },
    fillAsk: (state, buyer, [, id, , price]) => fill(state, buyer, id, price),
  },
  [SWAPS]: {
    swap: (state, caller, [amount]) => {
      pay(state, SWAPS, caller, TREASURY, amount);
      state.bought.push({ how: 'swap', buyer: caller, stage: 0, cost: amount });
    },
  },
  [config.factory]: {
    queryDetailByCollectionAddress: (_, __, [collection]) => ({
      ...{ collection, stakeAmount: 1n, expireTime: 0n, symbol: 'SIM', name: 'Simulated' },
    }),
    stakeAmount: ({ pledge }) => pledge,
    ownerToCollection: ({ pledgers }, _, [owner]) => [
      pledgers.includes(owner) ? COLLECTION : zeroAddress,
      ...[0n, 0n, '', ''],
    ],
    createCollection: (state, caller) => {
      demand(!state.pledgers.includes(caller), 'DuplicateCreate');
      pay(state, config.factory, caller, TREASURY, state.pledge);
      state.pledgers.push(caller);
      state.bought.push({ how: 'pledge', buyer: caller, stage: 0, cost: state.pledge });
    },
    mint: (state, caller, [collection, stage]) => {
      const cost = state.productPrice;
      pay(state, config.factory, caller, TREASURY, cost);
      mint(state, { how: 'product', buyer: caller, stage: Number(stage), cost }, collection);
    },
  },
};

const { erc20, proxy, cell, manager, ask, factory } = marketplaceAbis();
const multicall = MULTICALL.toLowerCase();
const abis: Record<string, Abi> = {
  [config.lmr]: erc20,
  [config.Proxy]: proxy,
  [config.NFT]: cell,
  [COLLECTION]: cell,
  [config.manager]: manager,
  [config.ask]: ask,
  [config.factory]: factory,
  [SWAPS]: swapsAbi,
  [multicall]: parseAbi([
    'struct Call { address target; bool allowFailure; bytes callData; }',
    'struct Result { bool success; bytes returnData; }',
    'function aggregate3(Call[] calls) view returns (Result[])',
    'function getBlockNumber() view returns (uint256)',
  ]),
};

const lower = (value: unknown) => (typeof value === 'string' ? value.toLowerCase() : value);

/** The same calls come again and again. */
const decoded = new Map<string, { name: string; args: any[] }>();

export function decodeCall(to: string, data: string) {
  const known = decoded.get(to + data);
  if (known) return known;
  const { functionName: name, args = [] } = decodeFunctionData({ abi: abis[to], data: data as Hex });
  const call = { name, args: args.map(lower) };
  decoded.set(to + data, call);
  return call;
}

/** Somebody with much LMR, who has offers of stage 5 in the order book and buys what others offer. */
export const DEALER = `0x${'de'.repeat(20)}`;

const startWith = (customer: string, hasSold: boolean): MarketState => ({
  lmr: { [customer]: RICH, [DEALER]: RICH },
  allowances: { [`${DEALER} ${config.erc20Helper}`]: RICH },
  prices: [0n, 600n, 2400n, 4800n, 9600n, 12_000n, 24_000n].map(price => price * 10n ** 18n),
  productPrice: parseEther('880'),
  pledge: parseEther('1000000'),
  pledgers: [],
  points: { [customer]: 60n },
  pointCost: 6n,
  nfts: {
    [config.NFT]: [
      ...[1, 2, 3, 4].map(stage => ({ owner: customer, stage, status: 0, order: 0n })),
      ...Array.from({ length: 9 }, () => ({ owner: DEALER, stage: 5, status: 0, order: 0n })),
    ],
    [COLLECTION]: [0, 1].map(() => ({ owner: customer, stage: 1, status: 0, order: 0n })),
  },
  asks: Array.from({ length: 9 }, (_, index) => ({
    ...{ tokenId: 4 + index, price: parseEther(String(11 + index)), seller: DEALER },
  })),
  approvals: hasSold ? [`${customer} ${config.ask}`, `${customer} ${config.erc721Helper}`] : [],
  bought: [],
});

/** Buys one of the customers' offers. Gives it, if there is one. */
export function dealerBuys(state: MarketState) {
  const offer = state.asks.find(({ seller }) => seller !== DEALER);
  if (offer) fill(state, DEALER, BigInt(offer.tokenId), offer.price);
  return offer;
}

/** The contracts of the marketplace, as far as the app calls them. Whoever has sold before is asked for no approvals. */
export const marketContracts = (customer: string, hasSold: boolean): Contracts<MarketState> => ({
  start: startWith(customer, hasSold),
  has: address => address in abis,

  run(state, { from, to, data = '' }, block) {
    const { name, args } = decodeCall(to, data);
    const answer = (result: unknown) =>
      encodeFunctionResult({ abi: abis[to], functionName: name, result: result as never });
    if (name === 'getBlockNumber') return answer(BigInt(block));
    if (name === 'aggregate3')
      return answer(
        args[0].map(({ target, callData }: Record<string, string>) => {
          try {
            const call = { from, to: target.toLowerCase(), data: callData };
            return { success: true, returnData: this.run(state, call, block) };
          } catch {
            return { success: false, returnData: '0x' };
          }
        }),
      );
    const method = methods[to][name];
    demand(method, `${name} is not simulated`);
    return answer(method(state, from, args));
  },

  describe({ to, data = '' }) {
    const { name, args } = decodeCall(to, data);
    return `${name}(${args.filter(value => typeof value === 'bigint' || typeof value === 'boolean').join(', ')})`;
  },
});
