import { useEffect, useRef, useState, type ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

const TURN_AFTER = 5000;

interface CarouselProps {
  /** One for each page. */
  children: ReactNode[];
  /**
   * The size, for a carousel of pictures: the dots then overlay them, and the carousel loops. Without it, the pages
   * fill the space above the dots and scroll if they need more.
   */
  frame?: { width: number; height: number };
  /** The pictures turn by themselves. */
  autoplay?: boolean;
  /** Another page has come into view; the first is 1. */
  onPage?: (page: number) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Pages that are swiped sideways, with a dot for each. */
export function Carousel({ children: pages, frame, autoplay, onPage, style, testID }: CarouselProps) {
  const { colors } = useTheme();
  const window = useWindowDimensions();
  const { width } = frame ?? window;
  const strip = useRef<ScrollView>(null);
  const [shown, setShown] = useState(0);
  const told = useRef(0);
  const count = pages.length;
  // A copy of the first picture follows the last, so that the strip is never seen to rewind.
  const isEndless = !!frame && count > 1;

  useEffect(() => {
    if (!autoplay || !isEndless) return undefined;
    const timer = setInterval(() => strip.current?.scrollTo({ x: (shown + 1) * width }), TURN_AFTER);
    return () => clearInterval(timer);
  }, [autoplay, isEndless, shown, width]);

  function follow(offset: number) {
    if (isEndless && offset >= count * width - 1) strip.current?.scrollTo({ x: 0, animated: false });
    const index = Math.round(offset / width) % count;
    if (index === told.current || !pages[index]) return;
    told.current = index;
    setShown(index);
    onPage?.(index + 1);
  }

  const dot = [styles.dot, frame ? styles.onPicture : { backgroundColor: colors.icon.default }];
  return (
    <View testID={testID} style={[frame ? [frame, styles.framed] : styles.fill, style]}>
      <ScrollView
        ref={strip}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={event => follow(event.nativeEvent.contentOffset.x)}
      >
        {(isEndless ? [...pages, pages[0]] : pages).map((page, index) =>
          frame ? (
            <View key={index} aria-hidden={index === count}>
              {page}
            </View>
          ) : (
            <ScrollView key={index} style={{ width }} contentContainerStyle={styles.page}>
              {page}
            </ScrollView>
          ),
        )}
      </ScrollView>
      <View style={[styles.dots, frame ? styles.over : styles.below]}>
        {count > 1 &&
          pages.map((_, index) => <View key={index} style={[dot, index === shown && styles.shown]} />)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  framed: { overflow: 'hidden' },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: space.xxl },
  dots: { flexDirection: 'row', alignSelf: 'center', gap: 6, pointerEvents: 'none' },
  over: { position: 'absolute', bottom: space.s },
  below: { paddingVertical: space.xl },
  dot: { width: 6, height: 6, borderRadius: 3, opacity: 0.45 },
  // The shadow keeps them visible on a light picture.
  onPicture: { backgroundColor: '#FFFFFF', boxShadow: '0 0 2px rgba(0, 0, 0, 0.6)' },
  shown: { width: 16, opacity: 1 },
});
