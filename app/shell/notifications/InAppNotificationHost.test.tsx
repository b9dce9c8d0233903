/*
 * Drives the two hosts with the real root reducer and a fake clock, and checks which notice or
 * toast is on screen after given times. A notice stays for its own time, or 5000 ms without one,
 * and then slides out for 500 ms before the store drops it, so most waits lie just inside or just
 * past those sums.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { setLocale } from 'app/i18n/strings';
import { rootReducer } from 'app/store/rootReducer';
import { showAlert } from 'app/store/slices/alert';
import {
  hideCurrentNotification,
  modifyOrShowSimpleNotificationById,
  removeNotificationById,
  showSimpleNotification,
} from 'app/store/slices/notification';
import { ToastAlertHost } from '../ToastAlertHost';
import { InAppNotificationHost } from './InAppNotificationHost';
import { NotificationCard } from './NotificationCard';

// The phone's own animations end at once in a test.
jest.mock('app/components/UI/layout/nativeDriver', () => ({ nativeDriver: false }));

/**
 * The title repeats the id, so a test can tell by the title which notice is shown.
 */
const notice = (id: string, autodismiss?: number) => ({
  id,
  title: id,
  description: '-',
  status: 'success',
  autodismiss,
});
/**
 * Undefined when no card is on screen.
 */
const title = () => screen.queryByTestId('notification-title')?.props.children;
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/**
 * The earlier actions are dispatched before rendering, so the host finds the queue already filled.
 * The returned function dispatches inside `act`, so effects have run before the next line.
 */
function mount(...before: any[]) {
  const store = createStore(rootReducer);
  before.forEach(action => store.dispatch(action));
  render(
    <Provider store={store}>
      <InAppNotificationHost />
      <ToastAlertHost />
    </Provider>,
  );
  return (action: any) => act(() => void store.dispatch(action));
}

// The expected card texts are the English ones.
beforeAll(() => setLocale('en'));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('notices come one after the other, each for its own time', () => {
  mount(showSimpleNotification(notice('first', 2000)), showSimpleNotification(notice('second')));
  pass(2400);
  expect(title()).toBe('first');
  // 2000 ms and the slide of 500 end between 2400 and 2600.
  pass(200);
  expect(title()).toBe('second');
  pass(5400);
  expect(title()).toBe('second');
  pass(200);
  expect(title()).toBeUndefined();
});

// At 4000 ms the first timer is still running; at 5200 the card is already sliding out. A leftover
// of either would remove the second notice within the next 5000 ms.
test.each([4000, 5200])('a notice that is taken away after %d ms takes its timer along', ms => {
  const dispatch = mount(showSimpleNotification(notice('first')), showSimpleNotification(notice('second')));
  pass(ms);
  dispatch(removeNotificationById('first'));
  pass(5000);
  expect(title()).toBe('second');
});

test('a notice with news gets its whole time again, also while it is leaving', () => {
  const dispatch = mount(showSimpleNotification(notice('first')));
  // The slide out runs from 5000 to 5500 ms, so the update arrives in the middle of it.
  pass(5200);
  dispatch(modifyOrShowSimpleNotificationById({ ...notice('first'), title: 'news' }));
  pass(5000);
  expect(title()).toBe('news');
  pass(600);
  expect(title()).toBeUndefined();
});

test('a notice that was interrupted does not hold up the others', () => {
  // Hidden before the host mounts, the first notice has no timer yet. It still has to get its 5500
  // ms and make way.
  mount(
    showSimpleNotification(notice('first')),
    hideCurrentNotification(),
    showSimpleNotification(notice('second')),
  );
  pass(5600);
  expect(title()).toBe('second');
});

test.each([
  ['success', { nonce: '0x0c' }, 'Transaction #12 Complete!', 'Tap to view this transaction'],
  ['received', { amount: '0.5', assetType: 'BNB' }, 'You received 0.5 BNB', 'Tap to view this transaction'],
  ['received_payment', { amount: '3' }, 'Instant payment received', 'You received 3 DAI'],
  ['simple_notification_rejected', { title: 'Own', description: 'words' }, 'Own', 'words'],
])('the card of %s', (status, data, heading, message) => {
  render(<NotificationCard status={status} data={data} />);
  expect(title()).toBe(heading);
  expect(screen.getByText(message)).toBeTruthy();
});

test('a confirmation goes after its own time, or waits for a tap when it has none', () => {
  const confirmation = (msg: string, autodismiss: number | null) =>
    showAlert({ isVisible: true, autodismiss, content: 'clipboard-alert', data: { msg } });
  const dispatch = mount(confirmation('Copied', 1500));
  // The second message comes 100 ms before the first would end, and must last its own 5000 ms: it
  // is there after 4950 and due by 5050.
  pass(1400);
  dispatch(confirmation('Network changed', 5000));
  pass(4900);
  pass(50);
  expect(screen.getByText('Network changed')).toBeTruthy();
  pass(100);
  pass(300);
  expect(screen.queryByTestId('toast-alert')).toBeNull();

  dispatch(confirmation('Stays', null));
  pass(60_000);
  expect(screen.getByText('Stays')).toBeTruthy();
  fireEvent.press(screen.getByTestId('toast-alert-backdrop'));
  pass(300);
  expect(screen.queryByTestId('toast-alert')).toBeNull();
});
