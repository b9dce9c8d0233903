import { useEffect, useMemo, useRef } from 'react';
import { PanResponder, View } from 'react-native';
import type { DragViewProps } from './dragView';

export type { DragViewProps };

/** A pointer that has not moved for so many milliseconds is at rest, whatever its last speed was. */
const PAUSE = 100;

/** The browser would scroll, select text, and click on what lies under the mouse at the end. */
function holdBrowserBack(): () => void {
  const hold = new AbortController();
  const options = { capture: true, passive: false, signal: hold.signal };
  for (const name of ['touchmove', 'selectstart'])
    window.addEventListener(name, event => event.cancelable && event.preventDefault(), options);
  window.addEventListener('click', event => event.stopPropagation(), options);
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
    let movedAt = 0;
    // Counting starts anew when a drag is recognised; on a busy page most of it may be over by then.
    let lead = 0;
    const end = (distance: number, speed: number) => {
      letGo.current?.();
      latest.current.onEnd(lead + distance, speed);
    };
    return PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy, moveX }) => {
        const { edge } = latest.current;
        if (Math.abs(dx) <= Math.max(10, Math.abs(dy))) return false;
        lead = dx;
        return !edge || (dx > 0 && moveX - dx <= edge);
      },
      onPanResponderGrant: ({ timeStamp }) => {
        movedAt = timeStamp;
        latest.current.distance.setValue(lead);
        letGo.current = holdBrowserBack();
        latest.current.onStart();
      },
      onPanResponderMove: ({ timeStamp }, { dx }) => {
        movedAt = timeStamp;
        latest.current.distance.setValue(lead + dx);
      },
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: ({ timeStamp }, { dx, vx }) =>
        end(dx, timeStamp - movedAt > PAUSE ? 0 : vx * 1000),
      onPanResponderTerminate: (_, { dx }) => end(dx, 0),
    });
  }, []);

  return (
    <View ref={view} {...panHandlers} style={style}>
      {children}
    </View>
  );
}
