import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { MarqueeText } from './MarqueeText';

test.each([
  ['too long', 300, 1],
  ['that fits', 80, 0],
])('a text %s, %i wide in a box of 100, runs through it %i times', async (_what, width, runs) => {
  jest.useFakeTimers();
  const done = jest.fn();
  render(
    <MarqueeText loop={false} onMarqueeComplete={done}>
      News
    </MarqueeText>,
  );
  const strip = screen.UNSAFE_getByType(ScrollView);
  fireEvent(strip, 'layout', { nativeEvent: { layout: { width: 100 } } });
  fireEvent(strip, 'contentSizeChange', width, 20);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  jest.useRealTimers();
  expect(done).toHaveBeenCalledTimes(runs);
});
