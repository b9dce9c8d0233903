import { useMemo, type ReactNode } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { PanGestureHandler, State } from 'react-native-gesture-handler';

export interface DragViewProps {
  /** How far a finger has moved to the side. Followed beside the script thread on the phone. */
  distance: Animated.Value;
  onStart: () => void;
  /** Points, and points per second. */
  onEnd: (distance: number, speed: number) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Can be dragged to the left and right; what that moves is up to its owner. Taps and scrolling pass through. */
export function DragView({ distance, onStart, onEnd, style, children }: DragViewProps) {
  const follow = useMemo(
    () => Animated.event([{ nativeEvent: { translationX: distance } }], { useNativeDriver: true }),
    [distance],
  );
  return (
    <PanGestureHandler
      activeOffsetX={[-10, 10]}
      failOffsetY={[-20, 20]}
      onGestureEvent={follow}
      onHandlerStateChange={({ nativeEvent: { state, oldState, translationX, velocityX } }) => {
        if (state === State.ACTIVE) onStart();
        else if (oldState === State.ACTIVE) onEnd(translationX, velocityX);
      }}
    >
      <Animated.View style={style}>{children}</Animated.View>
    </PanGestureHandler>
  );
}
