/*
 * Checks what useDappLists shows while loading, after answers, failures and tab presses, and when
 * the chain changes. The menu service is replaced by a spy, but the storage is used for real, as
 * the copies in it are part of what is tested. The tests use different chain ids, so the copies of
 * one do not turn up in another.
 */
import { act, renderHook } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { keyValueStore } from 'platform/storage';
import { NftIndexService } from '../../NftIndexService';
import { placeholderColumns } from './dappLists';
import { useDappLists } from './useDappLists';

/**
 * Makes one dapp of each letter: 'abc' stands for three entries named a, b and c.
 */
const dapps = (names: string) => [...names].map(name => ({ name }));
const menu = (hot: string, fresh: string) => ({
  code: 1,
  data: { hotList: dapps(hot), newList: dapps(fresh) },
});
/**
 * A timer fires only after the pending promise callbacks have run, so the hook's reads and updates
 * are done by then.
 */
const settle = () => act(() => new Promise<void>(resolve => setTimeout(resolve)));

// Without this the fixed clock and the replaced service would carry over into the next test.
afterEach(() => jest.restoreAllMocks());

test('lists stand in columns of three, and the phone keeps a copy for when the service fails', async () => {
  const service = jest.spyOn(NftIndexService, 'getNftPageData').mockResolvedValue(menu('abcdefg', 'n'));
  const first = renderHook(() => useDappLists('56'));
  expect(first.result.current.hotList).toBe(placeholderColumns);
  await settle();
  const shown = { hotList: ['abc', 'def', 'g'].map(dapps), newList: [dapps('n')] };
  expect(first.result.current).toEqual(shown);

  service.mockRejectedValue(new Error('timeout'));
  const second = renderHook(() => useDappLists('56'));
  await settle();
  expect(second.result.current).toEqual(shown);

  // The hot list is unreadable here and its stored copy is broken JSON, so the placeholders stay.
  // In the new list the null entry is dropped, while the one with a bad name loses only that name.
  service.mockResolvedValue({ code: 1, data: { hotList: 'nonsense', newList: [null, { name: {} }] } });
  await keyValueStore.setItem('dappHostList97', '{broken');
  const other = renderHook(() => useDappLists('97'));
  await settle();
  expect(other.result.current).toEqual({ hotList: placeholderColumns, newList: [[{}]] });
});

test('a press on the tab fetches at most every two minutes, and reads the copy in between', async () => {
  const service = jest.spyOn(NftIndexService, 'getNftPageData').mockResolvedValue(menu('a', 'n'));
  const { result } = renderHook(() => useDappLists('1'));
  await settle();
  service.mockResolvedValue(menu('a', ''));
  // The first press fetches and gets the empty list. The second comes exactly 120,000 ms later,
  // which is not yet enough, so the copy is read; it still holds 'n', since empty lists are not
  // stored. One millisecond more and the service is asked again.
  const newListAfterPressAt = async (time: number) => {
    jest.spyOn(Date, 'now').mockReturnValue(time);
    DeviceEventEmitter.emit('tabbar_dapp_pressed');
    await settle();
    return result.current.newList;
  };
  expect(await newListAfterPressAt(1_000_000)).toEqual([]);
  expect(await newListAfterPressAt(1_120_000)).toEqual([dapps('n')]);
  expect(await newListAfterPressAt(1_120_001)).toEqual([]);
});

test('the late answer for the chain before is kept for it, and not shown', async () => {
  // Replaced by the promise's resolve function as soon as the spy is set up, so the test can
  // decide when the first chain's answer arrives.
  let answer = (_: object) => {};
  jest
    .spyOn(NftIndexService, 'getNftPageData')
    .mockReturnValueOnce(new Promise(resolve => (answer = resolve)))
    .mockResolvedValue(menu('b', 'b'));
  const { result, rerender } = renderHook(useDappLists, { initialProps: '137' });
  rerender('1337');
  await settle();
  // Arrives after the lists of chain 1337 are shown. It must not replace them, yet must be stored
  // under 137, the chain it was asked for.
  answer(menu('a', 'a'));
  await settle();
  expect(result.current.hotList).toEqual([dapps('b')]);
  expect(await keyValueStore.getItem('dappHostList137')).toBe('[[{"name":"a"}]]');
});
