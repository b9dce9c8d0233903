/*
 * Lays a view in the background colour over its parent, fades it to transparent and then renders
 * nothing. Touches pass through it from the start.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from 'app/theme/theme';
import { nativeDriver } from './nativeDriver';

interface FadeOutCoverProps {
  style?: StyleProp<ViewStyle>;
  duration?: number;
}

/** Hides the first frame of a screen and fades away, once. */
export function FadeOutCover({ style, duration = 300 }: FadeOutCoverProps) {
  const { colors } = useTheme();
  const [done, setDone] = useState(false);
  const opacity = useRef(new Animated.Value(1)).current;
  // Keeps the first `duration`, so a later change of the prop does not restart the effect.
  const length = useRef(duration).current;
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: 0,
      duration: length,
      useNativeDriver: nativeDriver,
      isInteraction: false,
    });
    fade.start(() => setDone(true));
    return () => fade.stop();
  }, [opacity, length]);

  if (done) return null;
  // The order matters: the caller's `style` may replace the colour, but the animated opacity comes
  // last so that it cannot stop the fade.
  return (
    <Animated.View
      style={[
        StyleSheet.absoluteFill,
        { pointerEvents: 'none', backgroundColor: colors.background.default },
        style,
        { opacity },
      ]}
    />
  );
}
