/** `npm run bench`: how fast the app is, each figure beside its floor. Name groups for fewer: `npm run bench -- store`. */
import { benchEngine } from './bench/engine';
import { benchFeed } from './bench/feed';
import type { Figure } from './bench/Figure';
import { benchHistory } from './bench/history';
import { benchShop } from './bench/shop';
import { benchProvider } from './bench/provider';
import { benchStart } from './bench/start';
import { benchStore } from './bench/store';
import { needChromium } from './chromium.mjs';

const groups: Record<string, () => Promise<Figure[]>> = {
  store: benchStore,
  engine: benchEngine,
  start: benchStart,
  history: benchHistory,
  shop: benchShop,
  feed: benchFeed,
  provider: benchProvider,
};

const line = (name: string, ...columns: string[]) =>
  console.log(name.padEnd(60) + columns.map(column => column.padStart(12)).join(''));

async function main() {
  const wanted = process.argv.length > 2 ? process.argv.slice(2) : Object.keys(groups);
  const unknown = wanted.find(name => !(name in groups));
  if (unknown) throw new Error(`There is no group "${unknown}": take ${Object.keys(groups).join(', ')}.`);
  process.env.CHROMIUM_PATH = needChromium();
  line('', 'Lumacor', 'floor', 'ratio');
  for (const group of wanted)
    for (const { name, value, floor, unit } of await groups[group]()) {
      const shown = (amount: number) =>
        `${Number.isInteger(amount) ? amount : Number(amount.toPrecision(3))} ${unit}`.trim();
      line(name, shown(value), shown(floor), floor ? `${(value / floor).toFixed(1)}×` : '');
    }
}

main().catch(error => {
  console.error(error.message);
  process.exit(1);
});
