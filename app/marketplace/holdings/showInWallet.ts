import { Engine } from 'app/engine/Engine';
import { toLowerCaseEquals } from 'app/engine/general';
import { getContractConfig } from 'app/service/ChainConfig';
import type { ProductNft } from 'app/store/slices/cell';

/**
 * Keeps the marketplace's tokens and the unused service NFTs in the wallet's lists, while the wallet shows this account
 * on the marketplace's chain. What the user has removed stays away.
 */
export async function showInWallet(account: string, nfts: ProductNft[] = []): Promise<void> {
  const { TokensController, CollectiblesController } = Engine.context;
  const { chainId, lmr, busd, usdt, NFT } = getContractConfig();
  const { tokens, ignoredTokens, tokensOwner } = TokensController.state;
  if (!toLowerCaseEquals(tokensOwner, `${chainId}/${account}`)) return;

  const known = [...tokens.map(({ address }) => address), ...ignoredTokens];
  const missing = [lmr, busd, usdt]
    .filter(address => !known.some(one => toLowerCaseEquals(one, address)))
    .map(address => ({ address }));

  // Whatever fails is still missing at the next refresh.
  await Promise.allSettled([
    missing.length ? TokensController.addTokens(missing) : undefined,
    ...nfts
      .filter(({ status }) => status === 0)
      .map(({ nftId }) => CollectiblesController.addCollectible(NFT, nftId, { isDetected: true })),
  ]);
}
