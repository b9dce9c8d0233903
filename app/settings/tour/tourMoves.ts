/*
 * Turns the tour's buttons into changes of the step, the drawer, the route and analytics. All ways
 * forward and back pass through goTo, and all ways out through close.
 */
import { ONBOARDING_WIZARD_STEP_DESCRIPTION } from 'app/analytics/analyticsEvents';
import { track, type EventName } from 'app/analytics/track';
import { AppLogger } from 'app/engine/AppLogger';
import type { Navigation } from 'app/navigation/routeTypes';
import { EXPLORED, ONBOARDING_WIZARD } from 'app/StorageKeys';
import { setOnboardingWizardStep, TOUR_DRAWER_STEP, TOUR_SEARCH_STEP } from 'app/store/slices/wizard';
import { store } from 'app/store/store';
import { defaultPreferences } from 'platform/storage';
import { closeDrawer } from '../drawer/closeDrawer';

const FIRST = 1;

/** What the controls of the tour do at a step. */
export function tourMoves(step: number, navigation: Navigation, showDrawer?: () => void) {
  // Uses the step for which the moves were made, so an event names the step being left even though
  // the store has already moved on.
  const trackStep = (name: EventName) =>
    track(name, {
      tutorial_step_count: step,
      tutorial_step_name: ONBOARDING_WIZARD_STEP_DESCRIPTION[step],
    });

  function goTo(other: number) {
    store.dispatch(setOnboardingWizardStep(other));
    if (other === TOUR_DRAWER_STEP) showDrawer?.();
    // The drawer and the route change just when leaving the drawer's step: from 5 to 6 leads to
    // the browser, from 5 to 4 to the wallet.
    if (step !== TOUR_DRAWER_STEP) return;
    closeDrawer();
    if (other === TOUR_SEARCH_STEP) navigation.navigate('BrowserTabHome', { screen: 'BrowserView' });
    else navigation.navigate('WalletView');
  }

  function close() {
    // The tour covers the whole app, so it ends whether or not that can be remembered.
    defaultPreferences.setItem(ONBOARDING_WIZARD, EXPLORED).catch(AppLogger.error);
    store.dispatch(setOnboardingWizardStep(0));
    closeDrawer();
    trackStep('ONBOARDING_TOUR_SKIPPED');
    track('ONBOARDING_TOUR_COMPLETED');
  }

  return {
    close,
    onNext() {
      if (step === TOUR_SEARCH_STEP) return close();
      goTo(step + 1);
      trackStep(step === FIRST ? 'ONBOARDING_TOUR_STARTED' : 'ONBOARDING_TOUR_STEP_COMPLETED');
    },
    onBack() {
      if (step === FIRST) return close();
      goTo(step - 1);
      trackStep('ONBOARDING_TOUR_STEP_REVISITED');
    },
    // Sends no event when going back, but at the first step it closes the tour and so reports the
    // skip.
    onBackButton: () => (step === FIRST ? close() : goTo(step - 1)),
  };
}
