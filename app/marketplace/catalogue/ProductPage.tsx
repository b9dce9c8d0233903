import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { LoadFailure } from 'app/components/shop/LoadFailure';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { Icon } from 'app/components/UI/pictures/Icon';
import { Picture } from 'app/components/UI/pictures/Picture';
import { strings } from 'app/i18n/strings';
import { StagePicture } from 'app/images/StagePicture';
import type { Navigation, ScreenProps } from 'app/navigation/routeTypes';
import type { InstitutionProduct, ProductEntry } from 'app/service/records/catalogue';
import { productText, recordLanguage } from 'app/service/records/recordLanguage';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';
import { productPrices } from '../productPrices';
import { CASH, TOKEN, type BuyType } from '../purchase/buyType';
import { Badge } from '../tiles/Badge';
import { Placeholder } from '../tiles/Placeholder';
import { Price } from '../tiles/Price';
import { SoldOutCover } from '../tiles/SoldOutCover';
import { tileLook } from '../tiles/tileLook';
import { Specifications, type Specification } from './Specifications';
import { useProduct } from './useProduct';

const GALLERIES = [
  { title: 'shequ.info6', field: 'productSpecification' },
  { title: 'shequ.introduce', field: 'productIntroductionPic' },
  { title: 'mechanism.goods13', field: 'productQualification' },
] as const;

const inDollars = (amount: string) => amount && `$${amount}`;

/** One product of an institution. */
export function ProductPage({ navigation, route }: ScreenProps<'MechanismDetail'>) {
  const { item } = route.params;
  const { productId } = 'productId' in item ? item : item.product;
  const { data: entry, isLoading, refresh } = useProduct(productId);
  const [chosen, setChosen] = useState<Specification>();

  return (
    <MarketPage
      testID="product-page"
      title={strings('shequ.title2')}
      footer={entry && <BuyBar entry={entry} specs={chosen?.value ?? ''} navigation={navigation} />}
    >
      {entry ? (
        <>
          <Summary product={entry.product} />
          <Specifications product={entry.product} chosen={chosen} onChoose={setChosen} />
          <Details product={entry.product} />
        </>
      ) : isLoading ? (
        <Placeholder />
      ) : (
        <LoadFailure retry={refresh} />
      )}
    </MarketPage>
  );
}

const Summary = ({ product }: { product: InstitutionProduct }) => (
  <Card style={tileLook.tile}>
    <View>
      <Picture
        source={product.productIntroductionPic?.[0]}
        width="100%"
        height={260}
        fallback={<StagePicture />}
      />
      {product.inventory === 0 ? <SoldOutCover /> : null}
    </View>
    <View style={styles.summary}>
      <Price large amount={inDollars(productPrices(product).list)} />
      <ShopText kind="heading" numberOfLines={2}>
        {productText(product, 'productName')}
      </ShopText>
      <ShopText ink="quiet">{`${strings('mechanism.kucun')}:${product.inventory ?? ''}`}</ShopText>
    </View>
  </Card>
);

function Details({ product }: { product: InstitutionProduct }) {
  const side = useWindowDimensions().width - 4 * space.l;
  const language = recordLanguage().replace('ko', 'kr') as 'en' | 'zh' | 'kr' | 'ja';
  const labels = product.personalizeLabel?.flatMap(label => label[language] || []);
  return (
    <>
      <Card title={strings('shequ.info1')}>
        <View style={tileLook.chips}>
          {labels?.map((label, index) => (
            <Badge key={index} text={label} />
          ))}
        </View>
      </Card>
      <ShopText kind="smallBold" ink="quiet" centered>{`- ${strings('shequ.info5')} -`}</ShopText>
      {GALLERIES.map(({ title, field }) => (
        <Card key={field} title={strings(title)}>
          {product[field]?.map((picture, index) => (
            <Picture key={index} source={picture} width={side} radius={radius.m} fit="contain" />
          ))}
        </Card>
      ))}
    </>
  );
}

function BuyBar({
  entry: item,
  specs,
  navigation,
}: {
  entry: ProductEntry;
  specs: string;
  navigation: Navigation;
}) {
  const { quiet } = useMarketColors();
  const prices = productPrices(item.product);
  const buying = (buyType: BuyType) => ({
    disabled: item.product.inventory === 0,
    onPress: () => navigation.navigate('buyPackage', { item, buyType, specs }),
    style: styles.buy,
  });
  return (
    <View style={styles.bar}>
      <Pressable
        role="button"
        onPress={() => navigation.navigate('MechanismD', { item })}
        style={styles.link}
      >
        <Picture source={item.institutionEntity?.logo} width={24} radius={12} />
        <ShopText style={styles.small}>{strings('shequ.shop')}</ShopText>
      </Pressable>
      <View style={styles.link}>
        <Icon name="message-circle" color={quiet} />
        <ShopText ink="quiet" style={styles.small}>
          {strings('shequ.service')}
        </ShopText>
      </View>
      <ShopButton
        look="soft"
        figure={inDollars(prices.cash)}
        label={strings('shequ.cash')}
        {...buying(CASH)}
      />
      <ShopButton figure={inDollars(prices.token)} label={strings('shequ.lmr')} {...buying(TOKEN)} />
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { padding: space.l, gap: space.xs },
  bar: { flexDirection: 'row', gap: 6, marginHorizontal: -space.s },
  link: { minWidth: 40, alignItems: 'center', justifyContent: 'center', gap: space.xxs },
  small: { fontSize: 10, lineHeight: 14 },
  buy: { flex: 1, paddingHorizontal: space.xxs },
});
