import { EMPTY_CACHE, type SwapsConfig, type SwapsController } from '../controllers/SwapsController';
import { elapsedSince } from '../controllers/elapsedSince';
import { getNativeSwapsToken } from './nativeSwapsToken';
import { sourcesReply, tokensReply, topAssetsReply } from './replies';
import { askAboutChain } from './swapsService';

const FIVE_MINUTES = 300_000;

/** Puts the native coin first, using the wallet's own definition instead of the service's. */
async function fetchTokens(config: SwapsConfig) {
  const tokens = await askAboutChain(config, 'tokens', tokensReply);
  const coin = getNativeSwapsToken(config.chainId ?? '');
  return coin ? [coin, ...tokens.filter(token => token.address !== coin.address)] : tokens;
}

const lists = {
  tokens: { threshold: 'fetchTokensThreshold', fetch: fetchTokens },
  topAssets: {
    threshold: 'fetchTopAssetsThreshold',
    fetch: (config: SwapsConfig) => askAboutChain(config, 'top', topAssetsReply),
  },
  aggregatorMetadata: {
    threshold: 'fetchAggregatorMetadataThreshold',
    fetch: (config: SwapsConfig) => askAboutChain(config, 'sources', sourcesReply),
  },
} as const;

/** Asks the service only when the last answer is too old. A failure rejects and keeps the old list. */
export async function fetchWithCache(controller: SwapsController, key: keyof typeof lists): Promise<void> {
  const { config, state } = controller;
  const { swapsUrl, chainId = '', supportedChainIds = [] } = config;
  const lastFetched = `${key}LastFetched` as const;
  if (!swapsUrl || !supportedChainIds.includes(chainId)) return;
  if (state[key] && elapsedSince(state[lastFetched]) < (config[lists[key].threshold] ?? FIVE_MINUTES)) return;

  const fetched = { [key]: await lists[key].fetch(config), [lastFetched]: Date.now() };
  const { chainCache } = controller.state;
  controller.update({
    chainCache: { ...chainCache, [chainId]: { ...EMPTY_CACHE, ...chainCache[chainId], ...fetched } },
    ...(chainId === controller.config.chainId && fetched),
  });
}
