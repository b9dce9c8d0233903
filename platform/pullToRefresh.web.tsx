import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import type { PullToRefreshProps } from './pullToRefresh';

export type { PullToRefreshProps };

const DISC = 40;
/** Where the disc rests while it turns: a pull that brings it this far refreshes. */
const REST = 56;
const SLACK = 8;

/** Follows a finger or the mouse down from the top of the list in `frame`. Returns how to stop. */
function followPull(frame: HTMLElement, onMove: (distance: number) => void, onEnd: (far: boolean) => void) {
  let start: { x: number; y: number } | undefined;
  let distance: number | undefined;
  let swallowsClick = false;
  const pointOf = (event: MouseEvent | TouchEvent) => ('touches' in event ? event.touches[0] : event);

  const begin = (event: MouseEvent | TouchEvent) => {
    const { clientX: x, clientY: y } = pointOf(event);
    start = frame.firstElementChild!.scrollTop <= 0 ? { x, y } : undefined;
    swallowsClick = false;
  };
  const move = (event: MouseEvent | TouchEvent) => {
    if (!start) return;
    const across = Math.abs(pointOf(event).clientX - start.x);
    const down = pointOf(event).clientY - start.y;
    if (distance === undefined) {
      if (Math.max(across, Math.abs(down)) < SLACK) return;
      if (down <= across) return void (start = undefined);
    }
    if (event.cancelable) event.preventDefault();
    getSelection()?.removeAllRanges();
    onMove((distance = Math.min(REST * 1.5, Math.max(0, down / 2))));
  };
  const end = (event: Event) => {
    if (distance !== undefined) onEnd(event.type !== 'touchcancel' && distance >= REST);
    swallowsClick = distance !== undefined && event.type === 'mouseup';
    start = distance = undefined;
  };
  // Letting go of the mouse over a row is no tap on it.
  const click = (event: Event) => {
    if (swallowsClick) event.stopPropagation();
    swallowsClick = false;
  };

  const stop = new AbortController();
  const options = { signal: stop.signal, passive: false, capture: true };
  frame.addEventListener('touchstart', begin, options);
  frame.addEventListener('touchmove', move, options);
  frame.addEventListener('touchend', end, options);
  frame.addEventListener('touchcancel', end, options);
  frame.addEventListener('mousedown', begin, options);
  window.addEventListener('mousemove', move, options);
  window.addEventListener('mouseup', end, options);
  window.addEventListener('click', click, options);
  return () => stop.abort();
}

/** Browsers have no such control. This one follows finger and mouse, and is a button for the keyboard. */
export function PullToRefresh(props: PullToRefreshProps) {
  const { refreshing, color, backgroundColor, label, children } = props;
  const frame = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const [focused, setFocused] = useState(false);
  const refresh = useRef(() => {});
  useEffect(() => {
    refresh.current = () => void (props.refreshing || props.onRefresh());
  });
  useEffect(
    () =>
      followPull(frame.current as unknown as HTMLElement, setPulled, far => {
        setPulled(0);
        if (far) refresh.current();
      }),
    [],
  );

  const offset = refreshing || focused ? REST : pulled;
  const look = {
    backgroundColor,
    opacity: Math.min(1, offset / REST),
    transform: [{ translateY: offset }],
    transitionDuration: pulled ? '0s' : '200ms',
  };
  return (
    <View ref={frame} style={styles.frame}>
      {children}
      <Pressable
        testID="refresh"
        accessibilityRole="button"
        accessibilityLabel={label}
        aria-busy={refreshing}
        onPress={() => refresh.current()}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.disc, look]}
      >
        {refreshing ? (
          <ActivityIndicator color={color} />
        ) : (
          <View
            style={[
              styles.arc,
              {
                borderColor: color,
                borderTopColor: 'transparent',
                transform: [{ rotate: `${pulled * 5}deg` }],
              },
            ]}
          />
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'clip' as 'hidden', minHeight: 0 },
  disc: {
    position: 'absolute',
    top: -DISC,
    alignSelf: 'center',
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
  },
  arc: { width: 20, height: 20, borderRadius: 10, borderWidth: 2.5 },
});
