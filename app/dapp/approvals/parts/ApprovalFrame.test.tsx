/*
 * Checks that `ApprovalFrame` counts its reading time from the end of loading and not from the
 * first render.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ApprovalFrame } from './ApprovalFrame';

afterEach(() => jest.useRealTimers());

test('a finger that taps while a request is still loading confirms nothing unseen', async () => {
  jest.useFakeTimers();
  const confirm = jest.fn();
  const sheet = (isLoading: boolean) => (
    <ApprovalFrame confirmTestID="confirm" confirmDisabled={isLoading} onConfirmPress={confirm} />
  );
  const tap = async () => {
    await act(() => jest.advanceTimersByTime(400));
    await fireEvent.press(screen.getByTestId('confirm'));
  };
  await render(sheet(true));
  await tap();
  await tap();
  // Loading has lasted 800 ms, so a timer started at mount would have run out. The next taps come
  // 400 and 800 ms after this line, on either side of the 600 ms limit.
  await screen.rerender(sheet(false));
  await tap();
  expect(confirm).not.toHaveBeenCalled();
  await tap();
  expect(confirm).toHaveBeenCalledTimes(1);
});
