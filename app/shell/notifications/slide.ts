import { Animated, Easing } from 'react-native';
import { nativeDriver } from 'app/components/UI/layout/nativeDriver';

/** How far below its place a card waits. */
export const HIDDEN = 320;

/** `onFinished` is called only when nothing has cut the movement short. */
export function animatedTimingStart(value: Animated.Value, toValue: number, onFinished?: () => void) {
  Animated.timing(value, {
    toValue,
    duration: 500,
    easing: Easing.linear,
    useNativeDriver: nativeDriver,
    isInteraction: false,
  }).start(({ finished }) => finished && onFinished?.());
}
