/*
 * Keeps the user on a notice until a connection is back, then pops itself off the navigation
 * stack. The return of the connection, the back button and the main button all lead to the same
 * check, which asks for the current state before it leaves. When the hosted nodes are blocked, the
 * screen stops listening for the connection and its button opens a help page instead.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { AppDefaults } from 'app/engine/AppDefaults';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { AstronautPicture } from 'app/images/AstronautPicture';
import { openWebPage } from 'app/navigation/navigation';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { getRelvoBlockedSelector } from 'app/store/slices/relvoAvailability';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { onBackButton } from 'platform/backButton';
import { isOnline, onConnectivity } from 'platform/connectivity';

/** Shown when the phone has lost its connection, or the hosted nodes do not serve its country. */
export function OfflineMode({ navigation }: ScreenProps<'OfflineMode'>) {
  const { colors } = useTheme();
  const relvoBlocked = useSelector(getRelvoBlockedSelector);
  // Kept stable with useCallback because both focus effects depend on it; a new function on each
  // render would make them subscribe again.
  const tryAgain = useCallback(() => {
    // The answer comes later, when the screen may already be covered or gone. Without the focus
    // check, pop could close another screen, and canGoBack guards against there being nothing to
    // return to.
    isOnline()
      .then(online => online && navigation.isFocused() && navigation.canGoBack() && navigation.pop())
      .catch(AppLogger.error);
  }, [navigation]);
  // Listens only while the screen has focus. A returning connection does not lift a block, so
  // there is nothing to listen for in that case.
  useFocusEffect(
    useCallback(
      () => (relvoBlocked ? undefined : onConnectivity(online => online && tryAgain())),
      [relvoBlocked, tryAgain],
    ),
  );
  useFocusEffect(
    useCallback(
      () =>
        onBackButton(() => {
          tryAgain();
          // Given at once, whatever the check finds later, so without a connection the screen
          // stays. This also works while the nodes are blocked, when the main button no longer
          // tries to leave.
          return true;
        }),
      [tryAgain],
    ),
  );

  return (
    <SafeAreaView
      testID="offline-screen"
      style={[styles.screen, { backgroundColor: colors.background.default }]}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <AstronautPicture />
        <Text
          accessibilityRole="header"
          style={[typography.title, styles.text, { color: colors.text.default }]}
        >
          {strings('offline_mode.title')}
        </Text>
        <Text style={[typography.body, styles.text, { color: colors.text.alternative }]}>
          {strings('offline_mode.text')}
        </Text>
      </ScrollView>
      <ThemedButton
        type="blue"
        containerStyle={styles.button}
        onPress={relvoBlocked ? () => openWebPage(AppDefaults.URLS.CONNECTIVITY_ISSUES) : tryAgain}
      >
        {strings(relvoBlocked ? 'offline_mode.learn_more' : 'offline_mode.try_again')}
      </ThemedButton>
    </SafeAreaView>
  );
}

/**
 * With flexGrow the content fills the height and is centred when it is short, and can still scroll
 * when large text makes it longer.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.l, padding: space.xl },
  text: { textAlign: 'center' },
  button: { margin: space.l },
});
