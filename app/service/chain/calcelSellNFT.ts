import type { Say } from 'app/components/shop/useBusySign';
import { strings } from 'app/i18n/strings';
import type { ProductNft } from 'app/store/slices/cell';
import { NodeUnreachableError } from 'kit/rpc/errors';
import { getContractConfig } from '../ChainConfig';
import { saleKeys } from '../holdings/saleKeys';
import { infoToast, successToast } from '../texts/notices';
import { approveAsSeller } from './approveModule';
import { giveUpOffer } from './doSellNFT';
import { failureText } from './failureText';
import { readOwner } from './getNftList';
import { getWallet } from './getWallet';

const NO_SUCH_ASK = "cancelAsk ask doesn't exist";

/** Takes an offer back, and gives the changed record. It has no owner if somebody has bought the NFT meanwhile. */
export async function calcelSellNFT(
  progress: Say,
  password: string,
  owner: string,
  nft: ProductNft,
): Promise<ProductNft> {
  const { NFT, ask } = getContractConfig();
  let isSold = false;
  try {
    progress(strings('borvik.Load'));
    const signer = await getWallet(password, owner);
    // Until an offer is in a block, the chain says that there is none to take back.
    await giveUpOffer(signer.address, nft.nftId);
    await approveAsSeller(signer, progress);
    progress(strings('borvik.Cancel1'));
    await signer.send('ask', ask, 'cancelAsk', [NFT, BigInt(nft.nftId)]);
  } catch (error) {
    if (!failureText(error).includes(NO_SUCH_ASK)) throw error;
    const sale = (await saleKeys.read(owner)).get(nft.nftId);
    const holder = await readOwner(nft.nftId, sale?.block).catch(() => undefined);
    // A node that is behind the offer knows nothing of it.
    if (!holder) throw new NodeUnreachableError();
    isSold = holder !== owner.toLowerCase();
  }
  await saleKeys.forget(owner, nft.nftId);
  if (isSold) infoToast(strings('borvik.sold_meanwhile'));
  else successToast(strings('borvik.Cancel2'));
  return { ...nft, isSell: 0, price: 0, owner: isSold ? undefined : nft.owner };
}
