import { act, renderHook } from '@testing-library/react-native';
import { lockCover } from 'app/components/UI/sheets/lockCover';
import { usePaged } from './usePaged';
import { useRemote } from './useRemote';

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a poll that brings nothing new or fails draws nothing, and none is made while the app is locked', async () => {
  const load = jest.fn(async (): Promise<object | undefined> => ({ items: [1] }));
  let drawn = 0;
  const { result } = renderHook(() => {
    drawn++;
    return useRemote(['polled'], load, { every: 1000 });
  });
  await pass(0);
  await pass(10);
  const [first, drawnAtFirst] = [result.current.data, drawn];
  expect(first).toEqual({ items: [1] });

  load.mockRejectedValueOnce(new Error('Down')).mockResolvedValueOnce(undefined);
  await pass(3100);
  expect([load.mock.calls.length, drawn]).toEqual([4, drawnAtFirst]);
  expect(result.current.data).toBe(first);

  lockCover.set(true);
  await pass(10_500);
  expect(load).toHaveBeenCalledTimes(4);
  load.mockResolvedValue({ items: [2] });
  lockCover.set(false);
  await pass(10);
  expect(result.current.data).toEqual({ items: [2] });
});

test('a late answer for an earlier key is never shown', async () => {
  const answerAfter = (ms: number) => new Promise<number>(resolve => setTimeout(resolve, ms, ms));
  const { result, rerender } = renderHook((ms: number) => useRemote(['slow', ms], () => answerAfter(ms)), {
    initialProps: 500,
  });
  await pass(0);
  rerender(900);
  await pass(600);
  expect(result.current).toMatchObject({ data: undefined, isLoading: true });
  await pass(400);
  expect(result.current).toMatchObject({ data: 900, isLoading: false });
});

test('a list that begins anew asks for its first page alone, and keeps all its pages when that fails', async () => {
  const loadPage = jest.fn(async (page: number): Promise<number[] | undefined> => [page]);
  const { result } = renderHook(() => usePaged(['paged'], loadPage));
  const after = async (step: () => unknown) => {
    await act(async () => void (await step()));
    await pass(10);
    return result.current.items;
  };
  await after(() => {});
  expect(await after(result.current.loadMore)).toEqual([0, 1]);
  loadPage.mockClear().mockResolvedValueOnce(undefined);
  expect(await after(result.current.restart)).toEqual([0, 1]);
  expect(await after(result.current.restart)).toEqual([0]);
  expect(loadPage.mock.calls).toEqual([[0], [0]]);
});

test('who opens a page is not shown the late answer that somebody before them had asked for', async () => {
  const answers = ['of the first user', 'of the second user'];
  const load = () => {
    const answer = answers.shift();
    return new Promise<string | undefined>(resolve => setTimeout(resolve, 500, answer));
  };
  const open = () => renderHook(() => useRemote(['mine'], load));
  const first = open();
  await pass(100);
  first.unmount();
  await pass(100);
  const { result } = open();
  await pass(400);
  expect(result.current.data).toBeUndefined();
  await pass(200);
  expect(result.current.data).toBe('of the second user');
});
