import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { useHeader } from 'app/components/hooks/useHeader';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { getOptinMetricsNavbarOptions } from 'app/components/UI/headers/navbarOptions';
import { Icon } from 'app/components/UI/pictures/Icon';
import { Sentence } from 'app/components/UI/text/Sentence';
import { AppDefaults } from 'app/engine/AppDefaults';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { alert } from 'platform/alert';
import { onBackButton } from 'platform/backButton';
import { chooseMetrics, leaveOnboarding } from './metricsChoice';

/** Three things that the app will do with usage data, and three that it never will. */
const actionsList = [1, 2, 3, 4, 5, 6].map(number => ({
  never: number > 3,
  text: `privacy_policy.action_description_${number}`,
}));

/** Asks for consent to collect usage data. */
export function OptinMetrics({ navigation, route }: ScreenProps<'OptinMetrics'>) {
  const { colors } = useTheme();
  const bottomRoom = useBottomRoom();
  const events = useSelector((state: RootState) => state.onboarding.events);
  useHeader(navigation, getOptinMetricsNavbarOptions);
  useEffect(
    () =>
      onBackButton(() => {
        if (!navigation.isFocused()) return false;
        alert(strings('onboarding.optin_back_title'), strings('onboarding.optin_back_desc'));
        return true;
      }),
    [navigation],
  );

  const choose = (agreed: boolean) => {
    chooseMetrics(agreed, events);
    if (route.params?.onContinue) route.params.onContinue();
    else void leaveOnboarding();
  };
  const openPolicy = () =>
    navigation.navigate('Webview', {
      screen: 'SimpleWebview',
      params: { url: AppDefaults.URLS.PRIVACY_POLICY, title: strings('privacy_policy.title') },
    });

  const text = [typography.body, { color: colors.text.default }];
  return (
    <ScrollView
      testID="vantrel-OptIn"
      style={{ backgroundColor: colors.background.default }}
      contentContainerStyle={[styles.content, { paddingBottom: space.xl + bottomRoom }]}
    >
      <View style={styles.body}>
        <Text accessibilityRole="header" style={[typography.title, { color: colors.text.default }]}>
          {strings('privacy_policy.description_title')}
        </Text>
        <Text style={text}>{strings('privacy_policy.description_content_1')}</Text>
        <Text style={text}>{strings('privacy_policy.description_content_2')}</Text>
        {actionsList.map(({ never, text: key }) => (
          <View key={key} style={styles.action}>
            <Icon
              name={never ? 'close' : 'checkmark'}
              size={22}
              color={never ? colors.error.default : colors.success.default}
            />
            <Text style={[typography.small, styles.fill, { color: colors.text.default }]}>
              {strings(key)}
            </Text>
          </View>
        ))}
        <Sentence
          reset
          accessibilityRole="link"
          onPress={openPolicy}
          style={[typography.caption, styles.policy, { color: colors.text.muted }]}
          end={strings('unit.point')}
        >
          {strings('privacy_policy.description')}
          <Text style={styles.underlined}>{strings('privacy_policy.here')}</Text>
        </Sentence>
      </View>
      <View style={styles.buttons}>
        <ThemedButton
          type="cancel"
          testID="cancel-button"
          containerStyle={styles.fill}
          onPress={() => choose(false)}
        >
          {strings('privacy_policy.decline')}
        </ThemedButton>
        <ThemedButton
          type="confirm"
          testID="agree-button"
          containerStyle={styles.fill}
          onPress={() => choose(true)}
        >
          {strings('privacy_policy.agree')}
        </ThemedButton>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    padding: space.xl,
    gap: space.xl,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
  },
  body: { flexGrow: 1, gap: space.m },
  action: { flexDirection: 'row', gap: space.m },
  fill: { flex: 1 },
  policy: { marginTop: space.s },
  underlined: { textDecorationLine: 'underline' },
  buttons: { flexDirection: 'row', gap: space.l },
});
