/*
 * Shows one short message at a time, from a call made anywhere in the app. `showToast` writes to a
 * signal at module level and starts a timer that empties it again. Each mounted `ToastHost`
 * listens to that signal, but only the one mounted last draws, and none does while the lock cover
 * is up.
 */
import { useContext, useEffect, useRef } from 'react';
import { AccessibilityInfo, Animated, StyleSheet, Text, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { radius, shadow, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { later } from 'kit/controllers/later';
import { Signal } from 'kit/controllers/Signal';
import { useSignal } from '../../hooks/useSignal';
import { nativeDriver } from '../layout/nativeDriver';
import { Icon } from '../pictures/Icon';
import { lockCover } from './lockCover';
import { noticeRoom } from './noticeRoom';
import { useIsTopHost } from './useIsTopHost';

export interface ToastOptions {
  type?: 'info' | 'success' | 'error';
  /** How long it stays at least, in milliseconds. Whatever is given, it stays until it can be read. */
  duration?: number;
}

/** A Chinese character or a Korean syllable says about as much as two or three letters. */
const readingTime = (text: string) =>
  [...text].reduce((sum, letter) => sum + (letter > '\u2e80' ? 160 : 70), 0);

const message = new Signal<{ id: number; text: string; type: 'info' | 'success' | 'error' } | undefined>(
  undefined,
);
/**
 * The ids of the mounted hosts in order of mounting; the last one draws the toast.
 */
const hosts = new Signal<readonly string[]>([]);
let cancelHiding: (() => void) | undefined;
/**
 * Gives each toast its own id, so even the same text shown twice is a new view that fades in
 * again.
 */
let count = 0;

/** One short line that goes by itself; a new one takes the place of the old. Returns the way to hide this one earlier. */
export function showToast(text: string, { type = 'info', duration }: ToastOptions = {}): () => void {
  const id = ++count;
  // Without this the timer of the old toast would go on and hide the new one too early.
  cancelHiding?.();
  message.set({ id, text, type });
  AccessibilityInfo.announceForAccessibility?.(text);
  // With no duration, 20 Latin letters need 1400 ms and stay 3500, 60 letters stay 4200, and 200
  // letters would need 14000 but stop at 8000. The cap bounds the reading time alone: a given
  // duration of 10000 is kept.
  cancelHiding = later(hideToast, Math.max(duration ?? 3500, Math.min(8000, readingTime(text))));
  return () => {
    // The id is compared because a newer toast may have taken the place by now, and it must not be
    // hidden by the caller of the old one.
    if (message.get()?.id === id) hideToast();
  };
}

export function hideToast() {
  cancelHiding?.();
  message.set(undefined);
}

/**
 * An info toast has no icon.
 */
const marks = { info: undefined, success: 'checkmark-circle', error: 'alert-circle' } as const;

/** Mounted once by the app root; sheets bring their own, since they cover the screen's. */
export function ToastHost({ atTop = false }: { atTop?: boolean }) {
  const toast = useSignal(message);
  const isTop = useIsTopHost(hosts);
  // Only the drawing waits for the lock cover; the message stays set, and nothing here restarts
  // its timer.
  const isCovered = useSignal(lockCover);
  return toast && isTop && !isCovered ? <ToastView key={toast.id} {...toast} atTop={atTop} /> : null;
}

function ToastView({ text, type, atTop }: { text: string; type: keyof typeof marks; atTop: boolean }) {
  const { colors } = useTheme();
  const insets = useContext(SafeAreaInsetsContext);
  // Kept in a ref so that a new render does not begin the fade again. There is no fade at the end:
  // the view is simply unmounted.
  const shown = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    Animated.timing(shown, { toValue: 1, duration: 180, useNativeDriver: nativeDriver }).start();
  }, [shown]);
  const mark = marks[type];
  // Lifts a toast at the bottom above a notice: with an inset of 34 and a room of 60 it stands at
  // 34 + 88 + 60 = 182. A toast at the top ignores it.
  const room = useSignal(noticeRoom);

  return (
    <View
      style={[
        styles.place,
        atTop ? { top: (insets?.top ?? 0) + space.l } : { bottom: (insets?.bottom ?? 0) + 88 + room },
      ]}
    >
      <Animated.View
        testID="toast"
        accessibilityRole="alert"
        accessibilityLiveRegion="polite"
        style={[
          styles.toast,
          shadow.toast,
          {
            backgroundColor: colors.overlay.alternative,
            opacity: shown,
            transform: [
              { translateY: shown.interpolate({ inputRange: [0, 1], outputRange: [atTop ? -12 : 12, 0] }) },
            ],
          },
        ]}
      >
        {mark ? <Icon name={mark} size={20} color={type === 'error' ? '#FF9AA5' : '#6FE08B'} /> : null}
        <Text style={[typography.small, { color: colors.overlay.inverse, flexShrink: 1 }]}>{text}</Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: space.l,
    right: space.l,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  toast: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    maxWidth: 480,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    borderRadius: radius.m,
  },
});
