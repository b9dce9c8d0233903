import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { nativeDriver } from 'app/components/UI/layout/nativeDriver';
import { Icon } from 'app/components/UI/pictures/Icon';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { TextLink } from 'app/components/UI/text/TextLink';
import { strings } from 'app/i18n/strings';
import { LinkUrls } from 'app/navigation/links';
import { openWebPage } from 'app/navigation/navigation';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { radius, space, typography } from 'app/theme/scale';
import { baseStyles, useTheme } from 'app/theme/theme';
import { onBackButton } from 'platform/backButton';
import { ConfettiBurst } from '../controls/ConfettiBurst';
import { DoneView } from '../controls/DoneView';
import { FormPage } from '../controls/FormPage';
import { leaveOnboarding } from '../onboarding/metricsChoice';

const text = (name: string) => strings(`sync_with_extension_success.${name}`);

function learnMore(): void {
  if (LinkUrls.LEARN_MORE_URL) openWebPage(LinkUrls.LEARN_MORE_URL, strings('drawer.tavrin_support'));
}

/** The extension's wallet has arrived. */
export function SyncWithExtensionSuccess({ navigation }: ScreenProps) {
  const { colors } = useTheme();
  const scale = useRef(new Animated.Value(0.4)).current;
  useEffect(() => {
    const spring = { toValue: 1, friction: 2, useNativeDriver: nativeDriver, isInteraction: false };
    Animated.spring(scale, spring).start();
  }, [scale]);
  useEffect(() => onBackButton(() => navigation.isFocused()), [navigation]);

  return (
    <SafeAreaView
      edges={['top']}
      style={[baseStyles.flexGrow, { backgroundColor: colors.background.default }]}
    >
      <ConfettiBurst />
      <FormPage
        testID="sync-with-extension-screen"
        footer={
          <ThemedButton type="blue" onPress={() => leaveOnboarding('WalletView')}>
            {text('button_continue')}
          </ThemedButton>
        }
      >
        <DoneView
          picture={
            <Animated.View style={{ transform: [{ scale }] }}>
              <Icon name="checkmark-circle" size={72} color={colors.success.default} />
            </Animated.View>
          }
          title={text('title')}
          text={
            <Sentence reset>
              {text('sync_complete_1')}
              <Bold>{text('sync_complete_2')}</Bold>
            </Sentence>
          }
        >
          <TextLink onPress={learnMore}>{text('learn_more')}</TextLink>
          <Text
            style={[
              typography.small,
              styles.tip,
              {
                color: colors.text.default,
                borderColor: colors.primary.default,
                backgroundColor: colors.primary.muted,
              },
            ]}
          >
            {text('password_tip')}
          </Text>
        </DoneView>
      </FormPage>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  tip: { padding: space.l, borderWidth: 1, borderRadius: radius.m, textAlign: 'center' },
});
