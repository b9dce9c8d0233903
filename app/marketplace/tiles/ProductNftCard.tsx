import { Pressable, View } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { ShopText } from 'app/components/shop/ShopText';
import { Picture } from 'app/components/UI/pictures/Picture';
import { strings } from 'app/i18n/strings';
import { StagePicture } from 'app/images/StagePicture';
import type { Navigation } from 'app/navigation/routeTypes';
import { getNftOnChainStatusText } from 'app/service/texts/statusTexts';
import type { FactoryNft, ProductNft } from 'app/store/slices/cell';
import { useMarketColors } from 'app/theme/marketColors';
import { tileLook, useTileWidth } from './tileLook';

export interface ProductNftCardProps {
  data: ProductNft | FactoryNft;
  /** It stands in a strip. */
  isHorizontal?: boolean;
  /** With it, a tap opens the page of the user's services. */
  navigation?: Navigation;
  itemPress?: () => void;
}

/** One service NFT that the user holds. The row or grid around it sets the gaps. */
export function ProductNftCard({ data, isHorizontal, navigation, itemPress }: ProductNftCardProps) {
  const colors = useMarketColors();
  const width = useTileWidth(isHorizontal);
  // In a strip it is narrower.
  const lines = isHorizontal ? 3 : 2;
  const isPressable = !!(navigation ?? itemPress);
  const Face = isPressable ? Pressable : View;
  const press = () => {
    navigation?.navigate('BorvikStack', { screen: 'KeldaZhiliao' });
    itemPress?.();
  };

  return (
    <Card testID="nft-card" style={[tileLook.tile, { width }]}>
      <Face {...(isPressable && { role: 'button', onPress: press })}>
        <Picture
          source={data.tcImage}
          width={width}
          height={Math.round(width * 0.8)}
          fallback={<StagePicture />}
        />
        <ShopText
          kind="caption"
          ink="onFill"
          numberOfLines={1}
          style={[tileLook.tag, { backgroundColor: data.status ? colors.warm : colors.fill }]}
        >
          {`${strings('borvik.state')}:${getNftOnChainStatusText(data.status)}`}
        </ShopText>
        <View style={tileLook.words}>
          <ShopText kind="caption" style={{ fontWeight: '600' }} numberOfLines={2}>
            {`${strings('borvik.serial')}:${data.nftIdText ?? ''}`}
          </ShopText>
          <ShopText kind="caption" ink="quiet" numberOfLines={lines} style={{ minHeight: 16 * lines }}>
            {`${strings('borvik.type')}:${data.typeName ?? ''}`}
          </ShopText>
        </View>
      </Face>
    </Card>
  );
}
