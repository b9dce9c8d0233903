import { useRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { CollectiblePicture } from 'app/images/CollectiblePicture';
import { radius, space } from 'app/theme/scale';
import { DappEntryRow } from '../dapps/DappEntryRow';
import { DappIconTile } from '../dapps/DappIconTile';
import { Shelf } from '../dapps/Shelf';
import { NftImageCard } from './NftImageCard';
import { NftListingCard } from './NftListingCard';

const sampleDapp = {
  name: 'Test dapp',
  description_en: 'A sample',
  description_cn: '示例',
  description_jp: 'サンプル',
};

const times = (count: number, draw: (index: number) => ReactNode) =>
  Array.from({ length: count }, (_, index) => <View key={index}>{draw(index)}</View>);

function Slides() {
  const width = useWindowDimensions().width - 2 * space.l;
  const slides = useRef<ScrollView>(null);
  const turnTo = (slide: number) => slides.current?.scrollTo({ x: slide * width });
  return (
    <View style={styles.slides}>
      <ScrollView ref={slides} horizontal pagingEnabled showsHorizontalScrollIndicator={false}>
        {times(2, () => (
          <CollectiblePicture width={width} height={160} />
        ))}
      </ScrollView>
      <View style={styles.paging}>
        <IconButton name="chevron-left" label={strings('navigation.back')} onPress={() => turnTo(0)} />
        <IconButton name="chevron-right" label={strings('transaction.next')} onPress={() => turnTo(1)} />
      </View>
    </View>
  );
}

/** The layout of a market for collectibles, with fixed sample content. No user is led here. */
export function NftMarketSamplePage() {
  return (
    <MenuPage testID="nft-market-sample">
      <Slides />
      <View style={styles.labels}>
        <ThemedText bold>排行榜</ThemedText>
        <ThemedText bold>热门交易</ThemedText>
      </View>
      <Shelf title="推荐合集" aside="查看更多">
        {times(10, () => (
          <DappIconTile item={{ name: 'Test Image ' }} />
        ))}
      </Shelf>
      <Shelf title="最新上架">
        {times(4, index => (
          <NftListingCard
            imgText={index ? 'Test Nft ' : 'Nft price '}
            price={index % 2 ? '0.0018 BNB' : '0.0018 ETH'}
          />
        ))}
      </Shelf>
      <Shelf title={strings('nft.dapp_common')}>
        {times(3, () => times(3, () => <DappEntryRow item={sampleDapp} />))}
      </Shelf>
      <Shelf wraps title={strings('nft.dapp_hot')}>
        {times(10, () => (
          <NftImageCard imgTitle="Hot nft collection" imgIndex="1001" price="1000 ETH" />
        ))}
      </Shelf>
    </MenuPage>
  );
}

const styles = StyleSheet.create({
  slides: { borderRadius: radius.l, overflow: 'hidden' },
  paging: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  labels: { flexDirection: 'row', justifyContent: 'space-around' },
});
