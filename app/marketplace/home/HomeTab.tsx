import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { withWallet } from 'app/access/withWallet';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopText } from 'app/components/shop/ShopText';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { strings } from 'app/i18n/strings';
import { useLocale } from 'app/i18n/useLocale';
import type { Navigation, ScreenProps } from 'app/navigation/routeTypes';
import { REFRESH_INTERVAL, useRemote } from 'app/service/remote/useRemote';
import type { RootState } from 'app/store/RootState';
import { space } from 'app/theme/scale';
import { colors } from 'app/theme/theme';
import { HoldingsKeeper } from '../holdings/HoldingsKeeper';
import { Placeholder } from '../tiles/Placeholder';
import { ProductNftCard } from '../tiles/ProductNftCard';
import { tileLook } from '../tiles/tileLook';
import { BannerCarousel } from './BannerCarousel';
import { loadBanners } from './content';
import { NoticeBar } from './NoticeBar';
import { Offers } from './Offers';
import { Shortcuts } from './Shortcuts';
import { useImportReminder } from './useImportReminder';

/**
 * The marketplace's home tab. Each block loads its own data, so that an update of one does not re-render the others.
 */
export function HomeTab({ navigation }: ScreenProps) {
  useLocale();
  useImportReminder(navigation);
  return (
    <MarketPage
      testID="home-tab"
      title="Lumacor"
      back={false}
      trailing={
        <IconButton
          testID="open-wallet"
          name="wallet"
          color={colors.white}
          label={strings('tabbar.Wallet')}
          onPress={withWallet(() => navigation.navigate('KeldaStack', { screen: 'KeldaWallet' }))}
        />
      }
    >
      <HoldingsKeeper />
      <Banners />
      <NoticeBar />
      <Shortcuts navigation={navigation} />
      <SectionTitle text={strings('shequ.borvik')} />
      <Offers navigation={navigation} />
      <SectionTitle text={strings('borvik.mynft')} />
      <OwnNfts navigation={navigation} />
    </MarketPage>
  );
}

const SectionTitle = ({ text }: { text: string }) => (
  <ShopText role="heading" kind="heading" style={{ marginTop: space.xs, marginBottom: -space.xs }}>
    {text}
  </ShopText>
);

function Banners() {
  const { data = [] } = useRemote(['banners'], loadBanners, { every: REFRESH_INTERVAL });
  return data && <BannerCarousel swiperData={data} />;
}

function OwnNfts({ navigation }: { navigation: Navigation }) {
  const nfts = useSelector(({ cell }: RootState) => cell.nftData);
  const hasAccount = !!useSelectedAddress();
  const isKnown = useSelector(({ cell }: RootState) => cell.hasNftData) || !hasAccount;
  if (!nfts.length) return <Placeholder text={isKnown ? strings('borvik.nft_empty') : undefined} />;
  return (
    <View style={tileLook.grid}>
      {nfts.map(nft => (
        <ProductNftCard key={nft.nftId} data={nft} navigation={navigation} />
      ))}
    </View>
  );
}
