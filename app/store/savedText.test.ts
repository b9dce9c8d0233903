import { rootReducer } from './rootReducer';
import { fromSavedText, toSavedText } from './savedText';
import { initBackgroundState, updateBackgroundState } from './slices/engine';

const record = (id: number) => ({ id, text: `"${id}"\u2028` });
const records = (from: number, to: number) => Array.from({ length: to - from }, (_, i) => record(from + i));

/** Each step follows on the one before, so that texts of earlier lists are at hand. */
const steps: [string, (list: any[]) => any[]][] = [
  ['a long list', () => records(0, 350)],
  ['one more at the end', list => [...list, record(350)]],
  ['one less at the end', list => list.slice(0, -1)],
  ['one changed', list => list.with(120, { id: 'changed' })],
  ['one less at the beginning', list => list.slice(1)],
  ['one more at the beginning', list => [record(-1), ...list]],
  ['as many as one block and one', list => list.slice(0, 101)],
  ['as many as one block', list => list.slice(0, 100)],
  ['none', () => []],
  ['long again', () => records(5, 250)],
  ['big integers and holes', list => [...list, 10n ** 30n, undefined, null, 'text']],
];

test('whatever happens to a list, what is read back is what was there', async () => {
  const fail = (error: unknown) => {
    throw error;
  };
  let state = rootReducer(rootReducer(undefined, { type: '' }), initBackgroundState({} as never));
  let transactions: any[] = [];
  for (const [step, change] of steps) {
    transactions = change(transactions);
    state = rootReducer(
      state,
      updateBackgroundState('TransactionController', { transactions, methodData: {} }),
    );
    const read = await fromSavedText(toSavedText(state, fail).join(''));
    const expected = transactions.map(entry => entry ?? null);
    expect([step, read.engine?.backgroundState]).toEqual([
      step,
      { TransactionController: { transactions: expected, methodData: {} } },
    ]);
  }
});
