import { AppDefaults } from 'app/engine/AppDefaults';
import { createControllers, type EngineContext, type InitialState } from 'app/engine/createControllers';
import { getTotalFiatAccountBalance, hasFunds } from 'app/engine/funds';
import { ignoreFailure } from 'app/engine/ignoreFailure';
import type { HostPermissions } from 'app/engine/providerHooks';
import { forgetHistoryChecks, refreshTransactionHistory } from 'app/engine/refreshTransactionHistory';
import { type SyncPayload, syncWallet } from 'app/engine/syncWallet';
import { ComposableController } from 'kit/controllers/ComposableController';
import type { ControllerMessenger } from 'kit/controllers/ControllerMessenger';
import { later } from 'kit/controllers/later';
import type { NetworkState } from 'kit/controllers/NetworkController';
import type { PollGate } from 'kit/controllers/PollGate';

/**
 * The controllers whose state is copied into the store, in this order. Pending signature requests and approvals are not
 * saved.
 */
const MIRRORED = [
  'AccountTrackerController',
  'AddressBookController',
  'AssetsContractController',
  'CollectiblesController',
  'TokenListController',
  'CurrencyRateController',
  'KeyringController',
  'PersonalMessageManager',
  'NetworkController',
  'PhishingController',
  'PreferencesController',
  'TokenBalancesController',
  'TokenRatesController',
  'TokensController',
  'TransactionController',
  'TypedMessageManager',
  'SwapsController',
  'GasFeeController',
  'TokenDetectionController',
  'CollectibleDetectionController',
] as const satisfies (keyof EngineContext)[];

export type EngineState = { [Name in (typeof MIRRORED)[number]]: EngineContext[Name]['state'] };

/** These controllers get their saved state through their constructor, or start empty. */
const NOT_RESTORED = [
  'TokenListController',
  'CurrencyRateController',
  'GasFeeController',
  'ApprovalController',
];

const RECONFIGURE_DELAY = 500;

/** The default until the store supplies the permissions: no host is approved. */
const noPermissions = (): HostPermissions => ({ privacyMode: true, approvedHosts: {} });

class WalletEngine {
  readonly context: EngineContext;
  readonly controllerMessenger: ControllerMessenger;
  readonly datamodel: ComposableController;
  readonly pollGate: PollGate;
  /** An object, so that `chainId` stays writable after the engine has been frozen. */
  private readonly configured: { chainId?: string } = {};

  constructor(initialState: InitialState, getPermissions = noPermissions) {
    const { context, messenger, gate } = createControllers(initialState, getPermissions);
    this.context = context;
    this.pollGate = gate;
    this.controllerMessenger = messenger;
    for (const [name, controller] of Object.entries(context))
      if (initialState[name] && !NOT_RESTORED.includes(name)) controller.update(initialState[name]);
    this.datamodel = new ComposableController(Object.values(context));

    const { CollectiblesController, KeyringController, NetworkController, TransactionController } = context;
    CollectiblesController.setApiKey(undefined);
    NetworkController.refreshNetwork();
    TransactionController.configure({ sign: KeyringController.signTransaction.bind(KeyringController) });
    NetworkController.subscribe(state => this.onNetworkChange(state));
    this.configureControllersOnNetworkChange();
    this.startPolling();
  }

  private onNetworkChange({ network, provider }: NetworkState): void {
    if (network === 'loading' || provider.chainId === this.configured.chainId) return;
    later(() => this.configureControllersOnNetworkChange(), RECONFIGURE_DELAY);
  }

  /** Points every chain-dependent controller at the current network. */
  configureControllersOnNetworkChange(): void {
    const { context } = this;
    const { provider, state } = context.NetworkController;
    const { chainId } = state.provider;
    provider.sendAsync = provider.sendAsync.bind(provider);
    context.AccountTrackerController.configure({ provider });
    context.AssetsContractController.configure({ provider });
    context.SwapsController.configure({
      provider,
      chainId,
      pollCountLimit: AppDefaults.SWAPS.POLL_COUNT_LIMIT,
    });
    context.TransactionController.configure({ provider });
    context.TransactionController.hub.emit('networkChange');
    ignoreFailure(context.TokenDetectionController.detectTokens());
    ignoreFailure(context.CollectibleDetectionController.detectCollectibles());
    ignoreFailure(context.AccountTrackerController.refresh());
    if (state.network !== 'loading') this.configured.chainId = chainId;
  }

  startPolling(): void {
    const { CollectibleDetectionController, TokenDetectionController, TokenListController } = this.context;
    ignoreFailure(TokenListController.start());
    ignoreFailure(CollectibleDetectionController.start());
    ignoreFailure(TokenDetectionController.start());
  }
}

let instance: Readonly<WalletEngine> | undefined;

function built(): Readonly<WalletEngine> {
  if (!instance) throw new Error('The wallet engine is not there yet');
  return instance;
}

/** The singleton that holds all controllers, wired to each other. */
export const Engine = {
  /** Builds the engine from what was restored. Later calls give the same one. */
  init(initialState: InitialState = {}, getPermissions?: () => HostPermissions): Readonly<WalletEngine> {
    return (instance ??= Object.freeze(new WalletEngine(initialState, getPermissions)));
  },

  /** Missing before `init`. */
  get context(): EngineContext {
    return instance?.context as EngineContext;
  },

  /** Missing before `init`. */
  get controllerMessenger(): ControllerMessenger {
    return instance?.controllerMessenger as ControllerMessenger;
  },

  get datamodel(): ComposableController {
    return built().datamodel;
  },

  /** While it is closed, balances, prices and fees are not polled. */
  get pollGate(): PollGate {
    return built().pollGate;
  },

  get state(): EngineState {
    const { context } = built();
    const state = Object.fromEntries(MIRRORED.map(name => [name, context[name].state])) as EngineState;
    const rate = state.CurrencyRateController;
    return { ...state, CurrencyRateController: { ...rate, conversionRate: rate.conversionRate ?? 0 } };
  },

  /** Fiat value of the selected account: coins and tokens. */
  getTotalFiatAccountBalance: (): number => getTotalFiatAccountBalance(built().context),

  /** Whether the selected account holds anything. */
  hasFunds: (): boolean | undefined => hasFunds(instance?.context),

  /** Checks for incoming transactions. Returns false if it was skipped because the last check was too recent. */
  refreshTransactionHistory: async (force = false): Promise<false | undefined> =>
    refreshTransactionHistory(built().context, force),

  /** Forgets assets, balances, rates and transactions. Accounts, network and preferences stay. */
  async resetState(): Promise<void> {
    const { context } = built();
    context.TokensController.update({
      allTokens: {},
      allIgnoredTokens: {},
      ignoredTokens: [],
      tokens: [],
      suggestedAssets: [],
    });
    context.CollectiblesController.update({
      allCollectibleContracts: {},
      allCollectibles: {},
      collectibleContracts: [],
      collectibles: [],
      ignoredCollectibles: [],
    });
    context.TokenBalancesController.update({ contractBalances: {} });
    context.TokenRatesController.update({ contractExchangeRates: {} });
    context.TransactionController.update({
      internalTransactions: [],
      swapsTransactions: {},
      methodData: {},
      transactions: [],
    });
    await forgetHistoryChecks().catch(() => undefined);
  },

  /** Makes this wallet the same as the one that another device has sent. */
  sync: async (payload: SyncPayload): Promise<true> => syncWallet(built().context, payload),
};
