import type { Say } from 'app/components/shop/useBusySign';
import { strings } from 'app/i18n/strings';
import type { ProductNft } from 'app/store/slices/cell';
import type { AskRecord } from '../records/orders';
import { askInMarket } from './askWalletPassword';
import { doSellNFT } from './doSellNFT';
import { fillSellOrder } from './fillSellOrder';
import { readPrice } from './readPrice';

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
  const price = await askPrice();
  if (price !== null) await fillSellOrder(progress, password, ask, buyer, readPrice(price));
}
