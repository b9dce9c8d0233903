import type { ProviderRecord } from './records';

/** The names under which a provider's links come. */
export const PROVIDER_LINKS = {
  HOMEPAGE: 'Homepage',
  PRIVACY_POLICY: 'Privacy Policy',
  SUPPORT: 'Support',
} as const;

export const providerLink = (
  provider: Pick<ProviderRecord, 'links'> | undefined,
  kind: keyof typeof PROVIDER_LINKS,
) => provider?.links?.find(({ name }) => name === PROVIDER_LINKS[kind])?.url;
