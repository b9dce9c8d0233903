import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { doBuyProduct } from 'app/service/chain/doBuyProduct';
import { purchases } from 'app/service/chain/purchaseOnce';
import { productText } from 'app/service/records/recordLanguage';
import { REFRESH_INTERVAL, useRemote } from 'app/service/remote/useRemote';
import { successToast } from 'app/service/texts/notices';
import { toDecimal } from 'kit/units/Decimal';
import { useProduct } from '../catalogue/useProduct';
import { readPrices } from '../holdings/readHoldings';
import { productPrices } from '../productPrices';
import { Checkout, type Buying } from './Checkout';
import { mostToPay, unitsOf } from './shownPrice';

/** Sells an institution's product as an NFT of that institution's collection. */
export function ProductCheckout({ navigation, route }: ScreenProps<'buyPackage'>) {
  const { buyType } = route.params;
  // Its price may have changed since it was listed.
  const { data: item = route.params.item, refresh } = useProduct(route.params.item.product.productId);
  const { product } = item;
  const { stage } = product;
  const collection = item.institutionEntity?.insCollectionAddr;
  const prices = productPrices(product);
  const quotes = useRemote(['prices'], readPrices, { every: REFRESH_INTERVAL });
  const rate = Number(quotes.data?.pricelmr);
  // The price is in dollars, and the factory does not tell beforehand how much LMR it makes of it.
  const inLmr = prices.token && rate > 0 ? toDecimal(prices.token).div(rate).toFixed(2) : undefined;

  const buying = (stage: number, collection: string, shown: string): Buying => ({
    purchase: purchases.product(collection, stage),
    async pay(password, account, say) {
      const cost = { price: unitsOf(shown), most: mostToPay(shown) };
      try {
        const paid = await doBuyProduct(password, account, stage, collection, cost, say);
        successToast(strings('borvik.buyok'));
        return paid;
      } finally {
        // After a failure, the page shows what the next try costs.
        void refresh();
        void quotes.refresh();
      }
    },
  });

  return (
    <Checkout
      navigation={navigation}
      buyType={buyType}
      picture={product.productLogo}
      name={productText(product, 'productName')}
      about={[productText(product, 'productIntroduction')]}
      prices={prices}
      inLmr={inLmr && `≈ ${inLmr}`}
      worth={prices.token && `$${prices.token}`}
      source={quotes}
      buying={stage && collection && prices.token ? buying(stage, collection, inLmr ?? '') : undefined}
      failure={`${strings('borvik.buyfail')}:`}
    />
  );
}
