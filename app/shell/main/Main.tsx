/*
 * Draws the signed-in app and ties its background work to its own life. Hooks set up the auto-lock
 * and the link router on mounting, while the background work starts a second later. The navigator
 * gives way to a spinner during a change of language, but the approvals, toasts, pollers and
 * orders beside it stay mounted. The lock cover holds back that spinner, the in-app notifications
 * and the handling of tapped notices.
 */
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSignal } from 'app/components/hooks/useSignal';
import { FadeOutCover } from 'app/components/UI/layout/FadeOutCover';
import { lockCover } from 'app/components/UI/sheets/lockCover';
import { Spinner } from 'app/components/UI/status/Spinner';
import { ApprovalHost } from 'app/dapp/approvals/ApprovalHost';
import type { Navigation } from 'app/navigation/routeTypes';
import { FiatOrders } from 'app/onramp/orders/FiatOrders';
import { DrawerModals } from 'app/settings/drawer/DrawerModals';
import { removeNotVisibleNotifications } from 'app/store/slices/notification';
import { useTheme } from 'app/theme/theme';
import { onAppState } from 'platform/appState';
import { navigatorComponent } from '../navigation/Navigator';
import { InAppNotificationHost } from '../notifications/InAppNotificationHost';
import { BackupReminder } from '../reminders/BackupReminder';
import { SwapsLivenessPoller } from '../SwapsLivenessPoller';
import { ToastAlertHost } from '../ToastAlertHost';
import { startBackgroundWork } from './startBackgroundWork';
import { useAutoLock } from './useAutoLock';
import { useLanguageChange } from './useLanguageChange';
import { useLinkRouter } from './useLinkRouter';
import { useTappedNotices } from './useTappedNotices';

/**
 * Created once at module level. A component made during render would have a new identity each
 * time, and React would remount the whole navigator.
 */
const AppStackNavigator = navigatorComponent('Main');
/**
 * In milliseconds. Tapped notices wait for it as well, since they depend on the same started flag.
 */
const START_DELAY = 1000;

interface MainProps {
  navigation: Navigation;
  route: { params?: object };
}

/** The signed-in app: its navigator, the overlays above it, and its background work. */
export function Main({ navigation, route }: MainProps) {
  const dispatch = useDispatch();
  const { colors } = useTheme();
  const changingLanguage = useLanguageChange();
  const isCovered = useSignal(lockCover);
  const [started, setStarted] = useState(false);
  useAutoLock(navigation);
  useLinkRouter();

  // A layout effect, so that it runs before the notification host's effects mark the first notification as shown.
  useLayoutEffect(() => {
    // Runs once on mounting, for what the store still holds, and again each time the app goes to
    // the background.
    const forgetShown = () => dispatch(removeNotVisibleNotifications());
    forgetShown();
    return onAppState(state => state === 'background' && forgetShown());
  }, [dispatch]);

  useEffect(() => {
    // If the app is left within the first second, the clean-up cancels the timer and the
    // background work never starts.
    const timer = setTimeout(() => setStarted(true), START_DELAY);
    return () => clearTimeout(timer);
  }, []);
  // The function that startBackgroundWork returns becomes the effect's clean-up. A new navigation
  // object therefore stops the running work before starting it again, so there are never two sets
  // of timers and listeners.
  useEffect(() => (started ? startBackgroundWork(navigation) : undefined), [started, navigation]);
  // The flag is false for the first second and whenever the lock cover is up, and turns true again
  // when the cover goes.
  useTappedNotices(navigation, started && !isCovered);

  return (
    <View style={[styles.fill, { backgroundColor: colors.background.default }]}>
      {/* While locked the navigator stays, because the lock screen is one of its routes. */}
      {changingLanguage && !isCovered ? (
        <View style={styles.centre} testID="language-change">
          <Spinner />
        </View>
      ) : (
        <>
          <AppStackNavigator />
          <DrawerModals />
          <BackupReminder navigation={navigation} params={route.params} />
        </>
      )}
      <ApprovalHost />
      <ToastAlertHost />
      <FadeOutCover />
      <SwapsLivenessPoller />
      <FiatOrders />
      {isCovered ? null : <InAppNotificationHost />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
