import { useEffect, useMemo, useRef } from 'react';
import { PanResponder, View, type GestureResponderEvent } from 'react-native';
import type { DragViewProps } from './dragView';

export type { DragViewProps };

/** A pointer that has not moved for so many milliseconds is at rest, whatever its last speed was. */
const PAUSE = 100;

/** Keeps the browser from scrolling, selecting text, and clicking whatever is under the mouse when the drag ends. */
function holdBrowserBack(): () => void {
  const hold = new AbortController();
  const options = { passive: false, signal: hold.signal };
  // The window hears an event last, so the very move that began the drag is held back too.
  for (const name of ['touchmove', 'selectstart'])
    window.addEventListener(name, event => event.cancelable && event.preventDefault(), options);
  window.addEventListener('click', event => event.stopPropagation(), { ...options, capture: true });
  document.addEventListener('selectionchange', () => getSelection()?.removeAllRanges(), options);
  return () => setTimeout(() => hold.abort());
}

export function DragView({ style, children, ...props }: DragViewProps) {
  const latest = useRef(props);
  const letGo = useRef<() => void>(undefined);
  useEffect(() => {
    latest.current = props;
  });
  const view = useRef<View>(null);
  useEffect(() => {
    // A picture or selected text that the browser pulls along takes the mouse away before a drag is recognised.
    (view.current as unknown as HTMLElement).ondragstart = event => event.preventDefault();
    return () => letGo.current?.();
  }, []);

  const { panHandlers } = useMemo(() => {
    // Uses absolute positions instead of summed deltas, because a busy browser drops and reorders move events.
    let startX = 0;
    let distance = 0;
    let movedAt = 0;
    const follow = ({ timeStamp, nativeEvent }: GestureResponderEvent) => {
      movedAt = timeStamp;
      distance = nativeEvent.pageX - startX;
      latest.current.distance.setValue(distance);
    };
    const end = (speed: number) => {
      letGo.current?.();
      latest.current.onEnd(distance, speed);
    };
    return PanResponder.create({
      onStartShouldSetPanResponderCapture: ({ nativeEvent }) => {
        startX = nativeEvent.pageX;
        return false;
      },
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.abs(dx) > Math.max(10, Math.abs(dy)),
      onPanResponderGrant: event => {
        letGo.current = holdBrowserBack();
        latest.current.onStart();
        follow(event);
      },
      onPanResponderMove: follow,
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: ({ timeStamp }, { vx }) => end(timeStamp - movedAt > PAUSE ? 0 : vx * 1000),
      onPanResponderTerminate: () => end(0),
    });
  }, []);

  return (
    <View ref={view} {...panHandlers} style={style}>
      {children}
    </View>
  );
}
