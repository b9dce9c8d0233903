import { useEffect, useRef, type ReactNode } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { nativeDriver } from 'app/components/UI/layout/nativeDriver';

/** Props with which a parent enables the fade of changing figures and is told when it starts and ends. */
export interface Fading {
  animateOnChange?: boolean;
  /** A fade is running: the figures have not been read yet. */
  isAnimating?: boolean;
  onUpdatingValuesStart?: () => void;
  onUpdatingValuesEnd?: () => void;
}

interface FadeOnChangeProps extends Fading {
  /** The children fade in again whenever this changes. */
  watch: string | undefined;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Draws the eye to figures that changed by themselves. Every start that it reports is followed by an end. */
export function FadeOnChange({ watch, style, children, ...fading }: FadeOnChangeProps) {
  const opacity = useRef(new Animated.Value(1)).current;
  const seen = useRef(watch);
  const latest = useRef(fading);
  useEffect(() => {
    latest.current = fading;
  });
  useEffect(() => {
    const before = seen.current;
    seen.current = watch;
    if (!before || before === watch || !latest.current.animateOnChange) return undefined;
    latest.current.onUpdatingValuesStart?.();
    opacity.setValue(0.1);
    const fade = Animated.timing(opacity, {
      toValue: 1,
      duration: 700,
      useNativeDriver: nativeDriver,
      isInteraction: false,
    });
    const end = () => latest.current.onUpdatingValuesEnd?.();
    fade.start(({ finished }) => finished && end());
    return () => {
      fade.stop();
      opacity.setValue(1);
      end();
    };
  }, [watch, opacity]);
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
}
