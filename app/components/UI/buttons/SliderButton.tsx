import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { typography } from 'app/theme/scale';
import { colors as fixed, useTheme } from 'app/theme/theme';
import { thumbStyle, useThumb } from '../../hooks/useThumb';
import { Icon } from '../pictures/Icon';

const SIZE = 60;
/** A swipe counts once it covers `THRESHOLD` of the track, unless the finger has moved `STRAY` points up or down. */
const [THRESHOLD, STRAY] = [0.85, 120];
/** The number of key presses from one end to the other, so that a single press cannot spend money. */
const STEPS = 4;
const SPRING = { bounciness: 0, useNativeDriver: false, isInteraction: false };

export interface SliderButtonProps {
  /** What a screen reader says. */
  label: string;
  incompleteText: ReactNode;
  completeText: ReactNode;
  /** Called once; the control then stays at its end. */
  onComplete: () => void;
  /** Names what is confirmed. A swipe that began for something else does not count. */
  subject?: string;
  disabled?: boolean;
  onSwipeChange?: (isSwiping: boolean) => void;
  testID?: string;
}

/** Confirms by a swipe from left to right, or by moving the thumb there with the keyboard or a screen reader. */
export function SliderButton({
  label,
  incompleteText,
  completeText,
  subject,
  disabled,
  testID,
  ...on
}: SliderButtonProps) {
  const { colors } = useTheme();
  const [width, setWidth] = useState(0);
  const [step, setStep] = useState(0);
  const [isPressed, setPressed] = useState(false);
  const [x] = useState(() => new Animated.Value(0));
  const [completion] = useState(() => new Animated.Value(0));
  const begunFor = useRef(subject);
  const travel = Math.max(1, width - SIZE);
  const isComplete = step === STEPS;

  function moveTo(next: number) {
    setStep(next);
    Animated.spring(x, { ...SPRING, toValue: (next / STEPS) * travel }).start();
  }
  function press(pressed: boolean) {
    setPressed(pressed);
    on.onSwipeChange?.(pressed);
  }
  function letGo(isDone: boolean) {
    press(false);
    moveTo(isDone ? STEPS : 0);
  }

  const complete = useEffectEvent(() => {
    // What was swiped for may have changed or become impossible while the thumb was still moving.
    if (!disabled && subject === begunFor.current) return on.onComplete();
    completion.setValue(0);
    moveTo(0);
  });
  useEffect(() => {
    if (!isComplete) return undefined;
    const fill = Animated.timing(completion, { toValue: 1, duration: 300, useNativeDriver: false });
    fill.start(({ finished }) => finished && complete());
    return () => fill.stop();
  }, [isComplete, completion]);

  const thumb = useThumb({
    label,
    disabled: disabled || isComplete,
    value: { min: 0, max: STEPS, now: step, text: `${(step / STEPS) * 100}%` },
    onStep: direction => {
      if (!step) begunFor.current = subject;
      moveTo(Math.max(0, step + direction));
    },
    onGrab: () => {
      begunFor.current = subject;
      press(true);
    },
    onMove: dx => x.setValue(dx),
    onRelease: (dx, dy) => letGo(!disabled && Math.abs(dy) < STRAY && dx / travel >= THRESHOLD),
    onCancel: () => letGo(false),
  });

  const along = (from: number, to: number) =>
    x.interpolate({ inputRange: [0, travel], outputRange: [from, to], extrapolate: 'clamp' });
  const filling = completion.interpolate({
    inputRange: [0, 1],
    outputRange: [colors.primary.alternative, colors.success.default],
  });
  const text = [typography.body, styles.text, { color: colors.primary.inverse }];
  return (
    <View
      testID={testID}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.track, disabled && styles.faded]}
    >
      <LinearGradient
        colors={[colors.primary.alternative, colors.primary.default]}
        start={[0.4, 0]}
        end={[1.3, 0]}
        style={[StyleSheet.absoluteFill, isPressed && styles.faded]}
      />
      <Animated.Text aria-hidden style={[text, { opacity: along(1, 0) }]}>
        {incompleteText}
      </Animated.Text>
      <Animated.View style={[styles.filled, { width: along(SIZE, travel + SIZE), backgroundColor: filling }]}>
        <Text aria-hidden={!isComplete} style={[text, { width }]}>
          {completeText}
        </Text>
      </Animated.View>
      <Animated.View
        {...thumb}
        style={[
          styles.thumb,
          thumbStyle,
          { opacity: Animated.subtract(1, completion), transform: [{ translateX: along(0, travel) }] },
        ]}
      >
        <View style={styles.knob}>
          <Icon name="arrow-forward" size={24} color={fixed.black} />
        </View>
      </Animated.View>
    </View>
  );
}

const round = { height: SIZE, borderRadius: SIZE / 2, justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  track: { ...round, overflow: 'hidden' },
  faded: { opacity: 0.66 },
  text: { textAlign: 'center', paddingHorizontal: SIZE, userSelect: 'none' },
  filled: { ...round, position: 'absolute', overflow: 'hidden' },
  thumb: { ...round, position: 'absolute', width: SIZE, padding: 4, outlineOffset: -3 },
  knob: { ...round, height: SIZE - 8, alignItems: 'center', backgroundColor: fixed.white },
});
