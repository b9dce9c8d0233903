import type { Address, Hex } from 'viem';
import type { Say } from 'app/components/shop/useBusySign';
import { strings } from 'app/i18n/strings';
import type { ProductNft } from 'app/store/slices/cell';
import { getContractConfig } from '../ChainConfig';
import { saleKeys } from '../holdings/saleKeys';
import { successToast } from '../texts/notices';
import { approveAsSeller } from './approveModule';
import { encodeCall } from './ContractCall';
import { getWallet, type Signer } from './getWallet';
import { readBlock } from './readContract';
import { readPrice } from './readPrice';
import { giveUpEarlierTry, isUnderWay, OutcomeUnknownError } from './sendAndWait';

function offerTerms(seller: Address, nftId: string, priceWei: bigint) {
  const { NFT, lmr } = getContractConfig();
  return [NFT, BigInt(nftId), priceWei, lmr, seller] as const;
}

/** An offer of the NFT for whatever price. */
function anyOffer(seller: Address, nftId: string) {
  const call = encodeCall('ask', 'createAsk', offerTerms(seller, nftId, 0n));
  // The collection and the NFT are its first words.
  return { from: seller, to: getContractConfig().ask, data: call.slice(0, 10 + 2 * 64) as Hex };
}

/**
 * An earlier offer of the NFT is no longer wanted, whatever its price. One that no node has stays here, and one that is on
 * its way arrives first. This comes before anything else is sent, which would take the offer along.
 */
export const giveUpOffer = (seller: Address, nftId: string): Promise<void> =>
  giveUpEarlierTry(anyOffer(seller, nftId));

/** Whether an offer that this phone remembers may still arrive. */
export const isOfferUnderWay = (seller: Address, nftId: string): Promise<boolean> =>
  isUnderWay(anyOffer(seller, nftId));

/**
 * The offer is remembered before it is sent. If the app ended or the answer got lost in between, it would else stand on
 * the chain while the app shows no way to take it back.
 */
async function createOffer(signer: Signer, nftId: string, priceWei: bigint): Promise<void> {
  const seller = signer.address;
  const earlier = (await saleKeys.read(seller)).get(nftId);
  const block = String(await readBlock());
  await saleKeys.remember(seller, nftId, { price: String(priceWei), block });
  try {
    await signer.send('ask', getContractConfig().ask, 'createAsk', offerTerms(seller, nftId, priceWei));
  } catch (error) {
    if (!(error instanceof OutcomeUnknownError))
      await (earlier ? saleKeys.remember(seller, nftId, earlier) : saleKeys.forget(seller, nftId));
    throw error;
  }
}

/** Offers an NFT for a price in LMR, and gives the changed record. */
export async function doSellNFT(
  progress: Say,
  password: string,
  price: string,
  owner: string,
  nft: ProductNft,
): Promise<ProductNft> {
  const priceWei = readPrice(price);
  progress(strings('borvik.Approv2'));
  const signer = await getWallet(password, owner);
  const earlier = (await saleKeys.read(owner)).get(nft.nftId);
  // The same offer is taken up where it was.
  if (earlier?.price !== String(priceWei)) await giveUpOffer(signer.address, nft.nftId);
  await approveAsSeller(signer, progress);
  progress(strings('borvik.Sell1'));
  await createOffer(signer, nft.nftId, priceWei);
  successToast(strings('borvik.Sell3'));
  return { ...nft, isSell: 1, price: String(priceWei) };
}
