import type { Address } from 'viem';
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
import { giveUpEarlierTry, OutcomeUnknownError } from './sendAndWait';

function offerTerms(seller: Address, nftId: string, priceWei: bigint) {
  const { NFT, lmr } = getContractConfig();
  return [NFT, BigInt(nftId), priceWei, lmr, seller] as const;
}

/** The offer that this phone remembers is no longer wanted: it is not published now, and one on its way arrives first. */
export async function giveUpEarlierOffer(seller: Address, nftId: string): Promise<void> {
  const sale = (await saleKeys.read(seller)).get(nftId);
  if (!sale) return;
  const data = encodeCall('ask', 'createAsk', offerTerms(seller, nftId, BigInt(sale.price)));
  await giveUpEarlierTry({ from: seller, to: getContractConfig().ask, data });
}

/**
 * The offer is remembered before it is sent. If the app ended or the answer got lost in between, it would else stand on
 * the chain while the app shows no way to take it back.
 */
async function createOffer(signer: Signer, nftId: string, priceWei: bigint): Promise<void> {
  const seller = signer.address;
  const earlier = (await saleKeys.read(seller)).get(nftId);
  if (earlier?.price !== String(priceWei)) await giveUpEarlierOffer(seller, nftId);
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
  await approveAsSeller(signer, progress);
  progress(strings('borvik.Sell1'));
  await createOffer(signer, nft.nftId, priceWei);
  successToast(strings('borvik.Sell3'));
  return { ...nft, isSell: 1, price: String(priceWei) };
}
