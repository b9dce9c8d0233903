import type { Page } from '@playwright/test';
import type { Figure } from './Figure';
import { fillWallet } from './fillWallet';
import { median } from './median';
import { withApp } from './withApp';

const ROUNDS = 5;
const WATCHED = 3000;
/** How much slower a phone is, about. */
const PHONE = 6;
/** Nobody notices that a touch waits for so many milliseconds. */
const UNNOTICED = 50;
const TASK = 'ThreadControllerImpl::RunTask';

/** By what a user opens: the route, and the screen that must be there in the end. */
const screens: Record<string, [route: string, testID: string]> = {
  'the wallet': [`'KeldaStack', { screen: 'KeldaWallet' }`, 'wallet-screen'],
  'the first step of sending': [`'SendFlowView'`, 'send-screen'],
  'the contacts': [
    `'SettingsView', { screen: 'SettingsFlow', params: { screen: 'ContactsSettings' } }`,
    'contacts-screen',
  ],
  'a payment request': [`'PaymentRequestView'`, 'request-screen'],
};

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** The thread's own time in microseconds, which other work on the machine does not lengthen. */
  tdur?: number;
  args: { name?: string };
}

/** Milliseconds in which a phone would leave a touch without an answer, while `task` runs. */
async function timeWithoutAnswer(page: Page, task: () => Promise<unknown>): Promise<number> {
  const browser = page.context().browser()!;
  await browser.startTracing(page, { categories: ['toplevel'] });
  await task();
  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(String(await browser.stopTracing()));
  const blocked = (thread: TraceEvent) =>
    traceEvents
      .filter(({ name, pid, tid }) => name === TASK && pid === thread.pid && tid === thread.tid)
      .map(({ tdur = 0 }) => (tdur / 1000) * PHONE)
      .filter(time => time > UNNOTICED)
      .reduce((sum, time) => sum + time, 0);
  // The browser may draw parts of its own window as pages too, but those have little to do.
  const threads = traceEvents.filter(
    ({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain',
  );
  return Math.max(...threads.map(blocked));
}

async function openScreens(page: Page): Promise<number[]> {
  const times: number[] = [];
  for (const [route, testID] of Object.values(screens)) {
    const rounds: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      await page.evaluate(`lumacor.open('Home')`);
      await page.getByTestId(testID).waitFor({ state: 'detached' });
      await page.waitForTimeout(1000);
      const open = async () => {
        await page.evaluate(`lumacor.open(${route})`);
        await page.getByTestId(testID).waitFor();
        await page.waitForTimeout(WATCHED);
      };
      rounds.push(await timeWithoutAnswer(page, open));
    }
    times.push(median(rounds));
  }
  return times;
}

/** A wallet after a year of use, beside a new one. */
export const benchLarge = (): Promise<Figure[]> =>
  withApp(async (page, world): Promise<Figure[]> => {
    await page.waitForTimeout(10_000);
    const fresh = await openScreens(page);
    await fillWallet(page, world);
    await page.waitForTimeout(10_000);
    const old = await openScreens(page);
    return Object.keys(screens).map((name, at) => ({
      name: `No answer to a touch after opening ${name}`,
      includes: `the tasks of more than ${UNNOTICED} ms in the 3 s after the tap, on a processor ${PHONE} times slower than this one`,
      value: old[at],
      unit: 'ms',
      floors: { 'in a new wallet': fresh[at] },
      goal: 2 * fresh[at],
    }));
  });
