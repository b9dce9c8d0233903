import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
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

test("a page's first messages are told after its arrival and in their order, even when they have overtaken it", async () => {
  const told: string[] = [];
  await render(
    <WebPage
      testID="page"
      source={{ uri: 'https://shop.test/' }}
      onLoadStart={({ url }) => told.push(url)}
      onMessage={({ data }) => told.push(data)}
    />,
  );
  const { onMessage, onLoadStart } = screen.getByTestId('page').props;
  const say = (data: string, url = 'https://shop.test') => onMessage({ nativeEvent: { data, url } });
  say('hello');
  say('and');
  expect(told).toEqual([]);
  onLoadStart({ nativeEvent: { url: 'https://shop.test/' } });
  say('at once');
  expect(told).toEqual(['https://shop.test/', 'hello', 'and', 'at once']);

  // No arrival follows the message of an inner frame.
  say('advert', 'https://ads.test');
  say('next');
  await waitFor(() => expect(told.slice(4)).toEqual(['advert', 'next']));
});
