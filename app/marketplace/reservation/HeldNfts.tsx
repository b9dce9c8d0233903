import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ShopText } from 'app/components/shop/ShopText';
import { Strip } from 'app/components/shop/Strip';
import { Icon } from 'app/components/UI/pictures/Icon';
import { strings } from 'app/i18n/strings';
import { navigate } from 'app/navigation/navigation';
import type { RootState } from 'app/store/RootState';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';
import { ProductNftCard } from '../tiles/ProductNftCard';
import { useTileWidth } from '../tiles/tileLook';
import { isSameNft, type HeldNft } from './reserveNft';

const USED = 2;

interface HeldNftsProps {
  chosen?: HeldNft;
  onChoose?(nft: HeldNft): void;
}

/** The NFTs that are not used up, on a band below the title bar: the marketplace's own, then the institutions'. */
export function HeldNfts({ chosen, onChoose }: HeldNftsProps) {
  const colors = useMarketColors();
  const width = useTileWidth(true);
  const own = useSelector(({ cell }: RootState) => cell.nftData);
  const packages = useSelector(({ cell }: RootState) => cell.factoryNftData);

  const row = (nfts: HeldNft[], testID: string, kind: string) => (
    <Strip testID={testID}>
      {nfts
        .filter(({ status }) => status !== USED)
        .map(nft => (
          <View key={`${nft.address} ${nft.nftId}`}>
            <ProductNftCard isHorizontal data={nft} itemPress={onChoose && (() => onChoose(nft))} />
            {chosen && isSameNft(nft, chosen) ? (
              <View testID="chosen-nft" style={[styles.frame, { borderColor: colors.warm }]}>
                <View style={[styles.mark, { backgroundColor: colors.warm }]}>
                  <Icon name="check" size={18} color={colors.onFill} />
                </View>
              </View>
            ) : null}
          </View>
        ))}
      <Pressable
        role="button"
        aria-label={`${strings('borvik.buynft1')}: ${kind}`}
        onPress={() => navigate('Home', { screen: 'Home' })}
        style={[styles.more, { width }]}
      >
        <Icon name="plus" size={28} color={colors.onFill} />
        <ShopText kind="caption" ink="onFill" centered>
          {kind}
        </ShopText>
      </Pressable>
    </Strip>
  );

  return (
    <View style={[styles.band, { backgroundColor: colors.brand }]}>
      <ShopText role="heading" kind="heading" ink="onFill">
        {strings('borvik.mynft1')}
      </ShopText>
      {row(own, 'own-nfts', strings('borvik.package1'))}
      {/* Without its collection, an NFT would be taken for the marketplace's own of the same id. */}
      {row(
        packages.filter(({ address }) => address),
        'package-nfts',
        strings('borvik.shangjiataocan'),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    margin: -space.l,
    marginBottom: 0,
    padding: space.l,
    gap: space.m,
    borderBottomLeftRadius: radius.xl,
    borderBottomRightRadius: radius.xl,
  },
  frame: {
    position: 'absolute',
    inset: 0,
    borderWidth: 3,
    borderRadius: radius.l,
    alignItems: 'flex-end',
    pointerEvents: 'none',
  },
  mark: { padding: space.xs, borderBottomLeftRadius: radius.m, borderTopRightRadius: radius.m },
  more: {
    minHeight: 76,
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.s,
    gap: space.xxs,
    borderRadius: radius.l,
    backgroundColor: 'rgba(0, 40, 46, 0.22)',
  },
});
