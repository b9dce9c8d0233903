import { useMemo, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { nativeDriver } from 'app/components/UI/layout/nativeDriver';

/** How long the speed of a released drag counts on, in seconds. */
const MOMENTUM = 0.15;

/** The movement of a drawer that is `width` wide: `position` runs from 0, closed, to `width`, open. */
export function useDrawerSlide(width: number) {
  const [rest] = useState(() => new Animated.Value(0));
  const [drag] = useState(() => new Animated.Value(0));
  /** Where it is or is going to. */
  const [isOpen, setIsOpen] = useState(false);
  const [isMoving, setIsMoving] = useState(false);

  const movements = useMemo(() => {
    const move = (open: boolean, animation: Animated.CompositeAnimation) => {
      setIsOpen(open);
      animation.start(({ finished }) => finished && setIsMoving(false));
    };
    const slide = (open: boolean) =>
      rest.stopAnimation(from => {
        const toValue = open ? width : 0;
        setIsMoving(from !== toValue);
        move(
          open,
          Animated.timing(rest, {
            toValue,
            duration: open ? 250 : 200,
            easing: Easing.inOut(Easing.ease),
            useNativeDriver: nativeDriver,
          }),
        );
      });

    return {
      position: Animated.add(rest, drag).interpolate({
        inputRange: [0, width],
        outputRange: [0, width],
        extrapolate: 'clamp',
      }),
      showDrawer: () => slide(true),
      dismissDrawer: () => slide(false),
      onDragStart: () => {
        rest.stopAnimation();
        setIsMoving(true);
      },
      onDragEnd: (distance: number, velocity: number) =>
        rest.stopAnimation(from => {
          const released = Math.min(width, Math.max(0, from + distance));
          const open = released + velocity * MOMENTUM > width / 2;
          rest.setValue(released);
          drag.setValue(0);
          move(
            open,
            Animated.spring(rest, {
              toValue: open ? width : 0,
              velocity,
              damping: 100,
              mass: 6,
              stiffness: 800,
              // An overshoot would be invisible, and would only block taps for longer.
              overshootClamping: true,
              restSpeedThreshold: 5,
              restDisplacementThreshold: 5,
              useNativeDriver: nativeDriver,
            }),
          );
        }),
    };
  }, [drag, rest, width]);

  return { ...movements, drag, isOpen, isMoving };
}
