/*
 * Draws a slider from plain views and turns drags and single steps into values on a grid. The
 * parent holds the value; share is worked out from it at each render, and thumb, bubble and
 * coloured track are placed from share. A grab stores the share of that moment and later moves are
 * measured from there, so the rounding of one move does not pile up in the next.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { thumbStyle, useThumb } from 'app/components/hooks/useThumb';
import { radius, shadow, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

const [THUMB, BUBBLE, TRACK] = [30, 40, 9];

interface SteppedSliderProps {
  /** What a screen reader says. */
  label: string;
  range: readonly [minimum: number, maximum: number];
  increment: number;
  value: number;
  onChange: (value: number) => void;
  formatTooltipText: (value: number) => string;
}

/** A slider whose thumb snaps to even steps, and shows its value in a bubble. */
export function SteppedSlider({
  label,
  range,
  increment,
  value,
  onChange,
  formatTooltipText,
}: SteppedSliderProps) {
  const { colors } = useTheme();
  const [width, setWidth] = useState(0);
  const [min, max] = range;
  // The range 1 to 5 with an increment of 1 gives 4 steps, drawn as 5 ticks. The increment has to
  // divide the range evenly, as positions treat the steps as equal.
  const steps = Math.ceil((max - min) / increment);
  // How far the thumb's left edge can move. Until the first layout width is 0, and the floor of 1
  // keeps follow from dividing by zero or by a negative number.
  const travel = Math.max(1, width - THUMB);
  // In the range 1 to 5 a value of 2 gives 0.25. A value outside the range, such as 0, is drawn at
  // the nearer end.
  const share = Math.min(1, Math.max(0, (value - min) / (max - min)));
  const grabbedAt = useRef(0);

  const snapTo = (step: number) => onChange(min + Math.min(steps, Math.max(0, Math.round(step))) * increment);
  // dx counts from the grab, not from the last move. With a travel of 300, 4 steps and a grab at
  // 0.25, a dx of 90 gives (0.25 + 0.3) * 4 = 2.2, hence step 2 and, from a minimum of 1, the
  // value 3.
  const follow = (dx: number) => snapTo((grabbedAt.current + dx / travel) * steps);
  const thumb = useThumb({
    label,
    value: { min, max, now: value, text: formatTooltipText(value) },
    onStep: direction => snapTo(share * steps + direction),
    onGrab: () => (grabbedAt.current = share),
    onMove: follow,
    onRelease: follow,
    // Moves have already reported their values, so a cancelled drag keeps the last of them.
    onCancel: () => undefined,
  });

  const left = share * travel;
  const tones = [colors.primary.default, colors.error.default] as const;
  // Nothing animates this value, so a new one at each render does no harm: it serves to mix the
  // two colours at share.
  const backgroundColor = new Animated.Value(share).interpolate({
    inputRange: [0, 1],
    outputRange: [...tones],
  });
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.slider}>
      <View style={[styles.track, styles.back, { backgroundColor: colors.primary.muted }]}>
        {Array.from({ length: steps + 1 }, (_, tick) => (
          <View key={tick} style={[styles.tick, { backgroundColor: colors.primary.default }]} />
        ))}
      </View>
      <View style={[styles.track, { width: left + 4 }]}>
        <LinearGradient colors={tones} start={[0, 0]} end={[1, 0]} style={{ width: travel, height: TRACK }} />
      </View>
      <View aria-hidden style={[styles.bubble, { left: left - (BUBBLE - THUMB) / 2 }]}>
        <View style={[styles.pointer, { backgroundColor: colors.overlay.alternative }]} />
        <View style={[styles.label, { backgroundColor: colors.overlay.alternative }]}>
          <Text style={[typography.caption, { color: colors.overlay.inverse }]}>
            {formatTooltipText(value)}
          </Text>
        </View>
      </View>
      <Animated.View
        {...thumb}
        hitSlop={10}
        style={[
          styles.thumb,
          thumbStyle,
          shadow.card,
          { left, backgroundColor, borderColor: colors.background.default },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { height: 76 },
  track: {
    position: 'absolute',
    left: 11,
    bottom: (THUMB - TRACK) / 2,
    height: TRACK,
    borderRadius: radius.pill,
    overflow: 'hidden',
  },
  back: {
    right: 11,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 2,
  },
  tick: { width: 5, height: 5, borderRadius: radius.pill, opacity: 0.5 },
  bubble: { position: 'absolute', top: 4, width: BUBBLE },
  label: { height: 29, alignItems: 'center', justifyContent: 'center', borderRadius: radius.s },
  pointer: {
    position: 'absolute',
    top: 22,
    left: 14,
    width: 12,
    height: 12,
    transform: [{ rotate: '45deg' }],
  },
  thumb: {
    position: 'absolute',
    bottom: 0,
    width: THUMB,
    height: THUMB,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
});
