/** `npm run bench`: how fast the app is, each figure beside its floor. Name groups for fewer: `npm run bench -- saving`. */
import { availableParallelism, loadavg } from 'node:os';
import { benchEngine } from './bench/engine';
import { benchFeed } from './bench/feed';
import type { Figure } from './bench/Figure';
import { benchHistory } from './bench/history';
import { benchLarge } from './bench/large';
import { benchLogIn } from './bench/logIn';
import { benchPayment } from './bench/payment';
import { benchProvider } from './bench/provider';
import { benchQuiet } from './bench/quiet';
import { benchSaving } from './bench/saving';
import { benchShop } from './bench/shop';
import { benchStart } from './bench/start';
import { needChromium } from './chromium.mjs';

/**
 * The keys are the names taken on the command line, and their order is the order of a full run.
 */
const groups: Record<string, () => Promise<Figure[]>> = {
  start: benchStart,
  login: benchLogIn,
  saving: benchSaving,
  quiet: benchQuiet,
  engine: benchEngine,
  history: benchHistory,
  large: benchLarge,
  payment: benchPayment,
  shop: benchShop,
  feed: benchFeed,
  provider: benchProvider,
};

function print({ name, includes, value, unit, floors, goal }: Figure) {
  // From 100 on whole numbers, below that three significant digits: 123.4 becomes 123 and 16.666
  // becomes 16.7. Trimming removes the blank that an empty unit leaves.
  const shown = (amount: number) =>
    `${amount >= 100 ? Math.round(amount) : Number(amount.toPrecision(3))} ${unit}`.trim();
  const verdict = goal === undefined ? '' : ` (goal ${shown(goal)}: ${value <= goal ? 'met' : 'MISSED'})`;
  console.log(`  ${name}: ${shown(value)}${verdict}\n      includes  ${includes}`);
  // A value of 50 over a floor of 20 prints 2.5×. A floor of zero gets no ratio, since the
  // division would give no finite number.
  for (const [what, floor] of Object.entries(floors))
    console.log(
      `      floor     ${what}: ${shown(floor)}${floor ? ` → ${(value / floor).toFixed(1)}×` : ''}`,
    );
}

async function main() {
  const wanted = process.argv.length > 2 ? process.argv.slice(2) : Object.keys(groups);
  // All names are checked before anything is measured, so a misspelt last one doesn't surface
  // after a long run.
  const unknown = wanted.find(name => !(name in groups));
  if (unknown) throw new Error(`There is no group "${unknown}": take ${Object.keys(groups).join(', ')}.`);
  process.env.CHROMIUM_PATH = needChromium();
  console.log(
    'Times are medians, in Chromium or Node, with the world on this machine. None is from a phone.',
  );
  console.log(`The machine has ${availableParallelism()} cores and a load of ${loadavg()[0].toFixed(1)}.`);
  // One group after another, because groups running together would compete for the machine and
  // spoil each other's times.
  for (const group of wanted) {
    console.log(`\n${group}`);
    (await groups[group]()).forEach(print);
  }
}

// A failing group ends the run with status 1; the figures printed before it remain.
main().catch(error => {
  console.error(error.message);
  process.exit(1);
});
