import { settings } from 'app/buildSettings';
import { AppDefaults } from 'app/engine/AppDefaults';
import { isMainnetByChainId } from 'app/engine/networks';
import { answerAccounts, answerSendTransaction, type HostPermissions } from 'app/engine/providerHooks';
import { VaultEncryptor } from 'app/engine/VaultEncryptor';
import { AccountTrackerController } from 'kit/controllers/AccountTrackerController';
import { AddressBookController } from 'kit/controllers/AddressBookController';
import { ApprovalController } from 'kit/controllers/ApprovalController';
import { AssetsContractController } from 'kit/controllers/AssetsContractController';
import { CollectibleDetectionController } from 'kit/controllers/CollectibleDetectionController';
import { CollectiblesController } from 'kit/controllers/CollectiblesController';
import { ControllerMessenger } from 'kit/controllers/ControllerMessenger';
import { CurrencyRateController } from 'kit/controllers/CurrencyRateController';
import { GasFeeController } from 'kit/controllers/GasFeeController';
import { KeyringController } from 'kit/controllers/KeyringController';
import { MessageManager } from 'kit/controllers/MessageManager';
import { NetworkController } from 'kit/controllers/NetworkController';
import { PersonalMessageManager } from 'kit/controllers/PersonalMessageManager';
import { PhishingController } from 'kit/controllers/PhishingController';
import { PollGate } from 'kit/controllers/PollGate';
import { PreferencesController } from 'kit/controllers/PreferencesController';
import { SwapsController } from 'kit/controllers/SwapsController';
import { TokenBalancesController } from 'kit/controllers/TokenBalancesController';
import { TokenDetectionController } from 'kit/controllers/TokenDetectionController';
import { TokenListController } from 'kit/controllers/TokenListController';
import { TokenRatesController } from 'kit/controllers/TokenRatesController';
import { TokensController } from 'kit/controllers/TokensController';
import { TransactionController } from 'kit/controllers/TransactionController';
import { TypedMessageManager } from 'kit/controllers/TypedMessageManager';
import { VexelKeyring } from 'kit/keyrings/VexelKeyring';
import { pbkdf2, randomBytes } from 'platform/crypto';

const { IPFS_DEFAULT_GATEWAY_URL, SWAPS } = AppDefaults;

/** What was restored, by controller name. */
export interface InitialState {
  PreferencesController?: Partial<PreferencesController['state']>;
  CurrencyRateController?: Partial<CurrencyRateController['state']>;
  KeyringController?: Partial<KeyringController['state']>;
  [name: string]: object | undefined;
}

/** Builds all controllers and wires them. Their names and their order are those of the saved state. */
export function createControllers(initialState: InitialState, getPermissions: () => HostPermissions) {
  const gate = new PollGate();
  const preferences = new PreferencesController(
    {},
    {},
    {
      ipfsGateway: IPFS_DEFAULT_GATEWAY_URL,
      useStaticTokenList: initialState.PreferencesController?.useStaticTokenList ?? true,
      useCollectibleDetection: false,
      openSeaEnabled: false,
    },
  );
  const onPreferencesStateChange = preferences.subscribe.bind(preferences);

  const network = new NetworkController({
    relvoProjectId: settings.nodeProjectId,
    nodeUrl: (type, projectId) => `${settings.hostedNodeUrl}/v1/jsonrpc/${type}?project=${projectId}`,
    providerConfig: {
      static: {
        eth_sendTransaction: (request, _next, end) => answerSendTransaction(transactions, request, end),
      },
      getAccounts: (end, request) => answerAccounts({ keyring, preferences, getPermissions }, request, end),
    },
  });
  const onNetworkStateChange = network.subscribe.bind(network);
  const { provider } = network;

  const assetsContract = new AssetsContractController({ onPreferencesStateChange });
  const collectibles = new CollectiblesController(
    {
      onPreferencesStateChange,
      onNetworkStateChange,
      getERC721AssetName: assetsContract.getERC721AssetName.bind(assetsContract),
      getERC721AssetSymbol: assetsContract.getERC721AssetSymbol.bind(assetsContract),
      getERC721TokenURI: assetsContract.getERC721TokenURI.bind(assetsContract),
      getERC721OwnerOf: assetsContract.getERC721OwnerOf.bind(assetsContract),
      getERC1155BalanceOf: assetsContract.getERC1155BalanceOf.bind(assetsContract),
      getERC1155TokenURI: assetsContract.getERC1155TokenURI.bind(assetsContract),
    },
    { useIPFSSubdomains: false },
  );
  const tokens = new TokensController({
    onPreferencesStateChange,
    onNetworkStateChange,
    config: { provider },
    gate,
  });
  const onTokensStateChange = tokens.subscribe.bind(tokens);

  const messenger = new ControllerMessenger();
  const tokenList = new TokenListController({
    chainId: provider.chainId,
    onNetworkStateChange,
    useStaticTokenList: preferences.state.useStaticTokenList,
    onPreferencesStateChange,
    messenger,
    tokenListUrl: `${settings.listsUrl}/networks/<chain_id>/tokens`,
    loadStaticTokenList,
  });
  const currencyRate = new CurrencyRateController({
    messenger,
    state: initialState.CurrencyRateController,
    coinPricesUrl: `${settings.pricesUrl}/coins`,
    gate,
  });
  void currencyRate.start();
  // However the network changes, the price that is followed is that of its coin.
  onNetworkStateChange(({ provider: { ticker = '' } }) => void currencyRate.setNativeCurrency(ticker));

  const gasFee = new GasFeeController({
    messenger,
    getProvider: () => provider,
    onNetworkStateChange,
    getCurrentNetworkEIP1559Compatibility: async () => network.getEIP1559Compatibility(),
    getCurrentNetworkLegacyGasAPICompatibility: () => {
      const { chainId } = network.state.provider;
      return isMainnetByChainId(chainId) || chainId === '56' || chainId === '137';
    },
    getChainId: () => network.state.provider.chainId,
    clientId: SWAPS.CLIENT_ID,
    legacyAPIEndpoint: `${settings.gasUrl}/networks/<chain_id>/gasPrices`,
    EIP1559APIEndpoint: `${settings.gasUrl}/networks/<chain_id>/suggestedGasFees`,
    gate,
  });

  const keyring = new KeyringController(
    {
      removeIdentity: preferences.removeIdentity.bind(preferences),
      syncIdentities: preferences.syncIdentities.bind(preferences),
      updateIdentities: preferences.updateIdentities.bind(preferences),
      setSelectedAddress: preferences.setSelectedAddress.bind(preferences),
      setAccountLabel: preferences.setAccountLabel.bind(preferences),
    },
    { encryptor, keyringTypes: [VexelKeyring], pbkdf2, randomBytes },
    initialState.KeyringController,
  );
  const accountTracker = new AccountTrackerController({
    onPreferencesStateChange,
    onNetworkStateChange,
    getIdentities: () => preferences.state.identities,
    gate,
  });
  const addressBook = new AddressBookController();
  const tokenDetection = new TokenDetectionController({
    onTokensStateChange,
    onPreferencesStateChange,
    onNetworkStateChange,
    addTokens: tokens.addTokens.bind(tokens),
    getTokensState: () => tokens.state,
    getTokenListState: () => tokenList.state,
    getBalancesInSingleCall: assetsContract.getBalancesInSingleCall.bind(assetsContract),
    gate,
  });
  const collectibleDetection = new CollectibleDetectionController(
    {
      onCollectiblesStateChange: collectibles.subscribe.bind(collectibles),
      onPreferencesStateChange,
      onNetworkStateChange,
      getOpenSeaApiKey: () => collectibles.openSeaApiKey,
      addCollectible: collectibles.addCollectible.bind(collectibles),
      getCollectiblesState: () => collectibles.state,
      gate,
    },
    { collectibleIndexUrls: settings.nftscanUrls, collectibleIndexKey: settings.nftscanKey },
  );
  const personalMessages = new PersonalMessageManager();
  const messages = new MessageManager();
  const phishing = new PhishingController({ listUrl: `${settings.listsUrl}/hosts.json` });
  const tokenBalances = new TokenBalancesController(
    {
      onTokensStateChange,
      getSelectedAddress: () => preferences.state.selectedAddress,
      getERC20BalanceOf: assetsContract.getERC20BalanceOf.bind(assetsContract),
    },
    { interval: 10000, gate },
  );
  const tokenRates = new TokenRatesController(
    {
      onTokensStateChange,
      onCurrencyRateStateChange: listener =>
        messenger.subscribe(`${currencyRate.name}:stateChange`, listener),
      onNetworkStateChange,
    },
    { tokenPricesUrl: `${settings.pricesUrl}/tokens/<chain_id>`, gate },
  );
  const transactions: TransactionController = new TransactionController({
    getNetworkState: () => network.state,
    onNetworkStateChange,
    getProvider: () => provider,
    getExplorer: chainId => {
      if (getPermissions().thirdPartyApiMode === false) return undefined;
      return chainId === '56'
        ? { url: settings.bscExplorerApiUrl, apiKey: settings.bscExplorerApiKey }
        : { url: settings.explorerApiUrl, apiKey: settings.explorerApiKey };
    },
    methodRegistryUrl: settings.listsUrl,
    getUsualGasPrice: chainId => gasFee.fetchHighGasPrice(chainId),
  });
  const typedMessages = new TypedMessageManager();
  const swaps = new SwapsController(
    { fetchGasFeeEstimates: () => gasFee.fetchGasFeeEstimates({ shouldUpdateState: false }) },
    {
      clientId: SWAPS.CLIENT_ID,
      swapsUrl: settings.swapsUrl,
      contracts: settings.swapsContracts,
      fetchAggregatorMetadataThreshold: SWAPS.CACHE_AGGREGATOR_METADATA_THRESHOLD,
      fetchTokensThreshold: SWAPS.CACHE_TOKENS_THRESHOLD,
      fetchTopAssetsThreshold: SWAPS.CACHE_TOP_ASSETS_THRESHOLD,
      supportedChainIds: ['1', '56', '1337', '137', '43114'],
    },
  );
  // At once, since screens ask for the new chain's tokens as soon as they see it.
  onNetworkStateChange(({ provider: { chainId } }) => swaps.configure({ chainId }));
  // `ApprovalHost` subscribes to the controller's state, so no callback is needed.
  const approvals = new ApprovalController({
    messenger: messenger.getRestricted({ name: 'ApprovalController' }),
    showApprovalRequest: () => undefined,
  });

  const context = {
    KeyringController: keyring,
    AccountTrackerController: accountTracker,
    AddressBookController: addressBook,
    AssetsContractController: assetsContract,
    CollectiblesController: collectibles,
    TokensController: tokens,
    TokenListController: tokenList,
    TokenDetectionController: tokenDetection,
    CollectibleDetectionController: collectibleDetection,
    CurrencyRateController: currencyRate,
    PersonalMessageManager: personalMessages,
    MessageManager: messages,
    NetworkController: network,
    PhishingController: phishing,
    PreferencesController: preferences,
    TokenBalancesController: tokenBalances,
    TokenRatesController: tokenRates,
    TransactionController: transactions,
    TypedMessageManager: typedMessages,
    SwapsController: swaps,
    GasFeeController: gasFee,
    ApprovalController: approvals,
  };
  return { context, messenger, gate };
}

export type EngineContext = ReturnType<typeof createControllers>['context'];

const encryptor = new VaultEncryptor();

/** The list shipped with the app, for those who have token detection switched off. */
async function loadStaticTokenList(chainId: string) {
  const { knownTokens } = await import('app/engine/knownTokens');
  return knownTokens[chainId] ?? [];
}
