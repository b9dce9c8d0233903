import { fireEvent, render, screen } from '@testing-library/react-native';
import { WebPage } from './webView';

test('a page whose process the phone has ended is loaded in a new view, but not over and over', async () => {
  const now = jest.spyOn(Date, 'now');
  const view = () => screen.getByTestId('page');
  const loseAt = async (time: number) => {
    const lost = view();
    now.mockReturnValue(time);
    await fireEvent(lost, 'renderProcessGone', { nativeEvent: { didCrash: false } });
    expect(view() === lost).toBe(false);
    return view().props.source.uri;
  };
  await render(<WebPage testID="page" source={{ uri: 'https://shop.test/' }} />);
  expect(await loseAt(100_000)).toBe('https://shop.test/');

  await fireEvent(view(), 'loadStart', { nativeEvent: { url: 'https://shop.test/cart' } });
  expect(await loseAt(200_000)).toBe('https://shop.test/cart');
  expect(await loseAt(205_000)).toBe('about:blank');
  now.mockRestore();
});
