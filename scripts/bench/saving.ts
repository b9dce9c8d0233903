/*
 * Measures how long one small change takes until `lumacor.flush()` is done, first with a single
 * transaction in the state and then with 10,000. `timeChanges` installs the list and times a new
 * rate and a changed record; `timeInPage` runs either text 31 times inside the page and returns
 * the median. PREPARE_FLOOR then fetches the saved text, so that writing it alone can be timed as
 * a second floor.
 */
import type { Page } from '@playwright/test';
import { manyTransactions } from 'sandbox/manyTransactions';
import type { Figure } from './Figure';
import { median } from './median';
import { setTransactions, withApp } from './withApp';

const ROUNDS = 31;

const NEW_RATE = `lumacor.controllers().CurrencyRateController.update({ conversionRate: 500 + round })`;
/**
 * `with` copies the array and replaces only its first element, so the other records stay the same
 * objects. The new `time` makes the record differ in each round.
 */
const CHANGED_RECORD = `{
  const { TransactionController } = lumacor.controllers();
  const { transactions } = TransactionController.state;
  TransactionController.update({ transactions: transactions.with(0, { ...transactions[0], time: round }) });
}`;

/** Keeps the saved text at hand, and `write`, which puts a text beside it in the same way. */
const PREPARE_FLOOR = `(async () => {
  const done = request => new Promise(resolve => (request.onsuccess = () => resolve(request.result)));
  const database = await done(indexedDB.open('lumacor'));
  globalThis.savedText = await done(database.transaction('texts').objectStore('texts').get('root'));
  globalThis.write = text => new Promise(resolve => {
    const writing = database.transaction('texts', 'readwrite');
    writing.objectStore('texts').put(text, 'bench');
    writing.oncomplete = resolve;
  });
  return savedText.length;
})()`;

/** Milliseconds that the statements take. They may await, and read `round`. */
async function timeInPage(page: Page, statements: string): Promise<number> {
  // The statements are pasted into the loop body, which is why they see `round` and may await.
  // Their awaits finish before the clock is read and the next round starts.
  const times = await page.evaluate<number[]>(`(async () => {
    const times = [];
    for (let round = 0; round < ${ROUNDS}; round++) {
      const start = performance.now();
      ${statements};
      times.push(performance.now() - start);
    }
    return times;
  })()`);
  return median(times);
}

async function timeChanges(page: Page, transactions: object[]) {
  await setTransactions(page, transactions);
  return {
    rate: await timeInPage(page, `${NEW_RATE}; await lumacor.flush()`),
    record: await timeInPage(page, `${CHANGED_RECORD}; await lumacor.flush()`),
  };
}

/** What one change costs in the running app while the state holds 10,000 transactions. */
export const benchSaving = (): Promise<Figure[]> =>
  withApp(async (page, world) => {
    const { address } = world.chains[56].accounts[0];
    // The start's own work would slow the first measurement, and so flatter the ratio.
    await page.waitForTimeout(10_000);
    const small = await timeChanges(page, manyTransactions(address, 1));
    const large = await timeChanges(page, manyTransactions(address, 10_000));
    // Belongs after the large state's flushes, whose saved text it reads, and before the next
    // line, which uses the `write` and `savedText` it defines. A length of 4,200,000 shows as 4.2
    // MB.
    const size = `${((await page.evaluate<number>(PREPARE_FLOOR)) / 1e6).toFixed(1)} MB`;
    const writing = await timeInPage(page, 'await write(savedText)');
    return (['rate', 'record'] as const).map(change => ({
      name: `Save one changed ${change} beside 10,000 transactions`,
      includes: `controller, store and its listeners, making the text, and writing all ${size} of it to IndexedDB`,
      value: large[change],
      unit: 'ms',
      floors: {
        'the same change in a new wallet with one record': small[change],
        'only writing the ready text': writing,
      },
    }));
  });
