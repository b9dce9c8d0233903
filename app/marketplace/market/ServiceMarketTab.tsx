import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { MarketPage } from 'app/components/shop/MarketPage';
import { strings } from 'app/i18n/strings';
import { useLocale } from 'app/i18n/useLocale';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { REFRESH_INTERVAL, useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';
import { usePackageGroups } from '../catalogue/usePackageGroups';
import { ListSwitch } from '../tiles/ListSwitch';
import { PackageGroups } from '../tiles/PackageGroups';
import { Placeholder } from '../tiles/Placeholder';
import { InstitutionCard } from './InstitutionCard';
import { lowestPrice } from './lowestPrice';

const NO_INSTITUTION = { institutionEntity: { institutionName: 'default' } };

/** The institutions, and the market on which the NFTs of the packages are sold again. */
export function ServiceMarketTab({ navigation }: ScreenProps) {
  useLocale();
  const [list, setList] = useState(0);
  const selectedAddress = useSelectedAddress();
  const polling = { every: useIsFocused() ? REFRESH_INTERVAL : undefined };
  const groups = usePackageGroups();
  const institutions = useRemote(
    ['institutions'],
    // The market is never empty: an empty list is a failure, over which the known institutions stay.
    async () => {
      const { data } = await ServiceApi.getInstitutions();
      return data?.length ? data : undefined;
    },
    polling,
  );
  // A price that could not be confirmed is not shown.
  const { data: prices } = useRemote(
    ['lowestPrices', selectedAddress],
    async () => (await ServiceApi.getMinPrice({ selectedAddress })).data ?? [],
    polling,
  );

  return (
    <MarketPage testID="market-tab" title={strings('shequ.service1')} back={false}>
      <ListSwitch
        labels={[strings('shequ.info7'), strings('shequ.info8')]}
        chosen={list}
        onChoose={setList}
      />
      {list === 1 ? (
        <PackageGroups
          groups={groups}
          offer={selectedNFT => {
            const openBook = () =>
              navigation.navigate('BorvikStack', { screen: 'NftSellDetail', params: { selectedNFT } });
            return {
              price: lowestPrice(prices, selectedNFT.stage),
              coin: 'LMR',
              onPress: openBook,
              onBuy: openBook,
            };
          }}
        />
      ) : institutions.data ? (
        institutions.data.map((item, index) => (
          <InstitutionCard
            key={index}
            entry={item}
            onPress={() => navigation.navigate('BorvikStack', { screen: 'MechanismD', params: { item } })}
          />
        ))
      ) : institutions.isLoading ? (
        <Placeholder />
      ) : (
        <InstitutionCard entry={NO_INSTITUTION} />
      )}
    </MarketPage>
  );
}
