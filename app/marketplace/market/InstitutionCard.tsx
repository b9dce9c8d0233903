import { Pressable } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { ShopText } from 'app/components/shop/ShopText';
import { Strip } from 'app/components/shop/Strip';
import { Picture } from 'app/components/UI/pictures/Picture';
import { strings } from 'app/i18n/strings';
import { StagePicture } from 'app/images/StagePicture';
import type { InstitutionEntry } from 'app/service/records/catalogue';
import { productText } from 'app/service/records/recordLanguage';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';
import { InstitutionHeader } from '../tiles/InstitutionHeader';

/** An institution with the pictures of what it offers. */
export function InstitutionCard({ entry, onPress }: { entry: InstitutionEntry; onPress?: () => void }) {
  const { well } = useMarketColors();
  return (
    <Card testID="institution-card">
      <Pressable role="button" disabled={!onPress} onPress={onPress}>
        <InstitutionHeader institution={entry.institutionEntity} />
      </Pressable>
      {entry.products?.length ? (
        <Strip>
          {entry.products.map((product, index) => (
            <Picture
              key={index}
              source={product.productLogo}
              width={90}
              radius={radius.m}
              fallback={<StagePicture />}
              accessibilityLabel={productText(product, 'productName')}
            />
          ))}
        </Strip>
      ) : (
        <ShopText
          ink="quiet"
          centered
          style={{ padding: space.xl, borderRadius: radius.m, backgroundColor: well }}
        >
          {strings('borvik.to_be_released')}
        </ShopText>
      )}
    </Card>
  );
}
