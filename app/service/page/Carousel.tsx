import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { space } from 'app/theme/scale';

const TURN_AFTER = 5000;

interface CarouselProps {
  /** Each as large as the carousel. */
  pages: ReactNode[];
  width: number;
  height: number;
  autoplay?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Turns by itself while its screen is in sight. A copy of the first page follows the last, so that it never rewinds. */
export function Carousel({ pages, width, height, autoplay = true, style, testID }: CarouselProps) {
  const count = pages.length;
  const strip = useRef<ScrollView>(null);
  const [shown, setShown] = useState(0);
  const turns = useIsFocused() && autoplay && count > 1;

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
    <View testID={testID} style={[styles.box, { height }, style]}>
      <ScrollView
        ref={strip}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={event => follow(event.nativeEvent.contentOffset.x)}
      >
        {(count > 1 ? [...pages, pages[0]] : pages).map((page, index) => (
          <View key={index} aria-hidden={index === count}>
            {page}
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {count > 1 &&
          pages.map((_, index) => <View key={index} style={[styles.dot, index === shown && styles.shown]} />)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  dots: {
    position: 'absolute',
    bottom: space.s,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: space.xs,
    pointerEvents: 'none',
  },
  // The shadow keeps them visible on a light ground.
  dot: {
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: '#FFFFFF',
    opacity: 0.5,
    boxShadow: '0 0 2px rgba(0, 0, 0, 0.6)',
  },
  shown: { width: 16, opacity: 1 },
});
