import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { trackErrorAsAnalytics } from 'app/analytics/EventTracking';
import { nativeDriver } from 'app/components/UI/layout/nativeDriver';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { HeronPicture } from 'app/images/HeronPicture';
import { resetTo } from 'app/navigation/navigation';
import { logOut } from 'app/store/slices/user';
import { useTheme } from 'app/theme/theme';
import { appState, onAppState } from 'platform/appState';
import { onBackButton } from 'platform/backButton';
import { PasswordKeychain } from '../PasswordKeychain';
import { asksForPassword } from './findEntryRoute';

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

/** Covers the app while it is locked, and closes once the password from the keychain has unlocked it. */
export function LockScreen({ navigation }: { navigation: { goBack(): void } }) {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const opacity = useRef(new Animated.Value(1)).current;
  const started = useRef(false);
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
        }).start(() => navigation.goBack());
      } else if (result === 'nothing kept' && !(await asksForPassword())) {
        resetTo('OnboardingRootNav', { screen: 'OnboardingNav', params: { screen: 'Onboarding' } });
      } else {
        resetTo('Login');
        dispatch(logOut());
      }
    };
    if (appState() === 'active') void unlock();
    return onAppState(state => {
      if (state === 'active') void unlock();
    });
  }, [dispatch, navigation, opacity]);

  return (
    <View testID="lock-screen" style={[styles.screen, { backgroundColor: colors.background.default }]}>
      <Animated.View style={{ opacity }}>
        <HeronPicture size={96} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
