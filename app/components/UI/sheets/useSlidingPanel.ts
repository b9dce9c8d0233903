import { useEffect, useMemo, useRef, useState } from 'react';
import { Animated, Easing, PanResponder } from 'react-native';
import { nativeDriver } from '../layout/nativeDriver';
import { lockCover } from './lockCover';

const settle = Easing.bezier(0.2, 0.8, 0.2, 1);

interface SlidingPanel {
  isVisible: boolean;
  /** Whether pulling it down closes it. */
  canPull: boolean;
  onClose?: () => void;
  /** Called once it is gone from the screen. */
  onHidden?: () => void;
}

/** Moves a panel in and out: `shown` goes from 0 to 1, and `dragged` is how far it is pulled down. */
export function useSlidingPanel({ isVisible, ...panel }: SlidingPanel) {
  const [mounted, setMounted] = useState(isVisible);
  if (isVisible && !mounted) setMounted(true);
  const shown = useRef(new Animated.Value(0)).current;
  const dragged = useRef(new Animated.Value(0)).current;
  const latest = useRef(panel);
  useEffect(() => {
    latest.current = panel;
  });

  useEffect(() => {
    if (isVisible) dragged.setValue(0);
    const end = isVisible ? 1 : 0;
    const animation = Animated.timing(shown, {
      toValue: end,
      duration: isVisible ? 320 : 200,
      easing: isVisible ? settle : Easing.in(Easing.quad),
      useNativeDriver: nativeDriver,
    });
    animation.start(({ finished }) => {
      if (!finished && !lockCover.get()) return;
      // The lock takes the panel off the screen, which stops it on its way.
      shown.setValue(end);
      if (isVisible) return;
      setMounted(false);
      latest.current.onHidden?.();
    });
    return () => animation.stop();
  }, [isVisible, dragged, shown]);

  const { panHandlers } = useMemo(
    () =>
      PanResponder.create({
        // On the phone a modal takes every touch that nobody claims at its start, and never gives it back.
        onStartShouldSetPanResponder: () => latest.current.canPull,
        // A pull may also begin on a button.
        onMoveShouldSetPanResponder: (_, { dx, dy }) =>
          latest.current.canPull && dy > 8 && dy > Math.abs(dx) * 1.5,
        onPanResponderMove: (_, { dy }) => dragged.setValue(Math.max(0, dy)),
        onPanResponderRelease: (_, { dy, vy }) => {
          if (dy > 120 || vy > 0.8) latest.current.onClose?.();
          else Animated.spring(dragged, { toValue: 0, bounciness: 0, useNativeDriver: nativeDriver }).start();
        },
        onPanResponderTerminationRequest: () => false,
        onPanResponderTerminate: () => dragged.setValue(0),
      }),
    [dragged],
  );
  return { mounted, shown, dragged, panHandlers };
}
