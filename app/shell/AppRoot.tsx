import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { ViewErrorBoundary } from 'app/access/errors/ViewErrorBoundary';
import { PasswordKeychain } from 'app/access/PasswordKeychain';
import { useLoaded } from 'app/components/hooks/useLoaded';
import { useSignal } from 'app/components/hooks/useSignal';
import { lockCover } from 'app/components/UI/sheets/lockCover';
import { ThemeProvider } from 'app/components/UI/ThemeProvider';
import { AppLogger } from 'app/engine/AppLogger';
import { localeReady } from 'app/i18n/strings';
import { persistor, store } from 'app/store/store';
import { useTheme } from 'app/theme/theme';
import { AlertHost } from 'platform/alert';
import { subscribeDeferredLinks } from 'platform/deferredLinks';
import { GestureRoot } from 'platform/gestures';
import { KeyboardProvider } from 'platform/keyboard';
import { launchCode } from 'platform/launchCode';
import { onUrl } from 'platform/links';
import { soleTab } from 'platform/soleTab';
import { hideSplash } from 'platform/splash';
import { RootNavigator } from './RootNavigator';
import { FailedStart } from './start/FailedStart';
import { OpenElsewhere } from './start/OpenElsewhere';
import { takeLink } from './start/takeLink';

/** What must exist before any screen. */
function prepare(heronCode: string | undefined) {
  if (heronCode === '') void AppLogger.error('WARN - heronCode is an empty string');
  PasswordKeychain.init(launchCode(heronCode));
  void hideSplash();
  // The saved state is read while the language loads. A failure shows as the persistor's status.
  persistor.start().catch(() => {});
}

/**
 * `heronCode` is passed by the native host at launch. It encrypts the password that the keychain holds during this run.
 */
export function AppRoot({ heronCode }: { heronCode?: string }) {
  useState(() => prepare(heronCode));
  // Not in the navigator: after an error that begins anew, and would open the link that started the app once more.
  useEffect(() => {
    const stops = [onUrl(uri => takeLink({ uri })), subscribeDeferredLinks(takeLink)];
    return () => stops.forEach(stop => stop());
  }, []);
  return (
    <GestureRoot style={styles.screen}>
      <SafeAreaProvider>
        <KeyboardProvider>
          <Provider store={store}>
            <RestoredApp />
          </Provider>
        </KeyboardProvider>
      </SafeAreaProvider>
    </GestureRoot>
  );
}

const awaitLanguage = () => localeReady.then(() => true);

/** Renders nothing until the saved state is restored, not even a background, which might be in the wrong theme. */
function RestoredApp() {
  const hasLanguage = useLoaded(awaitLanguage);
  const status = useSyncExternalStore(persistor.subscribe, persistor.getStatus, persistor.getStatus);
  const isElsewhere = useSyncExternalStore(soleTab.subscribe, soleTab.isElsewhere, soleTab.isElsewhere);
  if (isElsewhere && hasLanguage)
    return (
      <ThemeProvider>
        <OpenElsewhere />
      </ThemeProvider>
    );
  if (status === 'restoring' || !hasLanguage) return null;
  return (
    <ThemeProvider>
      <ViewErrorBoundary view="Root">
        {status === 'failed' ? <FailedStart /> : <RootNavigator />}
      </ViewErrorBoundary>
      <Alerts />
    </ThemeProvider>
  );
}

/**
 * Outside the error boundary, so that the error screen can show alerts too. Alerts are hidden while the wallet is
 * locked.
 */
function Alerts() {
  const { themeAppearance } = useTheme();
  return useSignal(lockCover) ? null : <AlertHost dark={themeAppearance === 'dark'} />;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
