import { environment } from 'platform/environment';
import { localWorld } from './localWorld';

const release = !localWorld;

/**
 * Any service that the environment does not configure defaults to the local sandbox. A release has no such default,
 * because any other app on the phone could listen on the sandbox's port.
 */
const domain = localWorld?.domain ?? 'not-named.invalid';
const worldUrl = localWorld?.url ?? `https://${domain}`;

// plugins/settingsOfBuild.js finds the settings by scanning for calls of these three, so names must be string literals.
const setting = (name: string, fallback: string) => environment(name) ?? fallback;
const service = (name: string, path: string) => setting(name, `${worldUrl}/${path}`);
/** A setting that a release may leave empty. */
const optional = (name: string) => setting(name, '');

/**
 * The sandbox's swaps contract. It is never the default in a release: on a real chain, funds sent there would be lost.
 */
const LOCAL_SWAPS_CONTRACT = localWorld?.swapsContract ?? '';

/** Every host and key of an outside service, in one place. Hosts have no slash at their end. */
export const settings = {
  /** True in a release build, which has no test helpers. */
  release,

  // Chain nodes
  bscNodeUrl: service('BSC_NODE_URL', 'chain56'),
  bscTestNodeUrl: service('BSC_TEST_NODE_URL', 'chain97'),
  /** Serves the networks known by type, each at a path of its own. */
  hostedNodeUrl: service('HOSTED_NODE_URL', 'chain1'),
  nodeProjectId: setting('NODE_PROJECT_ID', '0'.repeat(32)),

  // Fees, history, prices, lists
  gasUrl: service('GAS_URL', 'gas'),
  explorerApiUrl: service('EXPLORER_API_URL', 'explorer'),
  explorerApiKey: setting('EXPLORER_API_KEY', '0'.repeat(34)),
  bscExplorerApiUrl: service('BSC_EXPLORER_API_URL', 'explorer/56'),
  bscExplorerApiKey: setting('BSC_EXPLORER_API_KEY', '0'.repeat(34)),
  pricesUrl: service('PRICES_URL', 'prices'),
  listsUrl: service('LISTS_URL', 'lists'),
  chainRegistryUrl: service('CHAIN_REGISTRY_URL', 'lists/chains.json'),

  // The marketplace
  /** On: its test network and its test back end. */
  marketplaceTest: optional('MARKETPLACE_TEST') === 'true',
  backendUrl: service('BACKEND_URL', 'backend'),
  backendTestUrl: service('BACKEND_TEST_URL', 'backend97'),
  contentUrl: service('CONTENT_URL', 'content'),
  imageUrl: service('IMAGE_URL', 'content'),
  objectStoreUrl: service('OBJECT_STORE_URL', 'content'),
  defaultAvatarUrl: service('DEFAULT_AVATAR_URL', 'content/images/avatar.png'),
  /** Pages of its origin may steer the app. */
  webAppUrl: setting('WEB_APP_URL', `${localWorld?.webAppOrigin ?? worldUrl}/web`),
  nftWebAppUrl: service('NFT_WEB_APP_URL', 'web'),
  nftWebAppTestUrl: service('NFT_WEB_APP_TEST_URL', 'web'),

  // Tokens, dapp menu and collectibles of an address
  siblingUrl: service('SIBLING_URL', 'sibling'),
  siblingTestUrl: service('SIBLING_TEST_URL', 'sibling'),
  moralisUrl: service('MORALIS_URL', 'moralis'),
  moralisKey: setting('MORALIS_KEY', ''),
  nftscanUrls: {
    '1': service('NFTSCAN_URL_1', 'nftscan/1'),
    '56': service('NFTSCAN_URL_56', 'nftscan/56'),
    '97': service('NFTSCAN_URL_97', 'nftscan/97'),
    '137': service('NFTSCAN_URL_137', 'nftscan/137'),
  } as Record<string, string>,
  nftscanKey: setting('NFTSCAN_KEY', ''),

  // Browser
  // Gateways are known by the beginning of their path.
  gatewayUrl: setting('GATEWAY_URL', worldUrl),
  /** Stands in for the public IPFS gateways, each under its number. Empty: they are asked themselves. */
  localGatewaysUrl: release ? '' : `${worldUrl}/gateways`,
  swarmGatewayUrl: setting('SWARM_GATEWAY_URL', worldUrl),
  googleUrl: service('GOOGLE_URL', 'search'),
  duckDuckGoUrl: service('DUCKDUCKGO_URL', 'search'),
  iconsUrl: service('ICONS_URL', 'icons'),

  // Swaps and buying with fiat money
  /** On: swaps are offered on the chains that have a swaps contract. */
  swapsActive: optional('SWAPS_ACTIVE') === 'true',
  swapsUrl: service('SWAPS_URL', 'swaps'),
  /** By chain id. The wallet's own swap transactions to these contracts skip the approval sheet. */
  swapsContracts: {
    '1': setting('SWAPS_CONTRACT_1', LOCAL_SWAPS_CONTRACT),
    '56': setting('SWAPS_CONTRACT_56', LOCAL_SWAPS_CONTRACT),
  } as Record<string, string>,
  onrampUrl: service('ONRAMP_URL', 'onramp'),
  /** The host of the page to which providers send a buyer back. */
  onrampContentUrl: service('ONRAMP_CONTENT_URL', 'onramp'),
  wyreUrl: service('WYRE_URL', 'wyre'),
  wyreTestUrl: service('WYRE_TEST_URL', 'wyre'),
  wyreAccountId: setting('WYRE_ACCOUNT_ID', ''),
  transakUrl: service('TRANSAK_URL', 'transak'),
  transakApiUrl: service('TRANSAK_API_URL', 'transak'),
  transakKey: setting('TRANSAK_KEY', ''),
  /** Whoever has the app could read it. Leave it empty, and let a server of ours at `TRANSAK_API_URL` add it. */
  transakSecret: optional('TRANSAK_SECRET'),
  moonpayUrl: service('MOONPAY_URL', 'moonpay'),
  moonpayApiUrl: service('MOONPAY_API_URL', 'moonpay'),
  moonpayKey: setting('MOONPAY_KEY', ''),

  // Pages that are only opened
  makerUrl: service('MAKER_URL', 'pages/maker'),
  dappSiteUrl: service('DAPP_SITE_URL', 'pages/dapps'),
  docsUrl: service('DOCS_URL', 'pages/docs'),
  supportUrl: service('SUPPORT_URL', 'pages/support'),
  /** Where users report a failure. Empty: the link to it opens nothing. */
  ticketUrl: optional('TICKET_URL'),
  supportMail: setting('SUPPORT_MAIL', `support@${domain}`),
  /** The video about recovery phrases and its subtitles. */
  mediaUrl: service('MEDIA_URL', 'content'),
  swapsAuditUrl: service('SWAPS_AUDIT_URL', 'pages/docs/swaps-audit'),
  gasHelpUrl: service('GAS_HELP_URL', 'pages/docs/gas-fees'),
  faucetUrl: service('FAUCET_URL', 'pages/faucet'),
  /** Host name only: the built-in networks put `https://` and their own name before it. */
  explorerDomain: setting('EXPLORER_DOMAIN', `explorer.${domain}`),
  bscExplorerUrl: service('BSC_EXPLORER_URL', 'explorer/56'),
  agentFormUrl: service('AGENT_FORM_URL', 'pages/forms/agent'),
  agentFormUrls: {
    en: service('AGENT_FORM_URL_EN', 'pages/forms/agent-en'),
    ja: service('AGENT_FORM_URL_JA', 'pages/forms/agent-ja'),
    zh: service('AGENT_FORM_URL_ZH', 'pages/forms/agent-zh'),
  },
  ethSwapUrl: service('ETH_SWAP_URL', 'pages/eth-swap'),
  bscSwapUrl: service('BSC_SWAP_URL', 'pages/bsc-swap'),
  nftMarketUrl: service('NFT_MARKET_URL', 'pages/nft-market'),
  phishingListPageUrl: service('PHISHING_LIST_PAGE_URL', 'pages/phishing-list'),
  phishingIssueUrl: service('PHISHING_ISSUE_URL', 'pages/phishing-issue'),
  chainListPageUrl: service('CHAIN_LIST_PAGE_URL', 'pages/chain-list'),
  scamDatabaseUrl: service('SCAM_DATABASE_URL', 'pages/scam-database'),
  hardwareMakerUrl: service('HARDWARE_MAKER_URL', 'pages/hardware'),
  wyrePageUrl: service('WYRE_PAGE_URL', 'pages/wyre'),

  // Reports, links, pairing
  reportsUrl: service('REPORTS_URL', 'reports'),
  eventsUrl: service('EVENTS_URL', 'events'),
  /** Host name of the links that open the app. */
  linkHost: setting('LINK_HOST', `link.${domain}`),
  /** `platform/` reads this from the environment. It is declared here so that the build includes it. */
  branchKey: optional('BRANCH_KEY'),
  relayUrl: service('RELAY_URL', 'relay'),
} as const;
