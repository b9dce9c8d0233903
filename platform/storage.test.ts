import { phone } from './testing/phone';
import { defaultPreferences, fileStore, keyValueStore } from './storage';

test.each([
  ['fileStore', fileStore],
  ['keyValueStore', keyValueStore],
  ['defaultPreferences', defaultPreferences],
])('%s keeps texts by key', async (_name, store) => {
  expect(await store.getItem('a/b')).toBeNull();
  await store.setItem('a/b', 'first');
  await store.setItem('a/b', 'second\nline');
  await store.setItem('c', '');
  expect(await store.getItem('a/b')).toBe('second\nline');
  expect(await store.getItem('c')).toBe('');
  expect((await store.getAllKeys()).sort()).toEqual(['a/b', 'c']);
  await store.removeItem('a/b');
  expect(await store.getItem('a/b')).toBeNull();
  await store.clear();
  expect(await store.getAllKeys()).toEqual([]);
});

test('emptying one store spares the other', async () => {
  await keyValueStore.setItem('same', 'value');
  await defaultPreferences.setItem('same', 'preference');
  await keyValueStore.clear();
  expect(await defaultPreferences.getItem('same')).toBe('preference');
});

test('a text that Android could not read back is refused', async () => {
  await expect(keyValueStore.setItem('big', 'ä'.repeat(1_000_000))).rejects.toThrow('too long');
  await keyValueStore.setItem('big', 'a'.repeat(1_000_000));
});

describe('a write that stops half-way', () => {
  /** A fresh start of the app, with what lies on the disk. */
  const restarted = () => {
    let store = fileStore;
    jest.isolateModules(() => (store = require('./fileStore').fileStore));
    return store;
  };
  const newestFile = () =>
    [...phone.files].sort(([, a], [, b]) => parseInt(b) - parseInt(a))[0] as [string, string];

  test('leaves the text before it', async () => {
    for (const text of ['one', 'two', 'three']) await restarted().setItem('root', text);
    const [uri, content] = newestFile();
    expect(content).toContain('three');
    phone.files.set(uri, content.slice(0, -2));
    expect(await restarted().getItem('root')).toBe('two');
    await restarted().setItem('root', 'four');
    expect(await restarted().getItem('root')).toBe('four');
  });

  test('leaves nothing when it was the first one', async () => {
    phone.files.set('file:///documents/texts/root.a', '1 ab');
    expect(await restarted().getItem('root')).toBeNull();
    await restarted().setItem('root', 'one');
    expect(await restarted().getItem('root')).toBe('one');
  });

  test('never passes for an empty store when both files are damaged', async () => {
    await fileStore.setItem('root', 'one');
    await fileStore.setItem('root', 'two');
    for (const [uri, content] of phone.files) phone.files.set(uri, content.slice(0, -1));
    await expect(restarted().getItem('root')).rejects.toThrow('damaged');
  });
});
