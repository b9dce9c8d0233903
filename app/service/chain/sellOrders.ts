import type { Address } from 'viem';
import { TextError } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import type { ProductNft } from 'app/store/slices/cell';
import { NodeUnreachableError } from 'kit/rpc/errors';
import { parseAmount } from 'kit/units/parseAmount';
import { getContractConfig } from '../ChainConfig';
import { saleKeys } from '../holdings/saleKeys';
import type { Say } from '../page/useBusySign';
import type { AskRecord } from '../records/orders';
import { infoToast, successToast } from '../texts/notices';
import { askInMarket } from './askWalletPassword';
import { encodeCall } from './ContractCall';
import { failureText } from './failureText';
import { readOwner } from './getNftList';
import { getWallet, type Signer } from './getWallet';
import { payLmr } from './payLmr';
import { readBlock, readContract } from './readContract';
import { finishEarlierPurchase, finishEarlierTry, OutcomeUnknownError } from './sendAndWait';
import { tellFailure } from './tellFailure';

const NO_SUCH_ASK = "cancelAsk ask doesn't exist";

/** A price in LMR in minimal units; nothing unless it is an amount above 0. */
export function readPrice(text = ''): bigint | undefined {
  try {
    const price = parseAmount(text.trim(), 18);
    return price > 0n ? price : undefined;
  } catch {
    return undefined;
  }
}

export const refusePrice = () => void infoToast(strings('borvik.data_is_invalid_or_empty'));

/** Lets the asks module act for the signer, and its helper move the signer's NFTs. */
async function approveModule(signer: Signer, progress: Say, texts: [module: string, operator: string]) {
  const { NFT, manager, ask, erc721Helper } = getContractConfig();
  progress(texts[0]);
  const [hasModule, hasOperator] = await Promise.all([
    readContract('manager', manager, 'isModuleApproved', [signer.address, ask]),
    readContract('cell', NFT, 'isApprovedForAll', [signer.address, erc721Helper]),
  ]);
  if (!hasModule) await signer.send('manager', manager, 'setApprovalForModule', [ask, true]);
  progress(texts[1]);
  if (!hasOperator) await signer.send('cell', NFT, 'setApprovalForAll', [erc721Helper, true]);
}

const approveAsSeller = (signer: Signer, progress: Say) =>
  approveModule(signer, progress, [strings('borvik.Approv3'), strings('borvik.Approv4')]);

function offerTerms(seller: Address, nftId: string, priceWei: bigint) {
  const { NFT, lmr } = getContractConfig();
  return [NFT, BigInt(nftId), priceWei, lmr, seller] as const;
}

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

/** Until an offer is in a block, the chain says that there is none to take back. */
async function waitForOffer(seller: Address, nftId: string): Promise<void> {
  const sale = (await saleKeys.read(seller)).get(nftId);
  if (!sale) return;
  const data = encodeCall('ask', 'createAsk', offerTerms(seller, nftId, BigInt(sale.price)));
  await finishEarlierTry({ from: seller, to: getContractConfig().ask, data });
}

/** Offers an NFT for a price in LMR. Tells the user how it went, and gives the changed record if it is on offer now. */
export async function doSellNFT(
  progress: Say,
  password: string,
  price: string,
  owner: string,
  nft: ProductNft,
): Promise<ProductNft | undefined> {
  const priceWei = readPrice(price);
  if (!priceWei) return refusePrice();
  try {
    progress(strings('borvik.Approv2'));
    const signer = await getWallet(password, owner);
    await approveAsSeller(signer, progress);
    progress(strings('borvik.Sell1'));
    await createOffer(signer, nft.nftId, priceWei);
  } catch (error) {
    return void tellFailure('Sell failed ! ', error);
  }
  successToast(strings('borvik.Sell3'));
  return { ...nft, isSell: 1, price: String(priceWei) };
}

/**
 * Takes an offer back. Tells the user how it went, and gives the changed record if it is no longer on offer. That has no
 * owner if somebody has bought the NFT meanwhile.
 */
export async function calcelSellNFT(
  progress: Say,
  password: string,
  owner: string,
  nft: ProductNft,
): Promise<ProductNft | undefined> {
  const { NFT, ask } = getContractConfig();
  let isSold = false;
  try {
    progress(strings('borvik.Load'));
    const signer = await getWallet(password, owner);
    await approveAsSeller(signer, progress);
    progress(strings('borvik.Cancel1'));
    await waitForOffer(signer.address, nft.nftId);
    await signer.send('ask', ask, 'cancelAsk', [NFT, BigInt(nft.nftId)]);
  } catch (error) {
    const tell = (failure: unknown) => tellFailure(`${strings('borvik.cancelerr')} : `, failure);
    if (!failureText(error).includes(NO_SUCH_ASK)) return void tell(error);
    const sale = (await saleKeys.read(owner)).get(nft.nftId);
    const holder = await readOwner(nft.nftId, sale?.block).catch(() => undefined);
    // A node that is behind the offer knows nothing of it.
    if (!holder) return void tell(new NodeUnreachableError());
    isSold = holder !== owner.toLowerCase();
  }
  await saleKeys.forget(owner, nft.nftId);
  if (isSold) infoToast(strings('borvik.sold_meanwhile'));
  else successToast(strings('borvik.Cancel2'));
  return { ...nft, isSell: 0, price: 0, owner: isSold ? undefined : nft.owner };
}

const purchaseOf = (stage?: number) => `resale/${stage}`;
const tellBuyFailure = (error: unknown) => tellFailure('Buy error , please retry ! ', error);

/**
 * Waits for an earlier purchase with an unknown outcome, and tells the user how it went. False if there is none. A sold
 * offer leaves the order book, so a retry would otherwise buy the next one too. Nothing is signed.
 */
export async function finishEarlierOrder(progress: Say, buyer: string, stage?: number): Promise<boolean> {
  try {
    progress('Loading...');
    return await finishEarlierPurchase(buyer, purchaseOf(stage));
  } catch (error) {
    tellBuyFailure(error);
    return true;
  }
}

/** Buys an NFT that is on offer, for a price in minimal units. Tells the user how it went. True when it is bought. */
export async function fillSellOrder(
  progress: Say,
  password: string,
  { tokenId, stage }: Pick<AskRecord, 'tokenId' | 'stage'>,
  buyer: string,
  price: bigint,
): Promise<boolean> {
  const { NFT, ask, lmr, erc20Helper } = getContractConfig();
  const terms = [NFT, BigInt(tokenId), lmr, price] as const;
  try {
    progress('Loading...');
    const signer = await getWallet(password, buyer);
    // The back end only says what is on offer.
    const [, , offered] = await readContract('cell', NFT, 'getDetailByTokenId', [BigInt(tokenId)]);
    if (Number(offered) !== stage) throw new TextError(strings('borvik.not_as_offered'));
    await approveModule(signer, progress, ['Checking Approve...', 'Checking Nft Approve...']);
    progress('Approve allowance...');
    const purchase = purchaseOf(stage);
    await payLmr(signer, { purchase, spender: erc20Helper, price }, () => {
      progress('Fill Ask...');
      return signer.send('ask', ask, 'fillAsk', terms, purchase);
    });
  } catch (error) {
    tellBuyFailure(error);
    return false;
  }
  // Removes a stale entry in case the buyer once listed this same NFT.
  await saleKeys.forget(buyer, tokenId);
  successToast('Buy success ');
  return true;
}

const askPrice = () => askInMarket(strings('borvik.inputprice'), strings('borvik.inputprice'));

/** `doSellNFT` with a price that the user is asked for. */
export async function sellNft(progress: Say, password: string, owner: string, nft: ProductNft) {
  const price = await askPrice();
  return price === null ? undefined : doSellNFT(progress, password, price, owner, nft);
}

/** `fillSellOrder` with a price that the user is asked for. */
export async function fillSellOrderInputPrice(
  progress: Say,
  password: string,
  buyer: string,
  ask: AskRecord,
) {
  const typed = await askPrice();
  if (typed === null) return undefined;
  const price = readPrice(typed);
  return price ? fillSellOrder(progress, password, ask, buyer, price) : refusePrice();
}
