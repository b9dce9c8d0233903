import type { Address } from 'viem';
import { toLowerCaseEquals } from 'app/engine/general';
import { strings } from 'app/i18n/strings';
import { getBalance, getNativeBalance } from 'app/service/chain/balances';
import { getReadOnlySdk } from 'app/service/chain/ContractSdk';
import { isOfferUnderWay } from 'app/service/chain/doSellNFT';
import { getNftList, readOwner, type CellNftEntry } from 'app/service/chain/getNftList';
import { readBlock } from 'app/service/chain/readContract';
import { ChainConfig, getContractConfig } from 'app/service/ChainConfig';
import { saleKeys } from 'app/service/holdings/saleKeys';
import type { AskRecord } from 'app/service/records/orders';
import { ServiceApi } from 'app/service/ServiceApi';
import { getTcInfo, programName } from 'app/service/texts/stages';
import type { CoinBalance, FactoryNft, ProductNft } from 'app/store/slices/cell';
import { fetchJson } from 'kit/rpc/fetchJson';
import { list, number, record } from 'kit/shape/shapes';
import { toDecimal } from 'kit/units/Decimal';
import { isOnOffer } from '../orders/OrderedNft';

// Each of these fails by rejecting or by giving nothing. An empty list is an answer.

/** What an account has in the order book. Only NFTs that are free can be there. */
async function readOffers(account: string, nfts: CellNftEntry[]): Promise<AskRecord[]> {
  const stages = new Set(nfts.filter(({ status }) => !status).map(({ stage }) => stage));
  const books = await Promise.all(
    [...stages].map(stage => ServiceApi.getGoodsPrice({ selectedAddress: account, state: 1, stage })),
  );
  const asks = books.flatMap(({ data }) => data?.records ?? []);
  return asks.filter(({ address = '' }) => toLowerCaseEquals(address, account));
}

/** After so many blocks, an offer that is not on the chain never left, as when the app was ended before. */
const ARRIVAL = 200n;

async function isLost(account: string, nftId: string, since = '0'): Promise<boolean> {
  if ((await readBlock()) < BigInt(since) + ARRIVAL) return false;
  return !(await isOfferUnderWay(account as Address, nftId)) && !(await isOnOffer(account, { nftId }));
}

/** The service NFTs of an account. Forgets this phone's listings of those that are sold or were never offered. */
export async function readOwnNfts(account: string): Promise<ProductNft[] | undefined> {
  const [listed, entries] = await Promise.all([saleKeys.read(account), getNftList(account)]);
  if (!entries) return undefined;
  for (const [tokenId, { block }] of listed) {
    if (entries.some(({ nftId }) => nftId === tokenId)) continue;
    const owner = await readOwner(tokenId, block);
    if (owner && owner !== account.toLowerCase()) await saleKeys.forget(account, tokenId);
  }

  // The order book has those of every phone, but a new one only after a while.
  const asks = await readOffers(account, entries);
  for (const { nftId } of entries) {
    const sale = listed.get(nftId);
    if (!sale || asks.some(({ tokenId }) => tokenId === nftId)) continue;
    if (!(await isLost(account, nftId, sale.block).catch(() => false))) continue;
    await saleKeys.forget(account, nftId);
    listed.delete(nftId);
  }

  return entries.map(({ nftId, nftIdText, owner, status, stage }) => {
    const { tcImage, stageText } = getTcInfo(stage);
    const typeName = programName(stage);
    const ask = asks.find(({ tokenId }) => tokenId === nftId);
    const price = ask?.priceRaw ?? listed.get(nftId)?.price ?? 0;
    const sale = { isSell: ask || listed.has(nftId) ? 1 : 0, price };
    return { nftId, nftIdText, owner, status, stage, tcImage, stageText, typeName, ...sale };
  });
}

/** The NFTs that an account has bought from institutions. */
export async function readMerchantNfts(account: string): Promise<FactoryNft[] | undefined> {
  const { data } = await ServiceApi.stageOrderList({
    selectedAddress: account,
    come: account,
    current: 1,
    size: 10_000_000,
  });
  return data?.map(({ id, tokenId, status, cost, collection, price, stage, come }) => ({
    id,
    nftId: tokenId,
    nftIdText: tokenId,
    typeName: strings('borvik.shangjiataocan'),
    status,
    stage,
    lmrPrice1: cost,
    price,
    isSell: 0,
    address: collection,
    owner: come,
  }));
}

export async function readBalances(account: string): Promise<CoinBalance> {
  const tokens = getContractConfig();
  const [points, ...amounts] = await Promise.all([
    getReadOnlySdk().getCellContract().getpointRecords(account),
    getNativeBalance(account),
    ...[tokens.lmr, tokens.busd, tokens.usdt].map(token => getBalance(token, account)),
  ]);
  const [bnb, lmr, busd, usdt] = amounts.map(amount => toDecimal(amount).toFixed(3));
  return { bnb, lmr, busd, usdt, jifen: String(points) };
}

// Prices are identified by their position in the list, so an invalid entry must keep its slot.
const pricePair = record({ data: list(quote => record({ price: number })(quote) ?? {}) });

/** BNB and LMR in US dollars. They come from the online back end in a test build too. */
export async function readPrices(): Promise<CoinBalance | undefined> {
  const [bnb, , lmr] =
    pricePair(await fetchJson(`${ChainConfig.KELDA_API_ONLINE_HOST}/price/pair`))?.data ?? [];
  return lmr && { pricebnb: bnb.price, pricelmr: lmr.price };
}
