/*
 * Animates the opacity of its children from 0 to 1 after mounting.
 */
import { useEffect, useRef, type ReactNode } from 'react';
import { Animated } from 'react-native';
import { nativeDriver } from './nativeDriver';

/** Lets what it holds appear softly, once. */
export function FadeIn({ duration = 160, children }: { duration?: number; children: ReactNode }) {
  const opacity = useRef(new Animated.Value(0)).current;
  // Unmounting stops the fade. With `isInteraction` false, work that waits for interactions to end
  // is not held up by it.
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: 1,
      duration,
      useNativeDriver: nativeDriver,
      isInteraction: false,
    });
    fade.start();
    return () => fade.stop();
  }, [opacity, duration]);
  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
}
