import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { trackErrorAsAnalytics } from 'app/analytics/EventTracking';
import { nativeDriver } from 'app/components/UI/layout/nativeDriver';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { HeronPicture } from 'app/images/HeronPicture';
import { resetTo } from 'app/navigation/navigation';
import { useTheme } from 'app/theme/theme';
import { appState, onAppState } from 'platform/appState';
import { onBackButton } from 'platform/backButton';
import { PasswordKeychain } from '../PasswordKeychain';
import { hasPassword } from './findEntryRoute';
import { LoginScreen } from './LoginScreen';

const MAX_ATTEMPTS = 4;

const logStep = (step: string, ...more: unknown[]) =>
  void AppLogger.log(`Lockscreen::unlockKeychain - ${step}`, ...more);

async function unlockKeychain(): Promise<'unlocked' | 'failed' | 'nothing kept'> {
  for (let unlockAttempts = 1; ; unlockAttempts++) {
    try {
      logStep('getting credentials');
      const entry = await PasswordKeychain.getGenericPassword();
      if (!entry) return 'nothing kept';
      logStep('got credentials', !!entry.password);
      logStep('submitting password');
      await Engine.context.KeyringController.submitPassword(entry.password);
      logStep('keyring unlocked');
      return 'unlocked';
    } catch (error) {
      if (unlockAttempts < MAX_ATTEMPTS) continue;
      trackErrorAsAnalytics(
        'Lockscreen: Max Attempts Reached',
        (error as Error)?.message,
        `Unlock attempts: ${unlockAttempts}`,
      );
      return 'failed';
    }
  }
}

const selectedAddress = () => Engine.context.PreferencesController.state.selectedAddress;

/**
 * Covers what was open while the app is locked. The password from the keychain unlocks it; without one, or when that
 * fails, the log-in does.
 */
export function LockScreen({ navigation }: { navigation: { goBack(): void } }) {
  const { colors } = useTheme();
  const [asksForPassword, askForPassword] = useState(false);
  const [owner] = useState(selectedAddress);
  const opacity = useRef(new Animated.Value(1)).current;
  const started = useRef(false);
  const uncover = useCallback(
    // What was open belongs to the account that was selected.
    () => (selectedAddress() === owner ? navigation.goBack() : resetTo('HomeNav')),
    [navigation, owner],
  );
  // Going back would uncover the locked app.
  useEffect(() => onBackButton(() => true), []);

  useEffect(() => {
    const unlock = async () => {
      if (started.current) return;
      started.current = true;
      const result = await unlockKeychain();
      if (result === 'unlocked') {
        logStep('state: ready');
        logStep('playing animations');
        Animated.timing(opacity, {
          toValue: 0,
          delay: 100,
          duration: 300,
          useNativeDriver: nativeDriver,
          isInteraction: false,
        }).start(uncover);
      } else if (result === 'nothing kept' && !(await hasPassword())) {
        resetTo('OnboardingRootNav', { screen: 'OnboardingNav', params: { screen: 'Onboarding' } });
      } else askForPassword(true);
    };
    if (appState() === 'active') void unlock();
    return onAppState(state => {
      if (state === 'active') void unlock();
    });
  }, [opacity, uncover]);

  return (
    <View testID="lock-screen" style={[styles.fill, { backgroundColor: colors.background.default }]}>
      {asksForPassword ? (
        <LoginScreen uncover={uncover} />
      ) : (
        <Animated.View style={[styles.fill, styles.centre, { opacity }]}>
          <HeronPicture size={96} />
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centre: { alignItems: 'center', justifyContent: 'center' },
});
