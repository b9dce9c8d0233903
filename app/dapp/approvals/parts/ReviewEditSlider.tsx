/*
 * Moves its content in from one side when `page` changes, by animating a single offset back to 0.
 */
import { useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { Animated, Easing, useWindowDimensions } from 'react-native';
import { nativeDriver } from 'app/components/UI/layout/nativeDriver';

/** Slides a sheet's inner pages in from the right, and the page "review" back in from the left. */
export function ReviewEditSlider({ page, children }: { page: string; children: ReactNode }) {
  const { width } = useWindowDimensions();
  const [offset] = useState(() => new Animated.Value(0));
  // Holds the page last shown, so the first render stays still and a new `width` after a rotation
  // does not replay the slide.
  const shown = useRef(page);
  // A layout effect moves the content aside before the new page is painted; a later effect could
  // let it flash in place first.
  useLayoutEffect(() => {
    if (shown.current === page) return;
    shown.current = page;
    offset.setValue(page === 'review' ? -width : width);
    Animated.timing(offset, {
      toValue: 0,
      duration: 250,
      easing: Easing.out(Easing.ease),
      useNativeDriver: nativeDriver,
    }).start();
  }, [page, offset, width]);

  return (
    <Animated.View style={{ flexShrink: 1, transform: [{ translateX: offset }] }}>{children}</Animated.View>
  );
}
