import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useAccountLabel } from 'app/accounts/useAccountLabel';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { Card } from 'app/components/shop/Card';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { Strip } from 'app/components/shop/Strip';
import { useBusySign } from 'app/components/shop/useBusySign';
import { strings } from 'app/i18n/strings';
import { CoinPicture } from 'app/images/CoinPicture';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { getNftAddress } from 'app/service/chain/getNftList';
import { failureToast } from 'app/service/texts/notices';
import type { RootState } from 'app/store/RootState';
import type { FactoryNft, ProductNft } from 'app/store/slices/cell';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';
import { useFreshHoldings } from '../holdings/useFreshHoldings';
import { IconDisc } from '../tiles/IconDisc';
import { ProductNftCard } from '../tiles/ProductNftCard';
import { tileLook, useTileWidth } from '../tiles/tileLook';
import { exchangePoints } from './exchangePoints';
import { totalValue } from './totalValue';

const COINS = { LMR: 'lmr', BNB: 'bnb', USDT: 'usdt', BUSD: 'busd' } as const;

/** What the user holds on the marketplace: its worth, points, NFTs and coins. */
export function AssetsPage({ navigation }: ScreenProps) {
  const colors = useMarketColors();
  const account = useSelectedAddress();
  const name = useAccountLabel(account ?? '');
  const balances = useFreshHoldings();
  const nfts = useSelector(({ cell }: RootState) => cell.nftData);
  const packages = useSelector(({ cell }: RootState) => cell.factoryNftData);
  const [busy, run] = useBusySign();

  useEffect(() => {
    if (!account) failureToast(strings('borvik.loadfail1'));
  }, [account]);

  const goShopping = () => navigation.navigate('Home', { screen: 'Home' });
  const reserve = (
    <ShopButton
      small
      label={strings('borvik.reserve')}
      onPress={() => navigation.push('KeldaZhiliao')}
      style={styles.action}
    />
  );
  const sale = (selectedNFT: ProductNft) => (
    <ShopButton
      small
      look="soft"
      label={strings(selectedNFT.isSell ? 'borvik.cancelsell' : 'borvik.sell')}
      onPress={() => navigation.navigate('SellNft', { selectedNFT, nftaddress: getNftAddress() })}
      style={styles.action}
    />
  );

  return (
    <MarketPage testID="assets-page" title={strings('borvik.name1')} busy={busy}>
      <Card style={{ backgroundColor: colors.fill }}>
        {account ? (
          <ShopText kind="smallBold" ink="onFill" numberOfLines={1}>
            {name}
          </ShopText>
        ) : null}
        <ShopText ink="onFill">{`${strings('borvik.totalassets')}（USD）`}</ShopText>
        <View style={tileLook.row}>
          <CoinPicture name="USDT" size={28} />
          <ShopText
            testID="total-value"
            kind="display"
            ink="onFill"
            numberOfLines={1}
            adjustsFontSizeToFit
            style={tileLook.rest}
          >
            {totalValue(balances)}
          </ShopText>
        </View>
        <View style={tileLook.row}>
          <ShopText
            ink="onFill"
            style={tileLook.rest}
          >{`${strings('borvik.nowassets')}:${balances.jifen ?? '--'}`}</ShopText>
          <ShopButton
            small
            look="buy"
            label={strings('borvik.exchange')}
            onPress={() => void run(say => exchangePoints(navigation, account, say))}
            style={styles.exchange}
          />
        </View>
      </Card>
      <Holdings title="NFT" nfts={nfts} goShopping={goShopping}>
        {nft => (
          <>
            {sale(nft)}
            {nft.isSell ? null : reserve}
          </>
        )}
      </Holdings>
      <Holdings title={strings('borvik.shangjiataocan')} nfts={packages} goShopping={goShopping}>
        {() => reserve}
      </Holdings>
      <Card title={strings('watch_asset_request.token')}>
        {Object.entries(COINS).map(([name, field]) => (
          <View key={name} testID={`balance-${name}`} style={tileLook.row}>
            <CoinPicture name={name as keyof typeof COINS} size={32} />
            <ShopText kind="smallBold" style={tileLook.rest}>
              {name}
            </ShopText>
            <ShopText kind="body">{balances[field] ?? '--'}</ShopText>
          </View>
        ))}
      </Card>
    </MarketPage>
  );
}

interface HoldingsProps<Nft> {
  title: string;
  nfts: Nft[];
  goShopping(): void;
  /** The buttons under a card. */
  children(nft: Nft): ReactNode;
}

function Holdings<Nft extends ProductNft | FactoryNft>({
  title,
  nfts,
  goShopping,
  children,
}: HoldingsProps<Nft>) {
  const { line } = useMarketColors();
  const width = useTileWidth(true);
  return (
    <>
      <ShopText role="heading" kind="heading">
        {title}
      </ShopText>
      <Strip>
        {nfts.map((nft, index) => (
          <View key={index} testID="held-nft" style={{ width, gap: space.s }}>
            <ProductNftCard isHorizontal data={nft} />
            <View style={styles.actions}>{children(nft)}</View>
          </View>
        ))}
        <View style={[styles.more, { width, borderColor: line }]}>
          <IconDisc name="shopping-bag" />
          <ShopButton small look="soft" label={strings('borvik.buynft1')} onPress={goShopping} />
        </View>
      </Strip>
    </>
  );
}

const styles = StyleSheet.create({
  exchange: { paddingHorizontal: space.l },
  actions: { flexDirection: 'row', gap: 6 },
  action: { flexGrow: 1, flexShrink: 1 },
  more: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    padding: space.l,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: radius.l,
  },
});
