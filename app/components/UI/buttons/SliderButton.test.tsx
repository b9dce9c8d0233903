import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SliderButton, type SliderButtonProps } from './SliderButton';

beforeEach(() => jest.useFakeTimers());

const at = (pageX: number, pageY = 0) => ({ nativeEvent: { pageX, pageY } });
const thumb = () => screen.getByRole('slider').props;
const settle = () => act(() => jest.advanceTimersByTime(2000));

/** A slider whose thumb has 100 points to go. */
function show() {
  const onComplete = jest.fn();
  const slider = (props?: Partial<SliderButtonProps>) => (
    <SliderButton
      testID="slider"
      label="Pay"
      incompleteText="Swipe"
      completeText="Paid"
      onComplete={onComplete}
      {...props}
    />
  );
  render(slider());
  fireEvent(screen.getByTestId('slider'), 'layout', { nativeEvent: { layout: { width: 160 } } });
  return { onComplete, change: (props: Partial<SliderButtonProps>) => screen.rerender(slider(props)) };
}

test.each([
  [84, 0, 0],
  [85, 119, 1],
  [300, -120, 0],
])('a swipe of %i across and %i down completes %i times', (dx, dy, times) => {
  const { onComplete } = show();
  act(() => void thumb().onResponderGrant(at(30, 500)));
  act(() => void thumb().onResponderRelease(at(30 + dx, 500 + dy)));
  settle();
  expect(onComplete).toHaveBeenCalledTimes(times);
});

test.each([{ subject: 'a worse price' }, { disabled: true }])(
  '%j under the finger undoes the swipe',
  props => {
    const { onComplete, change } = show();
    act(() => void thumb().onResponderGrant(at(0)));
    change(props);
    act(() => void thumb().onResponderRelease(at(100)));
    settle();
    expect([onComplete.mock.calls.length, thumb()['aria-valuenow']]).toEqual([0, 0]);
  },
);

test('a screen reader takes four steps, and more do not confirm twice', () => {
  const { onComplete } = show();
  const counts = Array.from({ length: 6 }, () => {
    act(() => void thumb().onAccessibilityAction({ nativeEvent: { actionName: 'increment' } }));
    settle();
    return onComplete.mock.calls.length;
  });
  expect(counts).toEqual([0, 0, 0, 1, 1, 1]);
});
