import { formatEther } from 'viem/utils';
import { Chance } from 'kit/testing/simulation/Chance';
import { findFaults, patienceFor } from 'kit/testing/simulation/findFaults';
import { SimulatedChain, type Trouble } from 'kit/testing/simulation/SimulatedChain';
import { SimulatedTime } from 'kit/testing/simulation/SimulatedTime';
import { MarketPhone } from './testing/MarketPhone';
import { goods, Purchase } from './testing/Purchase';
import { Sale } from './testing/Sale';
import { SimulatedBackend } from './testing/SimulatedBackend';
import {
  COLLECTION,
  dealerBuys,
  decodeCall,
  marketContracts,
  type MarketState,
} from './testing/SimulatedMarket';
import { Swap } from './testing/Swap';
import { Visit } from './testing/Visit';
import type { Life, Wish } from './testing/Wish';

/**
 * Bad luck on the marketplace, as `journal.simulation.test.ts` has it for payments. People buy, press again, leave and come
 * back days later, while the app is killed at any moment and answers are lost. In the end, the contracts must hold what its
 * users have asked for, and what they were told.
 *
 *   HISTORIES=10000 npm test -- units app/marketplace/market.simulation
 *   HISTORY=4274 npm test -- units app/marketplace/market.simulation
 */
const { TROUBLES } = process.env;
const HISTORIES = 300;

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const me = '0xf39fd6e51aad88f6f4ce6ab8827279cfffb92266';

/** Lives one history. Gives what went wrong, and the story. */
async function live(number: number): Promise<{ fault?: string; story: string[] }> {
  const time = new SimulatedTime();
  const chance = new Chance(number);
  const { maybe, pick } = { maybe: chance.maybe.bind(chance), pick: chance.pick.bind(chance) };
  const has = (trouble: Trouble) => !TROUBLES || TROUBLES.split(' ').includes(trouble);
  const story: string[] = [];
  const began = time.now;
  const log = (text: string) =>
    story.push(`${((time.now - began) / 1000).toFixed(1).padStart(8)} s  ${text}`);
  const restore = time.install();
  const realFetch = globalThis.fetch;

  const chain = new SimulatedChain(time, chance, has, log, marketContracts(me, maybe(0.7)));
  // A job takes dozens of requests, and with few of them through it would never come far.
  chain.malice /= 4;
  globalThis.fetch = chain.fetch;
  const market = () => chain.blocks.at(-1)!.state as MarketState;
  const backend = new SimulatedBackend(chain);
  const names = has('phones') && chain.hasExplorer && maybe(0.4) ? ['', ' on the second phone'] : [''];
  const phones = names.map(name => new MarketPhone(name, { time, chance, chain, backend }));
  // Many people have the wallet on another network all the time.
  if (has('networks') && maybe(0.4)) for (const { phone } of phones) phone.switchNetwork();
  const faults: string[] = [];
  const fault = (text: string) => {
    log(`FAULT: ${text}`);
    faults.push(text);
  };
  const life: Life = { me, time, chance, chain, backend, phones, market, log, fault };
  const sales = ['0', '1'].map(id => new Sale(life, id));
  const swap = new Swap(life);
  const all: Wish[] = [
    ...goods.map(one => new Purchase(life, one)),
    ...sales,
    ...['2', '3'].map(id => new Visit(life, id)),
    new Visit(life, '0', COLLECTION),
    swap,
  ];
  // Whoever wants few things does more about each.
  const share = pick([0.2, 0.4, 1]);
  const wishes = all.filter(() => maybe(share));

  const taken = new Set<string>();
  chain.onTake = ({ to, from, nonce, data = '' }) => {
    if (to === from || taken.has(data + nonce)) return;
    taken.add(data + nonce);
    for (const wish of wishes) wish.leave({ to, ...decodeCall(to, data) });
  };

  async function end(phone: MarketPhone): Promise<void> {
    // What was begun in this very moment belongs to the app that ends.
    await time.pass(0);
    phone.kill();
  }

  async function restart(): Promise<void> {
    // After days, each phone has locked its wallet, which ends what was under way.
    const isLong = maybe(0.2);
    const ended = isLong ? phones : [pick(phones)];
    for (const phone of ended) {
      log(`the app is killed${phone.name}`);
      await end(phone);
    }
    for (const wish of wishes) if (ended.includes(wish.phone)) wish.isBusy = false;
    await time.pass(pick([1000, 30_000, 15 * MINUTE]));
    if (isLong) {
      // What is on its way arrives before.
      await time.pass(MINUTE);
      log('three days pass');
      time.now += 3 * DAY;
    }
    for (const phone of ended) phone.start();
  }

  /** A swap that was sent again may wait for the number before its own, which the next payments take. */
  function payTwice({ phone, run }: MarketPhone): void {
    const payment = { from: me, to: `0x${'77'.repeat(20)}`, value: '0x1' };
    const pay = () => phone.controller.sendDirectly(phone.node, payment, { acceptFee: async () => {} });
    run(() => void pay().then(pay));
  }

  /** Its owner goes on with a new phone, which has the same phrase and nothing else. */
  async function losePhone(): Promise<void> {
    const index = Math.floor(chance.next() * phones.length);
    const lost = phones[index];
    log(`a phone is lost${lost.name}`);
    await end(lost);
    phones[index] = new MarketPhone(`${lost.name} after the loss`, { time, chance, chain, backend });
    for (const wish of wishes)
      if (wish.phone === lost) {
        wish.losePhone();
        wish.phone = phones[index];
      }
  }

  /** What the pages do by themselves when they are opened, and from time to time. */
  const refresh = () => {
    for (const { app, run } of phones) run(() => void app.finishBookings(me));
  };

  /** What others do. */
  function surprise(): void {
    if (maybe(0.3))
      chain.act<MarketState>(({ prices }) => {
        const stage = pick([3, 4]);
        prices[stage] = (prices[stage] * pick([50n, 100n, 101n, 200n])) / 100n;
        log(`      package ${stage} costs ${formatEther(prices[stage])}`);
      });
    else
      chain.act<MarketState>(state => {
        const offer = dealerBuys(state);
        if (!offer) return;
        log(`      somebody buys ${offer.tokenId} for ${formatEther(offer.price)}`);
        sales[offer.tokenId].sell(offer.price);
      });
  }

  for (let step = pick([10, 40, 80]); step; step--) {
    // Whoever does not know how it went looks again soon.
    for (const wish of wishes) if (maybe(wish.isOpen ? 0.6 : 0.2)) wish.look();
    if (maybe(0.1)) refresh();
    if (maybe(0.1)) surprise();
    if (maybe(0.03)) await restart();
    if (has('loss') && chain.hasExplorer && maybe(0.01)) await losePhone();
    if (has('clock') && maybe(0.01)) {
      const hours = pick([0, 0, 1, -1, 24, -24]);
      time.skew = hours * 60 * MINUTE;
      log(`the phones' clocks are off by ${hours} hours`);
    }
    if (has('networks') && maybe(0.03)) {
      const { phone, name } = pick(phones);
      phone.switchNetwork();
      log(`the wallet shows ${phone.isElsewhere ? 'another' : 'this'} network${name}`);
    }
    if (has('wipe') && maybe(0.02) && !swap.needsHistory) {
      log('the history is emptied');
      for (const { phone, run } of phones) run(() => phone.controller.wipeTransactions(true));
    }
    if (maybe(0.02)) {
      log('the phone sleeps');
      await time.pass(pick([MINUTE, 20 * MINUTE]));
    }
    // Most people press again only when there is a network.
    const silence = chain.silentUntil - time.now;
    await time.pass(silence > 0 && maybe(0.5) ? silence : pick([50, 300, 2000, 10_000]));
  }

  log('the weather is fine from now on');
  Object.assign(chain, { isFine: true, floor: 1, lateReceipts: Math.min(chain.lateReceipts, 2000) });
  // What has left the chain is looked for on the network that the wallet shows.
  if (wishes.includes(swap)) for (const { phone } of phones) if (phone.isElsewhere) phone.switchNetwork();
  for (let round = 0; round < 12; round++) {
    for (const wish of wishes) wish.look();
    refresh();
    if (round === 6 && swap.needsHistory) payTwice(phones[0]);
    await time.pass(2 * MINUTE);
  }
  for (const wish of wishes) {
    const end = wish.judge();
    if (end) fault(`${wish.name} ${end}`);
  }

  for (const phone of phones) phone.kill();
  restore();
  globalThis.fetch = realFetch;
  return { fault: faults[0], story };
}

test(
  'whatever happens, everybody gets what they have asked for, and hears the truth',
  async () => expect(await findFaults(HISTORIES, live)).toEqual({}),
  patienceFor(HISTORIES),
);
