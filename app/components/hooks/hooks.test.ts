import { act, renderHook } from '@testing-library/react-native';
import { afterInteractions, beginInteraction } from 'app/navigation/afterInteractions';
import { useBusy } from './useBusy';
import { usePolling } from './usePolling';

const pause = (ms: number) => act(async () => new Promise(resolve => setTimeout(resolve, ms)));

/** Requests that a test answers when it likes. */
function requests() {
  const answers: ((value: string) => void)[] = [];
  return { answers, load: () => new Promise<string>(resolve => answers.push(resolve)) };
}

test('an overtaken reply and one for another account change nothing', async () => {
  const [first, second] = [requests(), requests()];
  const { result, rerender, unmount } = renderHook(
    ({ load }: { load: () => Promise<string> }) => usePolling(load, 1000),
    { initialProps: { load: first.load } },
  );
  act(() => void result.current.refresh());
  await act(async () => first.answers[1]('new'));
  await act(async () => first.answers[0]('old'));
  expect(result.current.value).toBe('new');

  act(() => void result.current.refresh());
  rerender({ load: second.load });
  expect(result.current).toMatchObject({ value: undefined, loading: true });
  await act(async () => first.answers[2]('late'));
  expect(result.current.value).toBeUndefined();
  await act(async () => second.answers[0]('other account'));
  expect(result.current.value).toBe('other account');
  unmount();
});

test('polling goes on until nobody looks', async () => {
  const load = jest.fn(async () => 'x');
  const { unmount } = renderHook(() => usePolling(load, 20));
  await pause(90);
  const asked = load.mock.calls.length;
  expect(asked).toBeGreaterThan(2);
  unmount();
  await pause(60);
  expect(load).toHaveBeenCalledTimes(asked);
});

test('two presses act once, and a failure frees the button', async () => {
  const { result } = renderHook(() => useBusy());
  const task = jest.fn(async () => {
    throw new Error('no');
  });
  await act(async () => {
    const [, run] = result.current;
    const first = run(task);
    await expect(run(task)).resolves.toBeUndefined();
    await expect(first).rejects.toThrow('no');
  });
  expect(task).toHaveBeenCalledTimes(1);
  expect(result.current[0]).toBe(false);
});

test('work waits until everything has come to rest', async () => {
  const done = jest.fn();
  const ends = [beginInteraction(), beginInteraction()];
  afterInteractions(done);
  const callOff = afterInteractions(() => done('called off'));
  callOff();
  ends[0]();
  ends[0]();
  await pause(20);
  expect(done).not.toHaveBeenCalled();
  ends[1]();
  await pause(20);
  expect(done.mock.calls).toEqual([[]]);
});
