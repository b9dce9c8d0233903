import { act, renderHook } from '@testing-library/react-native';
import { afterInteractions, beginInteraction } from 'app/navigation/afterInteractions';
import { useBusy } from './useBusy';

const pause = (ms: number) => act(async () => new Promise(resolve => setTimeout(resolve, ms)));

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
