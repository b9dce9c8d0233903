import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Picture } from 'app/components/UI/pictures/Picture';
import { contentText } from 'app/service/records/recordLanguage';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';
import { bannerPicture, openContent, type BannerRecord } from './content';

const TURN_AFTER = 5000;
const HEIGHT_BY_WIDTH = 9 / 20;

/** Turns by itself while its tab is in sight. A copy of the first banner follows the last, so that it never rewinds. */
export function BannerCarousel({ swiperData }: { swiperData: BannerRecord[] }) {
  const width = useWindowDimensions().width - 2 * space.l;
  const height = Math.round(width * HEIGHT_BY_WIDTH);
  const count = swiperData.length;
  const strip = useRef<ScrollView>(null);
  const [shown, setShown] = useState(0);
  const turns = useIsFocused() && count > 1;

  useEffect(() => {
    if (!turns) return undefined;
    const timer = setInterval(() => strip.current?.scrollTo({ x: (shown + 1) * width }), TURN_AFTER);
    return () => clearInterval(timer);
  }, [turns, shown, width]);

  function follow(offset: number) {
    setShown(Math.round(offset / width) % count);
    if (offset >= count * width - 1) strip.current?.scrollTo({ x: 0, animated: false });
  }

  return (
    <View testID="banners" style={[styles.box, { height, backgroundColor: useMarketColors().tint }]}>
      <ScrollView
        ref={strip}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={event => follow(event.nativeEvent.contentOffset.x)}
      >
        {(count > 1 ? [...swiperData, swiperData[0]] : swiperData).map((banner, index) => (
          <Pressable
            key={index}
            role="link"
            aria-hidden={index === count}
            aria-label={contentText(banner, 'title')}
            onPress={() => openContent(banner)}
          >
            <Picture source={bannerPicture(banner)} width={width} height={height} />
          </Pressable>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {count > 1 &&
          swiperData.map((_, index) => (
            <View key={index} style={[styles.dot, index === shown && styles.shown]} />
          ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: radius.l, overflow: 'hidden' },
  dots: {
    position: 'absolute',
    bottom: space.s,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: space.xs,
    pointerEvents: 'none',
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '#FFFFFF', opacity: 0.5 },
  shown: { width: 16, opacity: 1 },
});
