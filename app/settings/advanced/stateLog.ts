import type { RootState } from 'app/store/RootState';
import { either, list, record, type Shape } from 'kit/shape/shapes';

// The log is shared with third parties, so it is built from an allow-list of fields. Anything added to the store later
// stays out of it until it is listed here.

/** A single text, number or flag; never something with fields of its own. */
const plain: Shape<unknown> = value =>
  typeof value === 'bigint'
    ? value.toString()
    : value === null || ['string', 'number', 'boolean'].includes(typeof value)
      ? value
      : undefined;

/** Paths, queries and log-ins of addresses carry keys and sessions, so only the site is told. */
const site: Shape<string> = value =>
  typeof value === 'string'
    ? /^(https?:\/\/)(?:[^/?#]*@)?([^/?#\s]+)/i.exec(value)?.slice(1).join('')
    : undefined;

const hostName: Shape<string> = value =>
  typeof value === 'string' ? /^[\w.:-]+$/.exec(value)?.[0] : undefined;

/** Failures quote the address that was asked and the request that was sent. */
const failure: Shape<string> = value =>
  typeof value === 'string'
    ? value
        .split('\n')[0]
        .replace(/\b(?:https?|wss?|wc):\S+/gi, address => site(address) ?? '')
        .replace(/(0x)?[\da-f]{64,}/gi, '...')
    : undefined;

/** The named single values, and the fields in `more` by their own shapes. */
const fields = (names: string, more: Record<string, Shape<unknown>> = {}) =>
  record({ ...Object.fromEntries((names.match(/\w+/g) ?? []).map(name => [name, plain])), ...more });

const all = (element: Shape<unknown>) => list(element, Infinity);

/** A table by address, chain or host. */
const byKey =
  (entry: Shape<unknown>): Shape<unknown> =>
  table =>
    typeof table === 'object' && table
      ? Object.fromEntries(Object.entries(table).map(([key, value]) => [key, entry(value)]))
      : undefined;

const page = fields('', { url: site });
const explorer = fields('', { blockExplorerUrl: site });
const transfer = fields('from to value data nonce gas gasUsed gasPrice maxFeePerGas maxPriorityFeePerGas');
const transaction = fields(
  'id status time networkID chainId blockNumber transactionHash toSmartContract isTransfer silent delivery purchase',
  {
    origin: either(site, hostName),
    transaction: transfer,
    transferInformation: fields('contractAddress decimals symbol'),
    earlier: all(fields('transactionHash')),
    cancellation: fields('transactionHash'),
    error: fields('code', { message: failure }),
  },
);
const feeLevel = fields('suggestedMaxFeePerGas suggestedMaxPriorityFeePerGas');
const feeChoice: Shape<unknown> = value => plain(value) ?? feeLevel(value);
const waitingMessages = fields('unapprovedMessagesCount');
const serviceNft = fields('nftId address owner stage status isSell price');

const backgroundState = record({
  KeyringController: fields('', { keyrings: all(fields('type', { accounts: all(plain) })) }),
  AccountTrackerController: fields('', { accounts: byKey(fields('balance balanceError')) }),
  AddressBookController: fields('', { addressBook: byKey(byKey(fields('address name chainId isEns'))) }),
  ApprovalController: fields('pendingApprovalCount'),
  CurrencyRateController: fields('conversionRate conversionDate currentCurrency nativeCurrency'),
  GasFeeController: fields('gasEstimateType', {
    gasFeeEstimates: fields('gasPrice estimatedBaseFee', {
      low: feeChoice,
      medium: feeChoice,
      high: feeChoice,
    }),
  }),
  MessageManager: waitingMessages,
  PersonalMessageManager: waitingMessages,
  TypedMessageManager: waitingMessages,
  NetworkController: fields('network isCustomNetwork', {
    provider: fields('type chainId ticker nickname', { rpcTarget: site, rpcPrefs: explorer }),
    properties: fields('isEIP1559Compatible'),
  }),
  PreferencesController: fields('selectedAddress useStaticTokenList useCollectibleDetection openSeaEnabled', {
    ipfsGateway: site,
    identities: byKey(fields('address name importTime')),
    frequentRpcList: all(fields('chainId ticker nickname', { rpcUrl: site, rpcPrefs: explorer })),
  }),
  SwapsController: fields('isInPolling pollingCyclesLeft quotesLastFetched topAggId', {
    error: fields('key'),
  }),
  TokenBalancesController: fields('', { contractBalances: byKey(plain) }),
  TokenRatesController: fields('', { contractExchangeRates: byKey(plain) }),
  TransactionController: fields('', {
    transactions: all(transaction),
    internalTransactions: all(transaction),
  }),
});

const slices: Record<keyof RootState, Shape<unknown>> = {
  engine: fields('', { backgroundState }),
  alert: fields('isVisible content'),
  bookmarks: all(page),
  browser: fields('activeTab', { history: all(page), tabs: all(fields('id', { url: site })) }),
  cell: fields('flag holder', {
    nftData: all(serviceNft),
    factoryNftData: all(serviceNft),
    coinBalance: fields('lmr bnb usdt busd jifen pricebnb pricelmr'),
  }),
  collectibles: fields('', { favorites: byKey(byKey(all(fields('address tokenId')))) }),
  fiatOrders: fields('selectedCountry selectedPaymentMethodAgg getStartedAgg', {
    orders: all(fields('id provider account network state createdAt amount fee cryptoAmount currency')),
  }),
  kelda: fields('allowChangeNetwork buyNftFinish signLoginedIn'),
  mint: fields('signLoginedIn'),
  modals: fields('networkModalVisible accountsModalVisible receiveModalVisible'),
  navigation: fields('currentRoute'),
  networkOnboarded: fields('', { networkState: fields('showNetworkOnboarding nativeToken networkType') }),
  notification: fields('', { notifications: all(fields('type status isVisible')) }),
  onboarding: fields(''),
  privacy: fields('privacyMode thirdPartyApiMode', { approvedHosts: byKey(plain) }),
  recents: all(plain),
  relvoAvailability: fields('isBlocked'),
  settings: fields(
    'searchEngine primaryCurrency lockTime useBlockieIcon hideZeroBalanceTokens showHexData showCustomNonce',
  ),
  swaps: fields('isLive hasOnboarded'),
  transaction: fields('assetType nonce proposedNonce', {
    selectedAsset: fields('isETH address symbol decimals tokenId standard'),
    transaction: transfer,
  }),
  user: fields('passwordSet seedphraseBackedUp userLoggedIn isAuthChecked initialScreen appTheme'),
  wizard: fields('step'),
};

/** What support may learn of the store, as JSON text. */
export const stateLog = (state: RootState): string => JSON.stringify(record(slices)(state));
