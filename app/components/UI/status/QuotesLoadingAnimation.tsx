import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { HeronPicture } from 'app/images/HeronPicture';
import { ShapesPicture } from 'app/images/ShapesPicture';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { useRotation } from '../../hooks/useRotation';
import { ThemedTitle } from '../text/ThemedTitle';

const FILL = 670;
const LAST_FILL = FILL * 0.75;
const TURN = 50_000;

interface QuotesLoadingAnimationProps {
  title: string;
  /** What was awaited is there: the bar fills up. */
  finish: boolean;
  /** Called once, when the bar is full. */
  onAnimationEnd?: () => void;
  /** In per cent, for a caller that can count its steps. Without it the bar goes to 80 by itself. */
  progress?: number;
  /** A small line above the title. */
  caption?: ReactNode;
  /** Laid over the square that holds the heron. */
  children?: ReactNode;
}

/** The page that is shown while quotes are gathered. */
export function QuotesLoadingAnimation({
  title,
  finish,
  onAnimationEnd,
  progress,
  caption,
  children,
}: QuotesLoadingAnimationProps) {
  const { colors } = useTheme();
  const size = useWindowDimensions().width <= 320 ? 240 : 260;
  const rotate = useRotation(TURN);
  const [filled] = useState(() => new Animated.Value(0));
  const end = useEffectEvent(() => onAnimationEnd?.());
  const target = finish ? 100 : progress;

  useEffect(() => {
    const fill = Animated.timing(filled, {
      toValue: target ?? 80,
      delay: target === undefined ? FILL : 0,
      duration: finish ? LAST_FILL : target === undefined ? FILL : FILL / 2,
      useNativeDriver: false,
      isInteraction: false,
    });
    fill.start(({ finished }) => finished && finish && end());
    return () => fill.stop();
  }, [filled, finish, target]);

  const width = filled.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] });
  return (
    <View testID="quotes-loading" style={[styles.page, { backgroundColor: colors.background.default }]}>
      {caption}
      <ThemedTitle centered>{title}</ThemedTitle>
      <View
        accessibilityRole="progressbar"
        style={[styles.track, { width: size, backgroundColor: colors.primary.muted }]}
      >
        <Animated.View style={{ width, flex: 1, backgroundColor: colors.primary.default }} />
      </View>
      <View style={[styles.stage, { width: size, height: size }]}>
        <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ rotate }] }]}>
          <ShapesPicture size={size} />
        </Animated.View>
        <HeronPicture size={size * 0.42} />
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: space.l },
  track: { height: 3, marginVertical: space.l, borderRadius: radius.pill, overflow: 'hidden' },
  stage: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
