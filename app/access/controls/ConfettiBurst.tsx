import { useEffect, useMemo, useRef, useState } from 'react';
import { AccessibilityInfo, Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';
import { nativeDriver } from 'app/components/UI/layout/nativeDriver';

interface ConfettiBurstProps {
  count?: number;
  /** How long the last piece falls, in milliseconds. */
  duration?: number;
  colors?: readonly string[];
}

const festive = ['#0DC5D1', '#FFC94D', '#FF9B7A', '#6C8CFF', '#28A745'];

const between = (least: number, most: number) => least + Math.random() * (most - least);

const makePiece = (width: number, height: number, color: string) => {
  const start = between(0, 0.35);
  const x = between(0, width);
  const size = between(6, 11);
  const turns = between(1, 4) * 360;
  return {
    color,
    size,
    start,
    x,
    drift: between(-60, 60),
    turns,
    end: height + 40,
    round: Math.random() < 0.3,
  };
};

/** Confetti that falls once over the whole screen and is gone. Those who asked for less movement see none. */
export function ConfettiBurst({ count = 90, duration = 3500, colors = festive }: ConfettiBurstProps) {
  const { width, height } = useWindowDimensions();
  const [done, setDone] = useState(false);
  const fall = useRef(new Animated.Value(0)).current;
  const length = useRef(duration).current;
  const size = useRef({ width, height }).current;
  const pieces = useMemo(
    () =>
      Array.from({ length: count }, (_, index) =>
        makePiece(size.width, size.height, colors[index % colors.length]),
      ),
    [count, colors, size],
  );

  useEffect(() => {
    const animation = Animated.timing(fall, {
      toValue: 1,
      duration: length,
      easing: Easing.out(Easing.quad),
      useNativeDriver: nativeDriver,
      isInteraction: false,
    });
    let mounted = true;
    void AccessibilityInfo.isReduceMotionEnabled().then(calm => {
      if (!mounted) return;
      if (calm) setDone(true);
      else animation.start(({ finished }) => finished && setDone(true));
    });
    return () => {
      mounted = false;
      animation.stop();
    };
  }, [fall, length]);

  if (done) return null;
  return (
    <View style={styles.sky}>
      {pieces.map((piece, index) => {
        const inputRange = [piece.start, 1];
        const move = (outputRange: number[] | string[]) =>
          fall.interpolate({ inputRange, outputRange: outputRange as number[], extrapolate: 'clamp' });
        return (
          <Animated.View
            key={index}
            style={{
              position: 'absolute',
              left: piece.x,
              top: -20,
              width: piece.size,
              height: piece.round ? piece.size : piece.size * 1.6,
              borderRadius: piece.round ? piece.size : 2,
              backgroundColor: piece.color,
              opacity: fall.interpolate({ inputRange: [0, 0.8, 1], outputRange: [1, 1, 0] }),
              transform: [
                { translateY: move([0, piece.end]) },
                { translateX: move([0, piece.drift]) },
                { rotate: move(['0deg', `${piece.turns}deg`]) },
              ],
            }}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  sky: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none', zIndex: 1 },
});
