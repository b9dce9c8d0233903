/*
 * Introduces swaps and reports through setHasOnboarded when the user wants to start. It stores
 * nothing itself: the parent keeps the flag and puts the form in this view's place. Opening the
 * audits leaves the flag as it is.
 */
import { StyleSheet, View } from 'react-native';
import { settings } from 'app/buildSettings';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { SafeScrollScreen } from 'app/components/UI/layout/SafeScrollScreen';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { SheetLink } from 'app/components/UI/text/SheetLink';
import { strings } from 'app/i18n/strings';
import { SourcesPicture, SwapPicture } from 'app/images/SwapPicture';
import { openWebPage } from 'app/navigation/navigation';
import { space } from 'app/theme/scale';
import { animateNextLayout } from 'platform/animation';

/** Shown once, before the first swap. */
export function SwapsOnboarding({ setHasOnboarded }: { setHasOnboarded: (flag: boolean) => void }) {
  // The sentences are joined from separately translated pieces so that some can be bold. A
  // translation can change the pieces but not their order.
  return (
    <SafeScrollScreen contentContainerStyle={styles.page}>
      <View style={styles.story}>
        <SwapPicture />
        <Sentence centered bigger>
          {strings('swaps.onboarding.get_the')}
          <Bold>{strings('swaps.onboarding.best_price')}</Bold>
          {strings('swaps.onboarding.from_the')}
          <Bold>{strings('swaps.onboarding.top_liquidity')}</Bold>
          {strings('swaps.onboarding.sources')}
        </Sentence>
        <Sentence centered big grey>
          {strings('swaps.onboarding.find_the')}
          <Bold>{strings('swaps.onboarding.best_swap')}</Bold>
          {strings('swaps.onboarding.across')}
        </Sentence>
        <SourcesPicture />
      </View>
      <SheetLink
        text={strings('swaps.onboarding.review_audits')}
        onPress={() => openWebPage(settings.swapsAuditUrl)}
      />
      <ThemedButton
        type="confirm"
        onPress={() => {
          // Comes before the flag is set, because the layout change it is meant for is the one the
          // flag causes, when the form replaces this view.
          animateNextLayout();
          setHasOnboarded(true);
        }}
      >
        {strings('swaps.onboarding.start_swapping')}
      </ThemedButton>
    </SafeScrollScreen>
  );
}

/**
 * Both flexGrow values are needed: page fills a tall screen, and story takes the spare height,
 * which pushes link and button to the bottom.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: space.s, padding: space.l },
  story: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.l,
    paddingHorizontal: space.l,
  },
});
