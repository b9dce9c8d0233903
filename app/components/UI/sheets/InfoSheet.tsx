/*
 * Draws an explanatory panel in the middle of a modal, over a backdrop. The parent owns
 * `isVisible`; a touch on the backdrop, a pull, the close button and the modal's close request all
 * just call `toggleModal`, and the panel goes when the parent answers with a new `isVisible`.
 * `useSlidingPanel` turns that flag into animated values and says how long the panel must stay
 * mounted.
 */
import { useContext, type ReactNode } from 'react';
import { Animated, Pressable, StyleSheet, View, useWindowDimensions } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { strings } from 'app/i18n/strings';
import { colors as fixed, useTheme } from 'app/theme/theme';
import { Icon } from '../pictures/Icon';
import { ThemedText } from '../text/ThemedText';
import { ThemedTitle } from '../text/ThemedTitle';
import { AppModal } from './AppModal';
import { Backdrop } from './Backdrop';
import { useSlidingPanel } from './useSlidingPanel';

interface InfoSheetProps {
  isVisible: boolean;
  title?: ReactNode;
  /**
   * Takes the place of the close button in the header, so a sheet with a message is closed by the
   * backdrop, a pull or the modal's close request.
   */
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
  // Null outside a safe area provider, hence the optional reads below; the general padding of 25
  // then applies at the top and bottom too.
  const insets = useContext(SafeAreaInsetsContext);
  const { mounted, shown, dragged, panHandlers } = useSlidingPanel({
    isVisible,
    canPull: !propagateSwipe,
    onClose: toggleModal,
  });

  // `mounted` stays true after `isVisible` turns false, until the way out has been animated.
  // Testing `isVisible` here would make the panel vanish at once. The return must stay below the
  // hooks, which have to run on each render.
  if (!mounted) return null;
  // Starts a third of the window below its place: with a height of 900 the offset is 300 at
  // `shown` 0, 150 at 0.5 and 0 at 1. The pull is added to it, so a panel let go half way down
  // slides out from there.
  const offset = shown.interpolate({ inputRange: [0, 1], outputRange: [height / 3, 0] });

  return (
    <AppModal onRequestClose={toggleModal}>
      <Backdrop shown={shown} onPress={toggleModal} />
      <View style={[styles.place, { paddingTop: insets?.top, paddingBottom: insets?.bottom }]}>
        <Animated.View
          accessibilityViewIsModal
          {...panHandlers}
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

/**
 * `box-none` lets touches beside the sheet fall through to the backdrop, though `place` covers it.
 * The vertical margins of 50 add up to the 100 that `maxHeight` takes off the window height.
 */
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
