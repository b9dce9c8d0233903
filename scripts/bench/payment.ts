/*
 * Makes seven payments through the wallet's own screens with a short history and seven with a long
 * one, and takes the median time and number of disk writes of each. `pay` installs the history,
 * and `payOnce` walks from the recipient to the confirmation. They rely on two patches made in the
 * page beforehand: one counts IndexedDB puts in `saves`, the other notes in `sentAt` when the
 * signed transaction is fetched. The short history's medians serve as floors for the long one's.
 */
import type { Page } from '@playwright/test';
import { toHex } from 'viem';
import { manyTransactions } from 'sandbox/manyTransactions';
import type { Figure } from './Figure';
import { byTestId, COUNT_SAVES } from './inPage';
import { median } from './median';
import { setTransactions, withApp } from './withApp';

const ROUNDS = 7;
const SHORT = 50;
const LONG = 10_000;

/** Notes in `sentAt` when a transaction leaves for the node. */
const NOTE_SENDING = `{
  const { fetch } = globalThis;
  globalThis.fetch = (url, options) => {
    if (String(options?.body).includes('eth_sendRawTransaction')) globalThis.sentAt = performance.now();
    return fetch(url, options);
  };
}`;

/** Milliseconds from the tap until then. */
const TAP_SEND = `(async () => {
  delete globalThis.sentAt;
  const start = performance.now();
  ${byTestId('txn-confirm-send-button')}.click();
  while (!globalThis.sentAt) await new Promise(resolve => setTimeout(resolve, 1));
  return sentAt - start;
})()`;

async function payOnce(page: Page, to: string) {
  const selectedAsset = { isETH: true, symbol: 'BNB', address: '' };
  // The count restarts with each payment, which leaves out the writes made while the history was
  // installed.
  await page.evaluate(
    `saves = 0; lumacor.dispatch({ type: 'NEW_ASSET_TRANSACTION', selectedAsset: ${JSON.stringify(selectedAsset)}, assetType: 'ETH' })`,
  );
  await page.evaluate(`lumacor.open('SendFlowView')`);
  await page.getByTestId('txn-to-address-input').fill(to);
  await page.getByTestId('address-book-next-button').click();
  await page.getByTestId('txn-amount-input').fill('0.01');
  await page.getByTestId('txn-amount-next-button').click();
  // TAP_SEND clicks through the DOM, once and without Playwright's own wait for an enabled button.
  // If that click sent nothing, its loop would never end.
  await page.locator('[data-testid="txn-confirm-send-button"]:not([aria-disabled="true"])').waitFor();
  const time = await page.evaluate<number>(TAP_SEND);
  await page.getByTestId('txn-confirm-screen').waitFor({ state: 'detached' });
  // By then the payment is in a block, and the wallet has heard of it.
  await page.waitForTimeout(8000);
  return { time, saves: await page.evaluate<number>('saves') };
}

async function pay(page: Page, transactions: object[]) {
  await setTransactions(page, transactions);
  await page.waitForTimeout(3000);
  const payments = [];
  // No recipient comes twice: a history of 50 gives the numbers 5000 to 5006, one of 10,000 gives
  // 1,000,000 to 1,000,006, each padded to 20 bytes.
  for (let round = 0; round < ROUNDS; round++)
    payments.push(await payOnce(page, toHex(transactions.length * 100 + round, { size: 20 })));
  return {
    time: median(payments.map(one => one.time)),
    saves: median(payments.map(one => one.saves)),
  };
}

/** A payment from a wallet with a long history, which is written to the disk before it leaves. */
export const benchPayment = (): Promise<Figure[]> =>
  withApp(async (page, world): Promise<Figure[]> => {
    const { address } = world.chains[56].accounts[0];
    await page.waitForTimeout(10_000);
    // Patched once for both histories. A second run would wrap the wrapper, and each put would
    // count twice.
    await page.evaluate(COUNT_SAVES);
    await page.evaluate(NOTE_SENDING);
    const short = await pay(page, manyTransactions(address, SHORT));
    const long = await pay(page, manyTransactions(address, LONG));
    const beside = `with ${SHORT}`;
    return [
      {
        name: `From the tap on "Send" until the payment leaves for the node, with ${LONG} records`,
        includes: 'questions to the node, the signature, and writing the whole state to IndexedDB',
        value: long.time,
        unit: 'ms',
        floors: { [beside]: short.time },
      },
      {
        name: `Writes to the disk for one payment, with ${LONG} records`,
        includes: 'all from the first step of sending until the payment is confirmed',
        value: long.saves,
        unit: '',
        floors: { [beside]: short.saves },
      },
    ];
  });
