import type { Address } from 'viem';
import { settings } from 'app/buildSettings';
import { environment } from 'platform/environment';

/** On in a build for the test network and the test back end. */
export const DEBUG = settings.marketplaceTest;

/** The key-value entry with the node that the user chose. */
export const CURRENT_NODE_URL_KEY = 'CURRENT_NODE_URL_KEY';

/** A build setting such as `MAIN_LMR_ADDRESS` overrides the default address. */
const addresses = <Name extends string>(network: 'MAIN' | 'TEST', known: Record<Name, string>) =>
  Object.fromEntries(
    Object.entries<string>(known).map(([name, address]) => [
      name,
      environment(`${network}_${name.toUpperCase()}_ADDRESS`) ?? address,
    ]),
  ) as Record<Name, Address>;

const main = {
  rpcURL: settings.bscNodeUrl,
  chainId: 56,
  ...addresses('MAIN', {
    lmr: '0x405e7454e71aefe8897438adc08e3f3e6d49dfc1',
    Proxy: '0xbC9AA1986ee0F719F78aDA3cdD511724Dd84a128',
    NFT: '0x43cB84c01D7b5b6a6e76459fb5F89bEb47A063d5',
    staking: '0xd7ae0a202608fA8F37d25706C06b1eE8E4d44D75',
    busd: '0xe9e7cea3dedca5984780bafc599bd69add087d56',
    usdt: '0x55d398326f99059ff775485246999027b3197955',
    eth: '0x2170Ed0880ac9A755fd29B2688956BD959F933F8',
    swap: '0xBad8455C09f9402432827872177cDf185BbDfc18',
    Oracle: '0x3614A30000208d532418EA95B0eC3329987B8587',
    manager: '0x8a0f09AA7E359B57B38B3E8debc4A2Cb60D33b94',
    erc20Helper: '0x95af61D4ADef4D14E2c46543Cd4F66F3d75C622D',
    erc721Helper: '0x24Be41C81DD60Df2009Ef7c84e910867E0685816',
    ask: '0x8748a0Bc36F90977242095788ea9cF08C7600eA4',
    offer: '0x0Ef779194Efa5Df8aFB168A914C8264556e331A6',
    factory: '0x5Fd9CBDa25895ECdC72651e5d761F086C4586f9F',
  }),
};

type MarketplaceContracts = typeof main;

const test: MarketplaceContracts = {
  rpcURL: settings.bscTestNodeUrl,
  chainId: 97,
  ...addresses('TEST', {
    lmr: '0xa4B068aD60766E20283C0424C1F543E45100cFE3',
    Proxy: '0x2383A89a3a13C5b5f9e180592542077c30E6a9A2',
    NFT: '0xfbaD4a80E4Ad78Cea7A803F66011A165BAe75FBe',
    staking: '0xEC52e76571950da8dD20ecf1b065C6699164BD58',
    busd: '0x4E202209C6419CF78f7c19BD8D5BB88a55aDa9BE',
    usdt: '0xb8e4d503f9619E2B2f4654ad6C3aF05Da9cc0C8e',
    eth: '0xB108e6B00a36562F3B60eAB91032505862B1F748',
    swap: '0x2a990cdafde3cc433d0c5eb2e8a4169f6cd8eb8b',
    Oracle: '0xCa902dc22a54D083cDE3c8FeaA6ce18bacE59D4d',
    manager: '0x5160c87cc672f88f0138a4754A56127c17F73a9F',
    erc20Helper: '0x9Bcc5B588b309d540A06F5af96f28e70E40d652d',
    erc721Helper: '0x7f190Ed7237414a575E94b47736347635f129bd8',
    ask: '0x0eFb98C9b46B72130589503bebD0249f372c850A',
    offer: '0x22Ca583C59D9E3f764397935c1b655c5fdeeB310',
    factory: '0x33937cdBd71187Ed8AA29B0cBB55c465DAbF590a',
  }),
};

export const CONTRACTS = { MAIN: main, TEST: test };

/** The chain and the contracts of this build. */
export const getContractConfig = (): MarketplaceContracts => (DEBUG ? test : main);

/** Where the marketplace lives: its chain, its contracts and its back end. */
export const ChainConfig = {
  DEBUG,
  CONTRACTS,
  CURRENT_NODE_URL: main.rpcURL,
  CURRENT_NODE_URL_KEY,
  ANKR_RPC_URL: main.rpcURL,
  KELDA_API_DEBUG_HOST: settings.backendTestUrl,
  KELDA_API_ONLINE_HOST: settings.backendUrl,
  KELDA_API_HOST: DEBUG ? settings.backendTestUrl : settings.backendUrl,
};
