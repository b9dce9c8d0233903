import { settings } from 'app/buildSettings';
import { Engine } from 'app/engine/Engine';
import { DappUrlHelper } from 'app/service/DappUrlHelper';
import { JsonRequestHelper } from 'app/service/JsonRequestHelper';
import type { HeaderPair } from 'app/service/ServiceRequestHelper';

type ChainId = string | number;

const moralisChains: Record<number, string> = { 1: 'eth', 56: 'bsc', 97: 'bsc testnet', 137: 'polygon' };

const get = (url: string, headers?: HeaderPair[]) => JsonRequestHelper.request(url, 'GET', headers);
const siblingHost = (chainId?: ChainId) =>
  DappUrlHelper.getApiHostByChainId(chainId, settings.siblingTestUrl, settings.siblingUrl, false);
const notIndexed = (chainId: ChainId) => new Error(`No index of collectibles knows the chain ${chainId}`);

/**
 * The sibling back end and the two public indexes of collectibles. Replies come back as they are, whatever their
 * status: callers judge them, and believe nothing in them unchecked.
 */
export const NftIndexService = {
  getTokenDefaultTokenByChainId: (chainId?: ChainId) =>
    get(`${siblingHost(chainId)}/api/v1/tokens/chainId/${chainId || 56}`),

  getMyNftsWithMetadata: (address: string, chainId: ChainId) =>
    get(`${siblingHost(chainId)}/api/v1/profile/collectibles/${address}?metadata=1&chainId=${chainId}`),

  /** The dapp menu is only on the test host. */
  getNftPageData: (chainId: ChainId) => get(`${settings.siblingTestUrl}/api/v1/menu/app?chainId=${chainId}`),

  /** Adds what it finds to the wallet, as far as the chain confirms it. */
  async requestCollections(chainId: ChainId, address: string): Promise<never[] | undefined> {
    const reply = await get(`${settings.siblingUrl}/v1/profile/collectibles/${address}`, [
      { key: 'x-connect-address', v: address },
      { key: 'x-chain-id', v: chainId },
      { key: 'chainId', v: chainId },
      { key: 'account', v: address },
    ]);
    const collections = Object.entries(reply?.data ?? {});
    if (!collections.length) return undefined;
    await Promise.allSettled(
      collections.flatMap(([contract, ids]) =>
        (Array.isArray(ids) ? ids : []).map(id =>
          Engine.context.CollectiblesController.addCollectible(contract, String(id), { isDetected: true }),
        ),
      ),
    );
    return [];
  },

  /** False when there is nothing to ask for. */
  async requestCollectionDetails(
    contract: string,
    headers: HeaderPair[] | false,
    tokenIds?: (string | number)[],
  ) {
    const ids = NftIndexService.getCollectionIds(contract, tokenIds);
    return (
      ids.length > 0 &&
      JsonRequestHelper.request(`${settings.siblingUrl}/v1/nfts/find/`, 'POST', headers, ids)
    );
  },

  getChainByChainId: (chainId: ChainId): string | undefined => moralisChains[Number(chainId)],

  /** The first hundred. */
  async requestMoralisNftApiDataByWalletAddress(address: string, chainId: ChainId) {
    const chain = NftIndexService.getChainByChainId(chainId);
    if (!chain) throw notIndexed(chainId);
    return get(`${settings.moralisUrl}/api/v2/${address}/nft?chain=${chain}&format=decimal&limit=100`, [
      { key: 'x-api-key', v: settings.moralisKey },
    ]);
  },

  getChainHostByChainId: (chainId: ChainId): string | undefined => settings.nftscanUrls[Number(chainId)],

  async requesNFTScanNftApiDataByWalletAddress(address: string, chainId: ChainId) {
    const host = NftIndexService.getChainHostByChainId(chainId);
    if (!host) throw notIndexed(chainId);
    return get(`${host}/api/v2/account/own/all/${address}`, [{ key: 'x-api-key', v: settings.nftscanKey }]);
  },

  getCollectionIds: (contract: string, tokenIds?: (string | number)[] | null): string[] =>
    (tokenIds ?? []).map(id => `${contract}-${id}`),
};
