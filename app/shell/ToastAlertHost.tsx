/*
 * Shows the alert held in the store as a modal toast that fades in and out. The store says whether
 * it should be visible, while the local mounted flag keeps the modal drawn until the fade-out has
 * ended. A timer, a tap on the backdrop and the modal's close request all dismiss it through the
 * same store action.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text, type DimensionValue } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { nativeDriver } from 'app/components/UI/layout/nativeDriver';
import { Icon } from 'app/components/UI/pictures/Icon';
import { AppModal } from 'app/components/UI/sheets/AppModal';
import { useIsTopHost } from 'app/components/UI/sheets/useIsTopHost';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { dismissAlert } from 'app/store/slices/alert';
import { radius, shadow, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { Signal } from 'kit/controllers/Signal';

/**
 * At module level, so that every mounted copy of the host shares it. Only the copy that
 * useIsTopHost reports as the top one draws the alert.
 */
const hosts = new Signal<readonly string[]>([]);

/** The short confirmation in the middle of the screen. It has a layer of its own, so it shows above sheets too. */
export function ToastAlertHost() {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const alert = useSelector((state: RootState) => state.alert);
  const { isVisible, content, data } = alert;
  const isTop = useIsTopHost(hosts);
  const opacity = useRef(new Animated.Value(0)).current;
  const [mounted, setMounted] = useState(isVisible);
  // Setting state during render makes React render again at once, so the modal appears without a
  // frame's delay. The check on mounted prevents an endless loop. Hiding is not done here, since
  // it must wait for the fade.
  if (isVisible && !mounted) setMounted(true);

  useEffect(() => {
    // An alert without a time, or with 0, stays until it is dismissed. The effect depends on the
    // whole alert object, so a new alert that replaces one after 1000 of its 1500 ms gets its own
    // full time.
    if (!alert.isVisible || !alert.autodismiss) return undefined;
    const timer = setTimeout(() => dispatch(dismissAlert()), alert.autodismiss);
    return () => clearTimeout(timer);
  }, [alert, dispatch]);

  useEffect(() => {
    if (!mounted) return undefined;
    // The fade starts from the present opacity, so one that is reversed at 0.4 goes on from there
    // without a jump.
    const fade = Animated.timing(opacity, {
      toValue: isVisible ? 1 : 0,
      duration: 160,
      useNativeDriver: nativeDriver,
      isInteraction: false,
    });
    // A stopped fade reports finished as false. An alert that comes back during its fade-out is
    // therefore not unmounted by the old animation.
    fade.start(({ finished }) => finished && setMounted(isVisible));
    return () => fade.stop();
  }, [isVisible, mounted, opacity]);

  if (!mounted || !isTop) return null;
  const dismiss = () => dispatch(dismissAlert());
  return (
    <AppModal onRequestClose={dismiss}>
      <Pressable
        testID="toast-alert-backdrop"
        accessibilityLabel={strings('navigation.close')}
        onPress={dismiss}
        style={styles.backdrop}
      />
      {content === 'clipboard-alert' && data ? (
        <Animated.View style={[styles.centre, { opacity }]}>
          <Animated.View
            testID="toast-alert"
            role="alert"
            accessibilityLiveRegion="polite"
            style={[
              styles.box,
              shadow.toast,
              { width: (data.width ?? 180) as DimensionValue, backgroundColor: colors.overlay.alternative },
            ]}
          >
            <Icon name="checkmark-circle" size={64} color={colors.overlay.inverse} />
            <Text style={[typography.body, styles.text, { color: colors.overlay.inverse }]}>{data.msg}</Text>
          </Animated.View>
        </Animated.View>
      ) : null}
    </AppModal>
  );
}

/**
 * The centre layer lies over the backdrop and lets touches through, so a tap on the toast itself
 * dismisses it too.
 */
const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, outlineWidth: 0, outlineStyle: 'solid' },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  box: { alignItems: 'center', gap: space.l, padding: 20, paddingTop: 30, borderRadius: radius.s },
  text: { textAlign: 'center' },
});
