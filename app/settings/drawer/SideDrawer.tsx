import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, type ReactNode } from 'react';
import {
  Animated,
  Keyboard,
  Pressable,
  StyleSheet,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { strings } from 'app/i18n/strings';
import { DrawerContext } from 'app/navigation/DrawerContext';
import { DrawerStateHub } from 'app/navigation/DrawerStateHub';
import { useTheme } from 'app/theme/theme';
import { onBackButton } from 'platform/backButton';
import { DragView } from 'platform/dragView';
import { onCloseDrawer } from './closeDrawer';
import { DrawerPanel } from './DrawerPanel';
import { useDrawerSlide } from './useDrawerSlide';

const WIDTH = 315;
/** Keeps a browser's keyboard focus off what the drawer covers. */
const outOfReach = { inert: true };

/** Slides in from the left over a navigator, whose screens move it through `DrawerContext`. */
export function SideDrawer({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  const { colors } = useTheme();
  const { position, drag, isOpen, isMoving, showDrawer, dismissDrawer, onDragStart, onDragEnd } =
    useDrawerSlide(WIDTH);
  const isShown = isOpen || isMoving;
  const isFocused = useIsFocused();
  const context = useMemo(
    () => ({ drawerRef: { current: { showDrawer, dismissDrawer } } }),
    [showDrawer, dismissDrawer],
  );
  const motion = useMemo(
    () => ({
      dim: { opacity: Animated.divide(position, WIDTH) },
      panel: { transform: [{ translateX: position }] },
    }),
    [position],
  );

  useEffect(() => onCloseDrawer(dismissDrawer), [dismissDrawer]);

  useEffect(() => DrawerStateHub.setStatus(isOpen ? 'open' : 'closed'), [isOpen]);

  // Closes when another screen covers it, or it would intercept that screen's back button.
  useEffect(() => {
    if (!isFocused) dismissDrawer();
  }, [isFocused, dismissDrawer]);

  useEffect(() => {
    if (!isOpen) return undefined;
    Keyboard.dismiss();
    return onBackButton(() => {
      dismissDrawer();
      return true;
    });
  }, [isOpen, dismissDrawer]);

  return (
    <DrawerContext.Provider value={context}>
      <View style={{ flex: 1 }} aria-hidden={isShown} {...(isOpen && outOfReach)}>
        {children}
      </View>
      <DragView
        distance={drag}
        onStart={onDragStart}
        onEnd={onDragEnd}
        style={[StyleSheet.absoluteFill, { overflow: 'hidden', pointerEvents: isShown ? 'auto' : 'none' }]}
      >
        <Animated.View
          style={[StyleSheet.absoluteFill, { backgroundColor: colors.overlay.default }, motion.dim]}
        >
          {isShown ? (
            <Pressable
              testID="drawer-backdrop"
              accessibilityRole="button"
              accessibilityLabel={strings('navigation.close')}
              disabled={isMoving}
              onPress={dismissDrawer}
              style={styles.beside}
            />
          ) : null}
        </Animated.View>
        <Animated.View
          style={[styles.panel, { backgroundColor: colors.background.default }, style, motion.panel]}
        >
          {/* A closed drawer does not follow balances and prices. */}
          {isShown ? <DrawerPanel onCloseDrawer={dismissDrawer} /> : null}
        </Animated.View>
      </DragView>
    </DrawerContext.Provider>
  );
}

const styles = StyleSheet.create({
  beside: { flex: 1, marginLeft: WIDTH },
  panel: { position: 'absolute', top: 0, bottom: 0, left: -WIDTH, width: WIDTH },
});
