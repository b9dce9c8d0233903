/*
 * Shows pages in a horizontal paging scroll view and marks the current one in a row of dots.
 * Scroll events are the single source of the position: `onScroll` works out the page, moves the
 * dot and tells the caller.
 */
import { useRef, useState, type ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface DottedPagerProps {
  /** One for each page. */
  children: ReactNode[];
  /** The user swiped to another page; the first is 1. */
  onPage?: (page: number) => void;
}

/** Pages as wide as the window that are swiped sideways, above a dot for each. */
export function DottedPager({ children: pages, onPage }: DottedPagerProps) {
  const { colors } = useTheme();
  const { width } = useWindowDimensions();
  const [current, setCurrent] = useState(0);
  // The last page reported. A ref changes at once, so further scroll events that arrive before the
  // next render do not report the same page again.
  const told = useRef(0);

  // A page counts from halfway on: at a width of 400, offset 190 is still index 0, while 210 gives
  // index 1 and reports page 2. Pulling past an end can round to an index without a page, such as
  // -1, which is ignored.
  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const index = Math.round(nativeEvent.contentOffset.x / width);
    if (index === told.current || !pages[index]) return;
    told.current = index;
    setCurrent(index);
    onPage?.(index + 1);
  }

  return (
    <>
      <ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
      >
        {pages.map((page, index) => (
          <ScrollView key={index} style={{ width }} contentContainerStyle={styles.page}>
            {page}
          </ScrollView>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {pages.map((_, index) => (
          <View
            key={index}
            style={[
              styles.dot,
              { backgroundColor: colors.icon.default, opacity: index === current ? 1 : 0.4 },
            ]}
          />
        ))}
      </View>
    </>
  );
}

/**
 * `flexGrow` lets a short page fill the height and be centred, while a taller one can still grow
 * and scroll.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: space.xxl },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: space.s, paddingVertical: space.xl },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
