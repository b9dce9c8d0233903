import { settings } from 'app/buildSettings';

/** Help pages. An empty one opens nothing. */
export const LinkUrls = {
  SRP_URL: '',
  NON_CUSTODIAL_WALLET_URL: '',
  KEEP_SRP_SAFE_URL: '',
  LEARN_MORE_URL: '',
  GAS_FEES_URL: '',
  UNSUPPORTED_REGION_URL: '',
  ORBEL_PRIVACY_POLICY: `${settings.docsUrl}/privacy-policy/`,
  KEYSTONE_SUPPORT: `${settings.hardwareMakerUrl}/vxm`,
  KEYSTONE_SUPPORT_VIDEO: `${settings.hardwareMakerUrl}/vxmvideo`,
  MIXPANEL_ENDPOINT_BASE_URL: `${settings.eventsUrl}/api/app`,
  CHAINLIST_URL: `${settings.chainListPageUrl}/`,
  VX_ETHERSCAN_URL: `${settings.scamDatabaseUrl}/domain/`,
  VX_PHISH_DETECT_URL: '',
  VX_BLOCKLIST_ISSUE_URL: '',
  PHISHFORT_BLOCKLIST_ISSUE_URL: '',
} as const;
