import { useMemo, type ReactNode } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { PanGestureHandler, State } from 'react-native-gesture-handler';

export interface DragViewProps {
  /** How far a finger has moved to the side. Followed beside the script thread on the phone. */
  distance: Animated.Value;
  /** Points, and points per second. */
  onEnd: (distance: number, speed: number) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Can be dragged to the left and right; what that moves is up to its owner. */
export function DragView({ distance, onEnd, style, children }: DragViewProps) {
  const follow = useMemo(
    () => Animated.event([{ nativeEvent: { translationX: distance } }], { useNativeDriver: true }),
    [distance],
  );
  return (
    <PanGestureHandler
      activeOffsetX={[-10, 10]}
      onGestureEvent={follow}
      onHandlerStateChange={({ nativeEvent: { oldState, translationX, velocityX } }) => {
        if (oldState === State.ACTIVE) onEnd(translationX, velocityX);
      }}
    >
      <Animated.View style={style}>{children}</Animated.View>
    </PanGestureHandler>
  );
}
