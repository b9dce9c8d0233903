import { Pressable, useWindowDimensions } from 'react-native';
import { Picture } from 'app/components/UI/pictures/Picture';
import { Carousel } from 'app/service/page/Carousel';
import { contentText } from 'app/service/records/recordLanguage';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';
import { bannerPicture, openContent, type BannerRecord } from './content';

const HEIGHT_BY_WIDTH = 9 / 20;

export function BannerCarousel({ swiperData }: { swiperData: BannerRecord[] }) {
  const width = useWindowDimensions().width - 2 * space.l;
  const height = Math.round(width * HEIGHT_BY_WIDTH);
  return (
    <Carousel
      testID="banners"
      width={width}
      height={height}
      style={{ borderRadius: radius.l, backgroundColor: useMarketColors().tint }}
      pages={swiperData.map((banner, index) => (
        <Pressable
          key={index}
          role="link"
          aria-label={contentText(banner, 'title')}
          onPress={() => openContent(banner)}
        >
          <Picture source={bannerPicture(banner)} width={width} height={height} />
        </Pressable>
      ))}
    />
  );
}
