/*
 * Draws a button that must be held until a ring is full, then swaps its lock for a check mark and
 * calls the parent. Shared values hold the progress, and the gesture steps run as worklets on the
 * UI thread. A full hold passes through `pressIn`, `complete`, `report` and `reset`, while an
 * early release goes to `pressOut`. Presses are ignored from completion until the ring area is
 * fully visible again.
 */
import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  ReduceMotion,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { Circle, Svg } from 'react-native-svg';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { space } from 'app/theme/scale';
import { fontStyles, useTheme } from 'app/theme/theme';
import { Icon } from '../pictures/Icon';

const AREA = 28;
/**
 * With half of the stroke of 2 this makes 14, half of AREA, so the ring just fits.
 */
const RADIUS = 13;
/** The ring is one dash of this length; its offset hides as much of it. */
const CIRCUMFERENCE = 2 * Math.PI * RADIUS;

/**
 * Milliseconds to fill an empty ring.
 */
const HOLD = 1200;
/**
 * Milliseconds from the report until the button starts to return to its first state.
 */
const REST = 1500;

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

interface ButtonRevealProps {
  label: string;
  /** Called once for each hold that lasted until the ring was full. */
  onLongPress: () => void;
}

/** Acts only when it is held: a ring fills meanwhile, and runs back when the finger leaves too early. */
export function ButtonReveal({ label, onLongPress }: ButtonRevealProps) {
  const { colors } = useTheme();
  const { default: ground, inverse: ink, alternative: track } = colors.primary;
  // CIRCUMFERENCE is an empty ring, 0 a full one.
  const offset = useSharedValue(CIRCUMFERENCE);
  // 1 is released, 0 pressed; it drives both the button's scale and the lock's opacity.
  const press = useSharedValue(1);
  // Runs from 0 to 1: the disc shrinks in the first half, the check mark grows in the second.
  const completed = useSharedValue(0);
  // Also the gate for touches: below 1, `pressIn` and `pressOut` do nothing.
  const areaOpacity = useSharedValue(1);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Keeps a pending reset from running after unmount.
  useEffect(() => () => clearTimeout(timer.current), []);

  const reset = () => {
    'worklet';
    // The ring is emptied at once, unseen because the area is still transparent.
    offset.set(CIRCUMFERENCE);
    press.set(1);
    completed.set(
      withTiming(0, { duration: 300 }, finished => {
        // Fades in after the check mark has gone, so presses count again some 450 ms after the
        // reset began.
        if (finished) areaOpacity.set(withTiming(1, { duration: 150 }));
      }),
    );
  };

  // Runs on the React Native thread, where the callback and the timer belong, and sends `reset`
  // back to the UI thread.
  const report = () => {
    onLongPress();
    timer.current = setTimeout(() => scheduleOnUI(reset), REST);
  };

  const complete = () => {
    'worklet';
    // Closes the gate at once, so that lifting the finger afterwards does not run the ring back.
    areaOpacity.set(0);
    // Done here because `pressOut` will now return early.
    press.set(withTiming(1, { duration: 400 }));
    completed.set(
      withTiming(1, { duration: 400 }, finished => {
        if (finished) scheduleOnRN(report);
      }),
    );
  };

  const pressIn = () => {
    'worklet';
    if (areaOpacity.get() < 1) return;
    // Filling resumes at constant speed from where the ring stands: half full, it needs 600 ms
    // more.
    const duration = (offset.get() / CIRCUMFERENCE) * HOLD;
    // The animation also times the hold, so it ignores "reduce motion", which would complete it instantly.
    offset.set(
      withTiming(0, { duration, easing: Easing.linear, reduceMotion: ReduceMotion.Never }, finished => {
        // False when a release replaces this animation, so a short hold never completes.
        if (finished) complete();
      }),
    );
    press.set(withTiming(0, { duration: 200 }));
  };

  const pressOut = () => {
    'worklet';
    if (areaOpacity.get() < 1) return;
    // Runs back as fast as it filled: after 300 ms of holding a quarter is full, which takes 300
    // ms to empty.
    const duration = (1 - offset.get() / CIRCUMFERENCE) * HOLD;
    offset.set(withTiming(CIRCUMFERENCE, { duration, easing: Easing.linear }));
    press.set(withTiming(1, { duration: 400 }));
  };

  const buttonStyle = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(press.get(), [0, 1], [0.97, 1], 'clamp') }],
  }));
  const areaStyle = useAnimatedStyle(() => ({ opacity: areaOpacity.get() }));
  const lockStyle = useAnimatedStyle(() => ({ opacity: press.get() }));
  const discStyle = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(completed.get(), [0, 0.5], [1, 0], 'clamp') }],
  }));
  const checkStyle = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(completed.get(), [0.5, 1], [0, 1], 'clamp') }],
  }));
  // The dash is as long as the circle, so an offset of half its length shows half the ring.
  const ring = useAnimatedProps(() => ({ strokeDashoffset: offset.get() }));

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPressIn={() => scheduleOnUI(pressIn)}
      onPressOut={() => scheduleOnUI(pressOut)}
    >
      <Animated.View style={[styles.button, { backgroundColor: ground }, buttonStyle]}>
        <View style={styles.area}>
          <Animated.View style={[styles.layer, styles.disc, { backgroundColor: ink }, discStyle]}>
            <View style={[styles.hole, { backgroundColor: ground }]} />
          </Animated.View>
          <Animated.View style={[styles.layer, checkStyle]}>
            <Icon name="checkmark" size={15} color={ink} />
          </Animated.View>
          <Animated.View style={[styles.layer, styles.disc, { backgroundColor: ground }, areaStyle]}>
            <Animated.View style={[styles.layer, lockStyle]}>
              <Icon name="lock-closed" size={10} color={ink} />
            </Animated.View>
            <Svg width={AREA} height={AREA} style={styles.ring}>
              <Circle cx={AREA / 2} cy={AREA / 2} r={RADIUS} strokeWidth={2} stroke={track} fill="none" />
              <AnimatedCircle
                animatedProps={ring}
                cx={AREA / 2}
                cy={AREA / 2}
                r={RADIUS}
                strokeWidth={2}
                strokeLinecap="round"
                strokeDasharray={`${CIRCUMFERENCE} ${CIRCUMFERENCE}`}
                stroke={ink}
                fill="none"
              />
            </Svg>
          </Animated.View>
        </View>
        <Text selectable={false} style={[styles.label, { color: ink }]}>
          {label}
        </Text>
      </Animated.View>
    </Pressable>
  );
}

/**
 * The ring is turned by -90 degrees because an SVG circle starts at three o'clock and this one
 * should fill from the top. The `hole` is 4 smaller than the disc, which leaves a rim 2 wide.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    borderRadius: 99,
    paddingVertical: space.m,
    paddingHorizontal: space.xl,
  },
  area: { width: AREA, height: AREA },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  disc: { borderRadius: AREA / 2 },
  hole: { width: AREA - 4, height: AREA - 4, borderRadius: AREA / 2 },
  ring: { transform: [{ rotate: '-90deg' }] },
  label: { ...fontStyles.bold, fontSize: 18, flexShrink: 1 },
});
