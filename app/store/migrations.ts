// Old installations must always be read as they were written, so nothing here uses today's tables.

import { defaultPreferences } from 'platform/storage';

type Controllers = Record<string, any>;
type Migration = (state: any) => any;

/** Makes a migration of controller states. `change` returns the changed ones; the others are kept. */
const inEngine =
  (change: (controllers: Controllers) => Controllers): Migration =>
  state => {
    const { backgroundState } = state.engine;
    return {
      ...state,
      engine: { ...state.engine, backgroundState: { ...backgroundState, ...change(backgroundState) } },
    };
  };

const mapValues = <Value, Result>(record: Record<string, Value>, change: (value: Value) => Result) =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value)]));

const builtInChainIds = new Map([
  ['mainnet', '1'],
  ['ropsten', '3'],
  ['rinkeby', '4'],
  ['goerli', '5'],
  ['kovan', '42'],
]);

const isSafeChainId = (chainId: number): boolean =>
  Number.isSafeInteger(chainId) && chainId > 0 && chainId <= 4503599627370476;

const OLD_DAI = '0x89d24a6b4ccb1b6faa2625fe562bdd9a23260359';

const ignoredAddresses = (ignored: any[]): string[] =>
  ignored.map(entry => (typeof entry === 'string' ? entry : entry?.address)).filter(Boolean);

/** Migration n converts a state of version n - 1 to version n. */
export const migrations: Record<number, Migration> = {
  // The address book is now grouped by chain.
  0: inEngine(({ AddressBookController }) => {
    const addressBook: Record<string, Record<string, unknown>> = {};
    for (const [address, entry] of Object.entries<any>(AddressBookController.addressBook))
      (addressBook[Number(entry.chainId)] ??= {})[address] = entry;
    return { AddressBookController: { ...AddressBookController, addressBook } };
  }),

  // The old DAI is called SAI.
  1: inEngine(({ TokensController }) => ({
    TokensController: {
      ...TokensController,
      tokens: TokensController.tokens.map((token: any) =>
        token.symbol === 'DAI' && String(token.address).toLowerCase() === OLD_DAI
          ? { ...token, symbol: 'SAI' }
          : token,
      ),
    },
  })),

  // An unknown network without a valid chain id is replaced by a test network.
  2: inEngine(({ NetworkController }) => {
    const { type, chainId } = NetworkController.provider;
    if (builtInChainIds.has(type) || isSafeChainId(parseInt(chainId, 10))) return {};
    return { NetworkController: { ...NetworkController, provider: { ticker: 'ETH', type: 'rinkeby' } } };
  }),

  // Every network has its chain id.
  3: inEngine(({ NetworkController }) => {
    const { provider } = NetworkController;
    const builtIn = builtInChainIds.get(provider.type);
    if (builtIn)
      return { NetworkController: { ...NetworkController, provider: { ...provider, chainId: builtIn } } };
    const { chainId } = provider;
    if (typeof chainId === 'string' && /^[1-9]\d*$/.test(chainId) && isSafeChainId(Number(chainId)))
      return {};
    return {
      NetworkController: {
        ...NetworkController,
        provider: { ticker: 'ETH', type: 'rinkeby', chainId: '4' },
      },
    };
  }),

  // Assets are kept by chain id, no longer by network type.
  4: inEngine(({ TokensController, CollectiblesController, PreferencesController }) => {
    const customChainIds: string[] = PreferencesController.frequentRpcList.map((rpc: any) => rpc.chainId);
    const byChainId = (assets: Record<string, Record<string, unknown>>) =>
      mapValues(assets, ofAccount =>
        Object.fromEntries(
          Object.entries(ofAccount).flatMap(([type, list]) => {
            const builtIn = builtInChainIds.get(type);
            return (builtIn ? [builtIn] : customChainIds).map(chainId => [chainId, list]);
          }),
        ),
      );
    return {
      TokensController: { ...TokensController, allTokens: byChainId(TokensController.allTokens) },
      CollectiblesController: {
        ...CollectiblesController,
        allCollectibles: byChainId(CollectiblesController.allCollectibles),
        allCollectibleContracts: byChainId(CollectiblesController.allCollectibleContracts),
      },
    };
  }),

  // Tokens and collectibles have a controller each.
  5: state => {
    const { AssetsController, ...others } = state.engine.backgroundState;
    const { allTokens, ignoredTokens, allCollectibles, allCollectibleContracts, ignoredCollectibles } =
      AssetsController;
    const backgroundState = {
      ...others,
      TokensController: { allTokens, ignoredTokens },
      CollectiblesController: { allCollectibles, allCollectibleContracts, ignoredCollectibles },
    };
    return { ...state, engine: { ...state.engine, backgroundState } };
  },

  // The analytics choice and the end of the tour lie in the phone's preferences.
  6: state => {
    const keep = (key: string, value: string) => defaultPreferences.setItem(key, value).catch(() => {});
    void keep('@Lumacor:metricsOptIn', state.analytics?.enabled === true ? 'agreed' : 'denied');
    void keep('@Lumacor:onboardingWizard', 'explored');
    return state;
  },

  // Tokens are kept by chain first, then by account.
  7: inEngine(({ TokensController }) => {
    const allTokens: Record<string, Record<string, unknown>> = {};
    const allIgnoredTokens: Record<string, Record<string, unknown>> = {};
    for (const [account, ofAccount] of Object.entries<object>(TokensController.allTokens ?? {}))
      for (const [chainId, tokens] of Object.entries(ofAccount)) {
        (allTokens[chainId] ??= {})[account] = tokens;
        (allIgnoredTokens[chainId] ??= {})[account] = TokensController.ignoredTokens;
      }
    return { TokensController: { allTokens, allIgnoredTokens } };
  }),

  // Of an ignored token, only the address is kept.
  8: inEngine(({ TokensController }) => ({
    TokensController: {
      ...TokensController,
      ignoredTokens: ignoredAddresses(TokensController.ignoredTokens ?? []),
      allIgnoredTokens: mapValues<Record<string, any[]>, unknown>(
        TokensController.allIgnoredTokens ?? {},
        ofChain => mapValues(ofChain, ignoredAddresses),
      ),
    },
  })),

  9: inEngine(({ PreferencesController }) => ({
    PreferencesController: { ...PreferencesController, useStaticTokenList: true },
  })),

  10: inEngine(({ PreferencesController }) => ({
    PreferencesController: {
      ...PreferencesController,
      useCollectibleDetection: false,
      openSeaEnabled: false,
    },
  })),

  // Whatever was signed counts as sent until the chain has used its nonce.
  11: inEngine(({ TransactionController }) => ({
    TransactionController: TransactionController && {
      ...TransactionController,
      transactions: TransactionController.transactions?.map(({ mayBeSent, ...record }: any) => {
        if (!record.rawTx || !(mayBeSent || record.status === 'signed')) return record;
        return { ...record, status: 'submitted', delivery: 'open', error: undefined };
      }),
    },
  })),
};
