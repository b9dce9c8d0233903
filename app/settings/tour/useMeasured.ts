import { useEffect, useState, type RefObject } from 'react';
import type { View } from 'react-native';

/** Where a view lies on the screen, `delay` ms after each drawing. Nothing while it is missing or not laid out. */
export function useMeasured(target?: RefObject<View | null>, delay = 0) {
  const [place, setPlace] = useState<{ top: number; height: number }>();
  useEffect(() => {
    const measure = () =>
      target?.current?.measureInWindow((_left, top, _width, height) => {
        if (height) setPlace(old => (old?.top === top && old.height === height ? old : { top, height }));
      });
    const timer = setTimeout(measure, delay);
    return () => clearTimeout(timer);
  });
  return place;
}
