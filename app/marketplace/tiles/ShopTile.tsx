import { Pressable, StyleSheet, View } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { Picture } from 'app/components/UI/pictures/Picture';
import { strings } from 'app/i18n/strings';
import type { CoinPictureName } from 'app/images/CoinPicture';
import { StagePicture } from 'app/images/StagePicture';
import { useMarketColors } from 'app/theme/marketColors';
import { space } from 'app/theme/scale';
import { CASH, TOKEN, type BuyType } from '../purchase/buyType';
import { Price } from './Price';
import { SoldOutCover } from './SoldOutCover';
import { tileLook, useTileWidth } from './tileLook';

export interface ShopTileProps {
  picture?: string;
  name: string;
  price: string;
  coin?: CoinPictureName;
  /** In the corner of the picture: a label, or a small round logo. */
  ribbon?: string;
  logo?: string;
  soldOut?: boolean;
  inStrip?: boolean;
  onPress(): void;
  /** With it, the tile has a button for each way to pay. */
  onBuy?(buyType: BuyType): void;
}

/** A package or a product on offer. */
export function ShopTile({
  picture,
  name,
  price,
  coin,
  ribbon,
  logo,
  soldOut,
  inStrip,
  onPress,
  onBuy,
}: ShopTileProps) {
  const colors = useMarketColors();
  const width = useTileWidth(inStrip);
  return (
    <Card testID="shop-tile" style={[tileLook.tile, { width }]}>
      <Pressable role="button" onPress={onPress} style={({ pressed }) => pressed && styles.pressed}>
        <View>
          <Picture
            source={picture}
            width={width}
            height={Math.round(width * 0.84)}
            fallback={<StagePicture />}
          />
          {ribbon ? (
            <ShopText
              kind="caption"
              ink="accent"
              numberOfLines={1}
              style={[tileLook.tag, { backgroundColor: colors.card }]}
            >
              {ribbon}
            </ShopText>
          ) : null}
          {logo ? <Picture source={logo} width={30} radius={15} style={styles.logo} /> : null}
          {soldOut ? <SoldOutCover /> : null}
        </View>
        <View style={tileLook.words}>
          <ShopText kind="caption" numberOfLines={1} style={styles.name}>
            {name}
          </ShopText>
          <Price amount={price} coin={coin} />
        </View>
      </Pressable>
      {onBuy ? (
        <View style={styles.buttons}>
          <ShopButton
            small
            label={strings('borvik.lmrbuy')}
            disabled={soldOut}
            onPress={() => onBuy(TOKEN)}
          />
          <ShopButton
            small
            look="soft"
            label={strings('borvik.cashbuy')}
            disabled={soldOut}
            onPress={() => onBuy(CASH)}
          />
        </View>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  name: { fontWeight: '600' },
  pressed: { opacity: 0.8 },
  logo: { position: 'absolute', top: space.s, left: space.s, borderWidth: 2, borderColor: '#FFFFFF' },
  buttons: { paddingHorizontal: space.s, paddingBottom: space.s, gap: space.xs + space.xxs },
});
