import { useState } from 'react';
import { View } from 'react-native';
import { ShopButton } from 'app/components/shop/ShopButton';
import { strings } from 'app/i18n/strings';
import type { Navigation } from 'app/navigation/routeTypes';
import type { ProductEntry } from 'app/service/records/catalogue';
import { packageText, productText } from 'app/service/records/recordLanguage';
import { REFRESH_INTERVAL, useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';
import { usePackageGroups } from '../catalogue/usePackageGroups';
import { productPrices } from '../productPrices';
import { ListSwitch } from '../tiles/ListSwitch';
import { PackageGroups } from '../tiles/PackageGroups';
import { Placeholder } from '../tiles/Placeholder';
import { ShopTile } from '../tiles/ShopTile';
import { tileLook } from '../tiles/tileLook';

const loadProducts = async () => (await ServiceApi.getAllProductPage({ currentPage: 0, pageSize: 4 })).data;

/** What can be bought: the marketplace's own packages, or the first products of the institutions. */
export function Offers({ navigation }: { navigation: Navigation }) {
  const [list, setList] = useState(0);
  const groups = usePackageGroups();
  const { data: entries } = useRemote(['firstProducts'], loadProducts, { every: REFRESH_INTERVAL });
  return (
    <>
      <ListSwitch
        labels={[strings('borvik.package1'), strings('borvik.package2')]}
        chosen={list}
        onChoose={setList}
      />
      {list === 0 ? (
        <PackageGroups
          groups={groups}
          offer={(item, topItem) => ({
            price: packageText(item, 'lmrPrice1'),
            onPress: () =>
              navigation.navigate('BorvikStack', { screen: 'processdetail', params: { topItem, item } }),
            onBuy: buyType =>
              navigation.navigate('BorvikStack', { screen: 'buyThings', params: { topItem, item, buyType } }),
          })}
        />
      ) : (
        <Products entries={entries} navigation={navigation} />
      )}
    </>
  );
}

const Products = ({ entries, navigation }: { entries?: ProductEntry[]; navigation: Navigation }) => (
  <>
    {entries?.length ? (
      <View style={tileLook.grid}>
        {entries.map((item, index) => (
          <ShopTile
            key={index}
            picture={item.product.productIntroductionPic?.[0]}
            logo={item.product.productLogo}
            name={productText(item.product, 'productName')}
            price={productPrices(item.product).list}
            soldOut={!item.product.inventory}
            onPress={() =>
              navigation.navigate('BorvikStack', { screen: 'MechanismDetail', params: { item } })
            }
            onBuy={buyType =>
              navigation.navigate('BorvikStack', { screen: 'buyPackage', params: { item, buyType } })
            }
          />
        ))}
      </View>
    ) : (
      <Placeholder />
    )}
    <ShopButton
      look="soft"
      label={strings('shequ.viewall')}
      onPress={() => navigation.navigate('BorvikStack', { screen: 'AllPackage' })}
    />
  </>
);
