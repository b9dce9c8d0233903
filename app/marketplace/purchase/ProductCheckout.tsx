import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { ContractOps } from 'app/service/chain/ContractOps';
import { failureText } from 'app/service/chain/failureText';
import { productText } from 'app/service/records/recordLanguage';
import { failureToast, successToast } from 'app/service/texts/notices';
import { productPrices } from '../productPrices';
import { Checkout, type Buy } from './Checkout';

const buyProduct =
  (stage: number, collection: string): Buy =>
  (password, account, say) =>
    ContractOps.doBuyProduct(password, account, stage, collection, say).then(
      () => successToast(strings('borvik.buyok')),
      failure => failureToast(`${strings('borvik.buyfail')}:${failureText(failure)}`),
    );

/** Sells an institution's product as an NFT of that institution's collection. */
export function ProductCheckout({ navigation, route }: ScreenProps<'buyPackage'>) {
  const { item, buyType } = route.params;
  const { product } = item;
  const collection = item.institutionEntity?.insCollectionAddr;
  return (
    <Checkout
      navigation={navigation}
      buyType={buyType}
      picture={product.productLogo}
      name={productText(product, 'productName')}
      about={[productText(product, 'productIntroduction')]}
      prices={productPrices(product)}
      buy={product.stage && collection ? buyProduct(product.stage, collection) : undefined}
    />
  );
}
