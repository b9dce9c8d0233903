/*
 * Measures the list of transactions in a browser: opening it, scrolling it and jumping into its
 * middle. The clocks run inside the page, in scripts kept as text, so the trips between Node and
 * the browser are not counted. `timeOpening` leaves the list open after its last round, and the
 * scrolling and the jump work on that open list, which is why the long history comes second.
 */
import type { Page } from '@playwright/test';
import { manyTransactions } from 'sandbox/manyTransactions';
import type { Figure } from './Figure';
import { byTestId, frame, scroll } from './inPage';
import { median } from './median';
import { setTransactions, withApp } from './withApp';

const LONG = 10_000;
/** Just enough to fill the screen. */
const SHORT = 12;

const LIST = byTestId('transactions-screen');

/** Milliseconds from the tap until the first rows can be read. */
const OPEN = `(async () => {
  const start = performance.now();
  lumacor.open('TransactionsHomeModal');
  do await ${frame}; while (!${LIST}?.textContent.includes('Received'));
  return performance.now() - start;
})()`;

/** Milliseconds from a jump into the middle until the rows there can be read. */
const JUMP = `(async () => {
  const list = ${LIST};
  const start = performance.now();
  list.scrollTop = list.scrollHeight / 2;
  const row = () => document.elementFromPoint(200, 600)?.closest('[data-testid="transaction-row"]');
  do await ${frame}; while (!row()?.textContent.includes('BNB'));
  return performance.now() - start;
})()`;

/**
 * `Object.assign` returns the new element, so `scroll` can take this text as it takes `LIST`. The
 * element covers the whole window.
 */
const PLAIN_TEXT = `Object.assign(document.body.appendChild(document.createElement('div')), {
  style: 'position: fixed; inset: 0; overflow: auto; white-space: pre; background: white',
  textContent: 'Received BNB\\n'.repeat(2000),
})`;

async function timeOpening(page: Page, transactions: object[]): Promise<number> {
  await setTransactions(page, transactions);
  const times: number[] = [];
  // An odd number of rounds makes the median a time that was really measured, and one slow first
  // opening doesn't shift it much.
  for (let round = 0; round < 7; round++) {
    await page.evaluate(`lumacor.open('Home')`);
    // The old screen must be gone, or `OPEN` would find its rows at once and report almost
    // nothing.
    await page.getByTestId('txn-screen').waitFor({ state: 'detached' });
    times.push(await page.evaluate<number>(OPEN));
  }
  return median(times);
}

/** A long history in a browser: opened beside a short one, and scrolled beside plain text. */
export const benchHistory = (): Promise<Figure[]> =>
  withApp(async (page, world): Promise<Figure[]> => {
    const { address } = world.chains[56].accounts[0];

    const short = await timeOpening(page, manyTransactions(address, SHORT));
    const long = await timeOpening(page, manyTransactions(address, LONG));
    const scrolling = await page.evaluate<number>(scroll(LIST));
    const jump = await page.evaluate<number>(JUMP);
    // This comes last: the plain text lies over the list, and `JUMP` looks for the row that is on
    // top at a point of the screen.
    const plain = await page.evaluate<number>(scroll(PLAIN_TEXT));
    // One median serves as the floor of two figures, so the jump is compared with opening a short
    // list.
    const openShort = { [`opening ${SHORT} records`]: short };
    return [
      {
        name: 'Open 10,000 records',
        includes: 'all from the tap until the first rows can be read; the screen was open before',
        value: long,
        unit: 'ms',
        floors: openShort,
      },
      {
        name: 'One frame of scrolling them',
        includes: 'the wait for the screen, so about 17 ms is the least',
        value: scrolling,
        unit: 'ms',
        floors: { 'scrolling plain text': plain },
      },
      {
        name: 'Jump into their middle',
        includes: 'all until the rows there can be read; measured once',
        value: jump,
        unit: 'ms',
        floors: openShort,
      },
    ];
  });
