import { useIsFocused } from '@react-navigation/native';
import { Pressable, useWindowDimensions } from 'react-native';
import { Carousel } from 'app/components/UI/layout/Carousel';
import { Picture } from 'app/components/UI/pictures/Picture';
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
      frame={{ width, height }}
      autoplay={useIsFocused()}
      style={{ borderRadius: radius.l, backgroundColor: useMarketColors().tint }}
    >
      {swiperData.map((banner, index) => (
        <Pressable
          key={index}
          role="link"
          aria-label={contentText(banner, 'title')}
          onPress={() => openContent(banner)}
        >
          <Picture source={bannerPicture(banner)} width={width} height={height} />
        </Pressable>
      ))}
    </Carousel>
  );
}
