import { useContext, useEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { Animated, PanResponder, Pressable, StyleSheet, View, useWindowDimensions } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { strings } from 'app/i18n/strings';
import { colors as fixed, useTheme } from 'app/theme/theme';
import { nativeDriver } from '../layout/nativeDriver';
import { Icon } from '../pictures/Icon';
import { ThemedText } from '../text/ThemedText';
import { ThemedTitle } from '../text/ThemedTitle';
import { AppModal } from './AppModal';
import { Backdrop } from './Backdrop';

interface InfoSheetProps {
  isVisible: boolean;
  title?: ReactNode;
  message?: string;
  body?: ReactNode;
  /** Asked by every gesture that closes; the screen then clears `isVisible`. */
  toggleModal?: () => void;
  /** Scrolling content inside takes the vertical swipes. */
  propagateSwipe?: boolean;
}

/** Explains something and goes at any touch beside it. */
export function InfoSheet({ isVisible, title, message, body, toggleModal, propagateSwipe }: InfoSheetProps) {
  const { colors } = useTheme();
  const { height } = useWindowDimensions();
  const insets = useContext(SafeAreaInsetsContext);
  const [mounted, setMounted] = useState(isVisible);
  if (isVisible && !mounted) setMounted(true);
  const shown = useRef(new Animated.Value(0)).current;
  const dragged = useRef(new Animated.Value(0)).current;
  const latest = useRef({ toggleModal, propagateSwipe });
  useEffect(() => {
    latest.current = { toggleModal, propagateSwipe };
  });

  useEffect(() => {
    if (isVisible) dragged.setValue(0);
    const move = Animated.timing(shown, {
      toValue: isVisible ? 1 : 0,
      duration: isVisible ? 260 : 180,
      useNativeDriver: nativeDriver,
    });
    move.start(({ finished }) => finished && !isVisible && setMounted(false));
    return () => move.stop();
  }, [isVisible, dragged, shown]);

  const swipe = useMemo(
    () =>
      PanResponder.create({
        // On the phone a modal takes every touch that nobody claims at its start, and never gives it back.
        onStartShouldSetPanResponder: () => !latest.current.propagateSwipe,
        onMoveShouldSetPanResponder: (_, { dx, dy }) =>
          !latest.current.propagateSwipe && dy > 8 && dy > Math.abs(dx) * 1.5,
        onPanResponderMove: (_, { dy }) => dragged.setValue(Math.max(0, dy)),
        onPanResponderRelease: (_, { dy, vy }) => {
          if (dy > 100 || vy > 0.8) latest.current.toggleModal?.();
          else Animated.spring(dragged, { toValue: 0, bounciness: 0, useNativeDriver: nativeDriver }).start();
        },
        onPanResponderTerminationRequest: () => false,
        onPanResponderTerminate: () => dragged.setValue(0),
      }),
    [dragged],
  );

  if (!mounted) return null;
  const offset = shown.interpolate({ inputRange: [0, 1], outputRange: [height / 3, 0] });

  return (
    <AppModal onRequestClose={toggleModal}>
      <Backdrop shown={shown} onPress={toggleModal} />
      <View style={[styles.place, { paddingTop: insets?.top, paddingBottom: insets?.bottom }]}>
        <Animated.View
          accessibilityViewIsModal
          {...swipe.panHandlers}
          style={[
            styles.sheet,
            {
              maxHeight: height - 100,
              backgroundColor: colors.background.default,
              opacity: shown,
              transform: [{ translateY: Animated.add(offset, dragged) }],
            },
          ]}
        >
          <View style={styles.header}>
            {title ? <ThemedTitle style={styles.title}>{title}</ThemedTitle> : null}
            {message ? (
              <ThemedText style={styles.title}>{message}</ThemedText>
            ) : (
              <Pressable
                accessibilityRole="button"
                accessibilityLabel={strings('navigation.close')}
                hitSlop={20}
                onPress={toggleModal}
                style={({ pressed }) => ({
                  marginLeft: 'auto',
                  borderRadius: 15,
                  opacity: pressed ? 0.5 : 1,
                })}
              >
                <Icon name="ios-close" size={30} color={colors.text.default} />
              </Pressable>
            )}
          </View>
          <View style={styles.body}>{body}</View>
        </Animated.View>
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'center', alignItems: 'center', padding: 25, pointerEvents: 'box-none' },
  sheet: {
    width: '100%',
    maxWidth: 480,
    alignItems: 'center',
    marginVertical: 50,
    borderRadius: 10,
    shadowColor: fixed.black,
    shadowOffset: { width: 0, height: 5 },
    shadowOpacity: 0.36,
    shadowRadius: 6.68,
    elevation: 11,
  },
  header: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingTop: 15,
    paddingBottom: 5,
    paddingHorizontal: 20,
  },
  title: { flexShrink: 1 },
  body: { width: '100%', flexShrink: 1, paddingVertical: 5, paddingHorizontal: 20, marginBottom: 15 },
});
