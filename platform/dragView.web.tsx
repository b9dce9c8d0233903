import { useEffect, useMemo, useRef } from 'react';
import { Animated, PanResponder } from 'react-native';
import type { DragViewProps } from './dragView';

export type { DragViewProps };

export function DragView({ distance, onEnd, style, children }: DragViewProps) {
  const latest = useRef(onEnd);
  useEffect(() => {
    latest.current = onEnd;
  });
  const { panHandlers } = useMemo(
    () =>
      PanResponder.create({
        onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 10 && Math.abs(dx) > Math.abs(dy),
        onPanResponderMove: (_, { dx }) => distance.setValue(dx),
        onPanResponderRelease: (_, { dx, vx }) => latest.current(dx, vx * 1000),
        onPanResponderTerminate: (_, { dx }) => latest.current(dx, 0),
      }),
    [distance],
  );
  return (
    <Animated.View {...panHandlers} style={style}>
      {children}
    </Animated.View>
  );
}
