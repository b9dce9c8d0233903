import { act, render, screen } from '@testing-library/react-native';
import { SwapsLoadingAnimation } from './SwapsLoadingAnimation';

jest.mock('app/engine/Engine', () => ({
  Engine: { context: { SwapsController: { fetchAggregatorMetadataWithCache: () => new Promise(() => {}) } } },
}));

beforeEach(() => jest.useFakeTimers());

/** In small steps, since each timer is set only when the one before has been drawn. */
function wait(milliseconds: number) {
  for (let passed = 0; passed < milliseconds; passed += 50) act(() => jest.advanceTimersByTime(50));
}

test.each([
  [false, 1500],
  [true, 5000],
])('without any sources (walking through them: %s) it ends within %i ms of the quotes', (headPan, time) => {
  const onAnimationEnd = jest.fn();
  render(<SwapsLoadingAnimation finish headPan={headPan} onAnimationEnd={onAnimationEnd} />);
  wait(time);
  expect(onAnimationEnd).toHaveBeenCalledTimes(1);
});

test('early quotes wait until each source has been named', () => {
  const onAnimationEnd = jest.fn();
  const sources = { a: { title: 'Harbour' }, b: { title: 'Reedbed' } };
  render(<SwapsLoadingAnimation finish aggregatorMetadata={sources} onAnimationEnd={onAnimationEnd} />);
  wait(2200);
  expect(screen.getByText(/ Reedbed\.\.\.$/)).toBeTruthy();
  expect(onAnimationEnd).not.toHaveBeenCalled();
  wait(1400);
  expect(onAnimationEnd).toHaveBeenCalledTimes(1);
});
