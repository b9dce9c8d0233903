/*
 * Puts pages in a horizontal scroll view under a tab bar and keeps both in step with an `index`
 * that the caller owns. A tapped tab calls `onIndexChange`, and the new `index` then makes an
 * effect scroll to the page. A swipe goes the other way: the scroll view moves first, and the page
 * is reported once it rests. The animated `scrolled` value follows the offset and moves the
 * underline without rendering.
 */
import { useEffect, useMemo, useRef, useState, type ComponentType, type ReactNode } from 'react';
import {
  Animated,
  Pressable,
  StyleSheet,
  Text,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type ScrollView,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { nativeDriver } from './nativeDriver';

interface PagedTabsProps {
  pages: { label: string; content: ReactNode }[];
  /**
   * Counted from 0. The caller must pass the new value back after `onIndexChange` for tabs and
   * pages to agree.
   */
  index: number;
  /** The user tapped another tab or swiped to another page. */
  onIndexChange: (index: number) => void;
  Bar?: ComponentType<TabBarProps>;
}

/**
 * What a custom `Bar` receives. `width` is 0 until the pages are first laid out, and `scrolled` is
 * in pixels, so page 2 of width 400 rests at 800.
 */
export interface TabBarProps extends Omit<PagedTabsProps, 'Bar'> {
  /** Of one page, and how far the pages are moved. */
  width: number;
  scrolled: Animated.Value;
  labelStyle?: StyleProp<TextStyle>;
}

/** Pages side by side under their tabs. All are drawn at once and keep their state. */
export function PagedTabs({ pages, index, onIndexChange, Bar = TabBar }: PagedTabsProps) {
  const scroller = useRef<ScrollView>(null);
  const scrolled = useRef(new Animated.Value(0)).current;
  const [size, setSize] = useState({ width: 0, height: 0 });
  const { width } = size;
  // A screen under another one has no size; its pages stay, and find their place again when it is back.
  const [layouts, setLayouts] = useState(0);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // Taking over a zero width would remove the scroll view, and the pages would lose their state.
    if (!layout.width) return;
    setSize({ width: layout.width, height: layout.height });
    // Counts even a layout of unchanged size, so that the scroll effect runs again and restores
    // the place.
    setLayouts(count => count + 1);
  };

  // Lets the scroll listener, which is created once, read current props instead of those of the
  // first render.
  const latest = useRef({ index, width, onIndexChange });
  useEffect(() => {
    // Must be read before `latest` is updated. A new index glides to its page; a new width or
    // layout jumps there.
    const isTurn = latest.current.index !== index;
    latest.current = { ...latest.current, index, width };
    scroller.current?.scrollTo({ x: index * width, animated: isTurn });
  }, [index, width, layouts]);
  useEffect(() => {
    latest.current.onIndexChange = onIndexChange;
  });

  const onScroll = useMemo(() => {
    let timer: ReturnType<typeof setTimeout>;
    return Animated.event<NativeScrollEvent>([{ nativeEvent: { contentOffset: { x: scrolled } } }], {
      useNativeDriver: nativeDriver,
      // Browsers do not tell when a swipe ends: a page counts once it stands still in its place.
      listener: ({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
        // Each scroll event restarts the wait, so the check runs 50 ms after the last one.
        clearTimeout(timer);
        timer = setTimeout(() => {
          const now = latest.current;
          const page = Math.round(contentOffset.x / now.width);
          // Within 2 pixels counts as in place. At a width of 400, offset 799 rests on page 2,
          // while 650 also rounds to 2 but is 150 away and is not reported.
          const rests = layoutMeasurement.width > 0 && Math.abs(contentOffset.x - page * now.width) < 2;
          // After a tapped tab has scrolled into place, `page` equals the index already, so
          // nothing is reported twice.
          if (rests && page !== now.index) now.onIndexChange(page);
        }, 50);
      },
    });
  }, [scrolled]);

  // Since all pages stay mounted, those not current are hidden from screen readers by
  // `aria-hidden`.
  return (
    <View style={styles.fill}>
      <Bar pages={pages} index={index} onIndexChange={onIndexChange} width={width} scrolled={scrolled} />
      <View style={styles.fill} onLayout={measure}>
        {width ? (
          <Animated.ScrollView
            ref={scroller}
            horizontal
            pagingEnabled
            showsHorizontalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            scrollEventThrottle={16}
            onScroll={onScroll}
            onContentSizeChange={() => setLayouts(count => count + 1)}
          >
            {pages.map(({ content }, place) => (
              <View key={place} collapsable={false} aria-hidden={place !== index} style={size}>
                {content}
              </View>
            ))}
          </Animated.ScrollView>
        ) : null}
      </View>
    </View>
  );
}

export function TabBar({ pages, index, onIndexChange, width, scrolled, labelStyle }: TabBarProps) {
  const { colors } = useTheme();
  // The underline covers one tab, so it moves by the page offset divided by the number of tabs:
  // with four pages of 400 it is 100 wide, and offset 400 puts it at 100, under the second tab.
  const underline = useMemo(() => Animated.divide(scrolled, pages.length), [scrolled, pages.length]);
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { borderColor: `${colors.border.muted}80` }]}>
      {pages.map(({ label }, place) => (
        <Pressable
          key={place}
          accessibilityRole="tab"
          aria-selected={place === index}
          onPress={() => place !== index && onIndexChange(place)}
          style={({ pressed }) => [styles.tab, pressed && styles.pressed]}
        >
          <Text
            numberOfLines={1}
            style={[
              styles.label,
              labelStyle,
              { color: place === index ? colors.primary.default : colors.text.alternative },
            ]}
          >
            {label}
          </Text>
        </Pressable>
      ))}
      <Animated.View
        style={[
          styles.underline,
          {
            width: width / pages.length,
            backgroundColor: colors.primary.default,
            transform: [{ translateX: underline }],
          },
        ]}
      />
    </View>
  );
}

/**
 * The underline is anchored at `left: 0`, the point from which its `translateX` counts.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: { flexDirection: 'row', borderBottomWidth: StyleSheet.hairlineWidth },
  tab: { flex: 1, minHeight: touchTarget, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  label: { ...typography.smallBold, fontSize: 12, letterSpacing: 0.5 },
  underline: { position: 'absolute', left: 0, bottom: 0, height: 2, borderRadius: 1 },
});
