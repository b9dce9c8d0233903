import { useRef } from 'react';
import type { GestureResponderEvent, ViewProps, ViewStyle } from 'react-native';

interface ThumbOptions {
  disabled?: boolean;
  /** What a screen reader says of the control and of where its thumb stands. */
  label: string;
  value: { min: number; max: number; now: number; text: string };
  /** An arrow key or a screen reader asks for one step to the right (1) or to the left (-1). */
  onStep: (direction: 1 | -1) => void;
  onGrab: () => void;
  /** Distances count from where the finger came down. */
  onMove: (dx: number, dy: number) => void;
  onRelease: (dx: number, dy: number) => void;
  /** Something else has taken the touch. */
  onCancel: () => void;
}

const directions: Record<string, 1 | -1 | undefined> = {
  ...{ increment: 1, ArrowRight: 1, ArrowUp: 1 },
  ...{ decrement: -1, ArrowLeft: -1, ArrowDown: -1 },
} as const;

/** For the thumb's style: without it a browser scrolls or selects text under the finger. */
export const thumbStyle = { touchAction: 'none', userSelect: 'none' } as ViewStyle;

/** The props of a slider's thumb, which a finger, the arrow keys and a screen reader can all move. */
export function useThumb({ disabled, label, value, ...on }: ThumbOptions): ViewProps {
  const start = useRef({ pageX: 0, pageY: 0 });
  const distances = ({ nativeEvent }: GestureResponderEvent) =>
    [nativeEvent.pageX - start.current.pageX, nativeEvent.pageY - start.current.pageY] as const;
  const step = (name: string) => {
    const direction = directions[name];
    if (direction && !disabled) on.onStep(direction);
    return direction;
  };
  const keyboard = {
    onKeyDown(event: { nativeEvent: { key: string }; preventDefault(): void }) {
      if (step(event.nativeEvent.key)) event.preventDefault();
    },
  };
  return {
    ...keyboard,
    accessible: true,
    tabIndex: disabled ? -1 : 0,
    role: 'slider',
    'aria-label': label,
    'aria-disabled': disabled,
    'aria-valuemin': value.min,
    'aria-valuemax': value.max,
    'aria-valuenow': value.now,
    'aria-valuetext': value.text,
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }) => step(nativeEvent.actionName),
    onStartShouldSetResponder: () => !disabled,
    onResponderGrant: ({ nativeEvent: { pageX, pageY } }) => {
      start.current = { pageX, pageY };
      on.onGrab();
      // Keeps the phone's own scrolling from taking the touch.
      return true;
    },
    onResponderMove: event => on.onMove(...distances(event)),
    onResponderRelease: event => on.onRelease(...distances(event)),
    onResponderTerminationRequest: () => false,
    onResponderTerminate: on.onCancel,
  };
}
