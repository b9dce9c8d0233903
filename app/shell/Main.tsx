import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { bindActionCreators } from 'redux';
import { SkipBackupModal } from 'app/access/SkipBackupModal';
import { FadeOutCover } from 'app/components/UI/FadeOutCover';
import { Spinner } from 'app/components/UI/Spinner';
import { useTheme } from 'app/components/UI/theme';
import { AppDefaults } from 'app/engine/AppDefaults';
import { Engine } from 'app/engine/Engine';
import { TransactionNotifier } from 'app/engine/TransactionNotifier';
import { currentLocale, onLocaleChange } from 'app/i18n/strings';
import { DrawerModals } from 'app/settings/drawer/DrawerModals';
import type { RootState } from 'app/store/RootState';
import {
  hideCurrentNotification,
  removeNotificationById,
  removeNotVisibleNotifications,
  showSimpleNotification,
  showTransactionNotification,
} from 'app/store/slices/notification';
import {
  setRelvoAvailabilityBlocked,
  setRelvoAvailabilityNotBlocked,
} from 'app/store/slices/relvoAvailability';
import { onConnectivity } from 'platform/connectivity';
import { configurePush } from 'platform/push';
import { AutoLockWatcher } from './AutoLockWatcher';
import { BackupReminderBanner } from './BackupReminderBanner';
import { InAppNotificationHost } from './notifications/InAppNotificationHost';
import { navigatorComponent } from './navigation/Navigator';
import { SwapsLivenessPoller } from './SwapsLivenessPoller';
import { ToastAlertHost } from './ToastAlertHost';
import { startTransactionChecks } from './transactionChecks';

const AppStackNavigator = navigatorComponent('Main');
const START_DELAY = 1000;
const LANGUAGE_CHANGE_DELAY = 1000;

interface Props {
  navigation: { navigate(name: string, params?: object): void };
  route: { params?: object };
}

/** Opens the activity on a tapped transaction notice. */
function onTappedNotice(tag: string | undefined, navigation: Props['navigation']): void {
  let payload: { action?: string; id?: string } = {};
  try {
    payload = JSON.parse(tag ?? '{}');
  } catch {
    return;
  }
  if (payload?.action !== 'tx') return;
  if (payload.id) TransactionNotifier.setTransactionToView(payload.id);
  navigation.navigate('TransactionsHome');
}

function useAutoLock(navigation: Props['navigation']): void {
  const lockTime = useSelector((state: RootState) => state.settings.lockTime);
  const watcher = useRef<AutoLockWatcher | null>(null);
  const first = useRef(lockTime);
  useEffect(() => {
    const created = new AutoLockWatcher(navigation, first.current);
    watcher.current = created;
    return () => created.stopListening();
  }, [navigation]);
  useEffect(() => watcher.current?.updateLockTime(lockTime), [lockTime]);
}

/** The offline page opens once for each loss of the connection. */
function useOfflinePage(navigation: Props['navigation']): void {
  useEffect(() => {
    let online = true;
    return onConnectivity(isConnected => {
      if (online && !isConnected) navigation.navigate('OfflineModeView');
      online = isConnected;
    });
  }, [navigation]);
}

/** Some countries are not served by the hosted nodes; the offline page says so. */
async function checkNodeAvailability(navigation: Props['navigation'], dispatch: (action: any) => void) {
  const { NetworkController } = Engine.context;
  if (NetworkController.state.provider.type === 'rpc') return dispatch(setRelvoAvailabilityNotBlocked());
  try {
    await NetworkController.provider.request({ method: 'eth_blockNumber', params: [] });
    dispatch(setRelvoAvailabilityNotBlocked());
  } catch (error) {
    if ((error as Error).message !== AppDefaults.ERRORS.RELVO_BLOCKED_MESSAGE) return;
    navigation.navigate('OfflineModeView');
    dispatch(setRelvoAvailabilityBlocked());
  }
}

/** After a change of language the whole tree is mounted afresh, with every label in the new one. */
function useLanguageChange(): boolean {
  const [changing, setChanging] = useState(false);
  useEffect(() => {
    let seen = currentLocale();
    let timer: ReturnType<typeof setTimeout>;
    const unsubscribe = onLocaleChange(() => {
      if (currentLocale() === seen) return;
      seen = currentLocale();
      setChanging(true);
      clearTimeout(timer);
      timer = setTimeout(() => setChanging(false), LANGUAGE_CHANGE_DELAY);
    });
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  }, []);
  return changing;
}

/** The signed-in app: its navigator, every layer above it, and the work that goes on beside it. */
export function Main({ navigation, route }: Props) {
  const dispatch = useDispatch();
  const { colors } = useTheme();
  const changingLanguage = useLanguageChange();
  const [skipModalVisible, setSkipModalVisible] = useState(false);
  const [skipChecked, setSkipChecked] = useState(false);
  useAutoLock(navigation);
  useOfflinePage(navigation);

  useEffect(() => {
    const forgetShown = () => dispatch(removeNotVisibleNotifications());
    forgetShown();
    configurePush({ onTap: tag => onTappedNotice(tag, navigation) });
    let stopChecks: (() => void) | undefined;
    const timer = setTimeout(() => {
      const actions = bindActionCreators(
        {
          showTransactionNotification,
          hideCurrentNotification,
          showSimpleNotification,
          removeNotificationById,
        },
        dispatch,
      );
      TransactionNotifier.init({ navigation, ...actions });
      stopChecks = startTransactionChecks(forgetShown);
      void checkNodeAvailability(navigation, dispatch);
    }, START_DELAY);
    return () => {
      clearTimeout(timer);
      stopChecks?.();
    };
  }, [dispatch, navigation]);

  const toggleSkipModal = useCallback(() => setSkipModalVisible(visible => !visible), []);

  return (
    <View style={[styles.fill, { backgroundColor: colors.background.default }]}>
      {changingLanguage ? (
        <View style={styles.centre}>
          <Spinner />
        </View>
      ) : (
        <>
          <AppStackNavigator />
          <DrawerModals />
        </>
      )}
      <ToastAlertHost />
      <FadeOutCover />
      <InAppNotificationHost />
      <SwapsLivenessPoller />
      <BackupReminderBanner navigation={navigation} onDismiss={toggleSkipModal} />
      <SkipBackupModal
        modalVisible={skipModalVisible}
        skipCheckbox={skipChecked}
        toggleSkipCheckbox={() => setSkipChecked(checked => !checked)}
        onConfirm={() => skipChecked && setSkipModalVisible(false)}
        onCancel={() => {
          setSkipModalVisible(false);
          navigation.navigate('SetPasswordFlow', {
            screen: 'AccountBackupStep1',
            params: { ...route.params },
          });
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
