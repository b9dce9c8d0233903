import { View } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { LoadFailure } from 'app/components/shop/LoadFailure';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { productText } from 'app/service/records/recordLanguage';
import { useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';
import { productPrices } from '../productPrices';
import { InstitutionHeader } from '../tiles/InstitutionHeader';
import { ShopTile } from '../tiles/ShopTile';
import { tileLook } from '../tiles/tileLook';

export function InstitutionPage({ navigation, route }: ScreenProps<'MechanismD'>) {
  const id = route.params.item.institutionEntity?.id ?? '';
  const institution = useRemote(['institution', id], async () => (await ServiceApi.getMechanism(id)).data);
  const products = useRemote(['productsOf', id], async () => (await ServiceApi.getMechanismGoods(id)).data);
  const isLoading = institution.isLoading || products.isLoading;

  return (
    <MarketPage
      testID="institution-page"
      title={strings('shequ.title3')}
      busy={isLoading && !institution.data && !products.data && strings('notes.waiting')}
    >
      {institution.data ? (
        <Card>
          <InstitutionHeader institution={institution.data} introduced />
        </Card>
      ) : null}
      <ShopText
        role="heading"
        kind="smallBold"
        ink="quiet"
        centered
      >{`* ${strings('shequ.commend')} *`}</ShopText>
      <View style={tileLook.grid}>
        {products.data?.map((item, index) => (
          <ShopTile
            key={index}
            picture={item.productIntroductionPic?.[0]}
            name={productText(item, 'productName')}
            price={productPrices(item).token}
            onPress={() => navigation.navigate('MechanismDetail', { item })}
          />
        ))}
      </View>
      {isLoading || products.data ? null : (
        <LoadFailure retry={() => Promise.all([institution.refresh(), products.refresh()])} />
      )}
    </MarketPage>
  );
}
