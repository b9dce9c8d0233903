/*
 * Shows the introduction to buying, or passes straight through when the stored flag says it has
 * been seen. The button only sets that flag; the effect notices the change and does the
 * navigating, so new and returning users leave by the same path.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { OnboardingAssetsPicture } from 'app/images/OnboardingAssetsPicture';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { space, typography } from 'app/theme/scale';
import { OnRampScreenFrame } from '../parts/OnRampScreenFrame';
import { useFiatOnRampSDK } from './FiatOnRampSDKProvider';
import { FlowStateView } from './FlowStateView';
import { useFlowHeader } from './useFlowHeader';

/** The introduction. Whoever has passed it once goes straight on to the region. */
export function GetStarted({ navigation }: ScreenProps) {
  const { getStarted, setGetStarted } = useFiatOnRampSDK();
  // The title is empty for a returning user, so the introduction's heading does not flash up
  // before the redirect.
  useFlowHeader(
    navigation,
    {
      title: getStarted ? '' : strings('fiat_on_ramp_aggregator.onboarding.what_to_expect'),
      showBack: false,
    },
    { location: 'Get Started Screen' },
  );

  // A reset makes the region step the only route. With a plain navigate this screen would stay
  // underneath, and going back to it would show an empty frame, since the flag is already set.
  useEffect(() => {
    if (getStarted) navigation.reset({ index: 0, routes: [{ name: 'RegionHasStarted' }] });
  }, [getStarted, navigation]);

  // Fills the moment between the flag being set and the reset taking effect, which happens only
  // after this render.
  if (getStarted) return <OnRampScreenFrame />;
  return (
    <FlowStateView>
      <OnRampScreenFrame.Body contentContainerStyle={styles.body}>
        <OnboardingAssetsPicture />
        <ThemedText centered style={typography.bodyBold}>
          {strings('fiat_on_ramp_aggregator.onboarding.best_quotes')}
        </ThemedText>
        <ThemedText centered style={typography.bodyBold}>
          {strings('fiat_on_ramp_aggregator.onboarding.benefits')}
        </ThemedText>
      </OnRampScreenFrame.Body>
      <OnRampScreenFrame.Footer>
        <ThemedButton type="confirm" testID="onramp-get-started" onPress={() => setGetStarted(true)}>
          {strings('fiat_on_ramp_aggregator.onboarding.get_started')}
        </ThemedButton>
      </OnRampScreenFrame.Footer>
    </FlowStateView>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: space.l, padding: space.xl },
});
