/*
 * Runs the tour against the real store and records its side effects in one list, so that their
 * order is checked along with the step that follows. Each case shows a step, presses a control and
 * compares. Fake timers stand in for the waits of the callouts, and spies keep events and storage
 * failures inside the test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { EventTracking } from 'app/analytics/EventTracking';
import { AppLogger } from 'app/engine/AppLogger';
import { setLocale } from 'app/i18n/strings';
import { DrawerContext } from 'app/navigation/DrawerContext';
import { setOnboardingWizardStep } from 'app/store/slices/wizard';
import { store } from 'app/store/store';
import { defaultPreferences } from 'platform/storage';
import { onCloseDrawer } from '../drawer/closeDrawer';
import { GuidedTour } from './GuidedTour';

const stepNow = () => store.getState().wizard.step;
/**
 * Answers at once with left 0, top 300, width 315 and height 48. The height must not be 0, or
 * useMeasured ignores the answer and step 5 draws no bubble.
 */
const entry = { current: { measureInWindow: (tell: (...place: number[]) => void) => tell(0, 300, 315, 48) } };

/** Shows a step, and gives what happens to the drawer, the routes and analytics from then on. */
function showStep(step: number) {
  const happened: string[] = [];
  const note = (what: string) => () => void happened.push(what);
  jest.spyOn(EventTracking, 'trackEvent').mockImplementation(({ category }, params) => {
    // An event without a step name leaves just its category, as with 'Onboarding Tour Completed'.
    happened.push([category, params?.tutorial_step_name].filter(Boolean).join(': '));
  });
  // Closing is heard through onCloseDrawer, because closeDrawer takes no reference to the drawer;
  // opening goes through drawerRef.
  onCloseDrawer(note('drawer closed'));
  const drawerRef = { current: { showDrawer: note('drawer opened'), dismissDrawer() {} } };
  const navigation = { navigate: (route: string) => happened.push(route) };
  store.dispatch(setOnboardingWizardStep(step));
  render(
    <Provider store={store}>
      <DrawerContext value={{ drawerRef }}>
        <GuidedTour navigation={navigation as never} coachmarkRef={entry as never} />
      </DrawerContext>
    </Provider>,
  );
  // Covers the longest wait, the 1200 ms of step 6, and so the 300 ms of step 5 too.
  act(() => jest.advanceTimersByTime(1200));
  return happened;
}

beforeAll(() => setLocale('en'));
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

// At step 5 both ways close the drawer and change the route before the event is sent. At step 6
// the way on ends the tour, and so does the way back at step 1.
test.each([
  [5, 'Got it!', 6, ['drawer closed', 'BrowserTabHome', 'Onboarding Tour Step Completed: Browser']],
  [5, 'Back', 4, ['drawer closed', 'WalletView', 'Onboarding Tour Step Completed: Browser']],
  [6, 'Back', 5, ['drawer opened', 'Onboarding Tour Step Completed: Search']],
  [6, 'Got it!', 0, ['drawer closed', 'Onboarding Tour Skipped: Search', 'Onboarding Tour Completed']],
  [1, 'No, Thanks', 0, ['drawer closed', 'Onboarding Tour Skipped: Welcome', 'Onboarding Tour Completed']],
])('at step %i, %p leads to step %i', (step, button, next, expected) => {
  const happened = showStep(step);
  fireEvent.press(screen.getByText(button));
  expect([stepNow(), happened]).toEqual([next, expected]);
});

test('the back button goes back without telling analytics', () => {
  const happened = showStep(5);
  fireEvent(screen.getByTestId('guided-tour'), 'requestClose');
  expect([stepNow(), happened]).toEqual([4, ['drawer closed', 'WalletView']]);
});

test('the tour ends also when that cannot be stored', async () => {
  jest.spyOn(defaultPreferences, 'setItem').mockRejectedValue(new Error('The disk is full'));
  jest.spyOn(AppLogger, 'error').mockResolvedValue();
  showStep(3);
  // The asynchronous act lets the rejected write settle before the step is read.
  await act(async () => fireEvent.press(screen.getByText('Skip Tutorial')));
  expect(stepNow()).toBe(0);
});
