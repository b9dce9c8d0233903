import { useEffect, useRef, type ReactNode } from 'react';
import { Animated } from 'react-native';
import { nativeDriver } from './nativeDriver';

/** Lets what it holds appear softly, once. */
export function FadeIn({ children }: { children: ReactNode }) {
  const opacity = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: 1,
      duration: 160,
      useNativeDriver: nativeDriver,
      isInteraction: false,
    });
    fade.start();
    return () => fade.stop();
  }, [opacity]);
  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
}
