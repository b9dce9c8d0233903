import { formatEther } from 'viem/utils';
import { sleep } from 'kit/controllers/sleep';
import { Chance } from 'kit/testing/simulation/Chance';
import { SimulatedChain, type Trouble } from 'kit/testing/simulation/SimulatedChain';
import { SimulatedTime } from 'kit/testing/simulation/SimulatedTime';
import { MarketPhone, type MarketApp } from './testing/MarketPhone';
import { decodeCall, marketContracts, type MarketState } from './testing/SimulatedMarket';

/**
 * Bad luck on the marketplace, as `journal.simulation.test.ts` has it for payments. People buy, press again, leave and come
 * back days later, while the app is killed at any moment and answers are lost. In the end, the contracts must hold what its
 * users have asked for, and what they were told.
 *
 *   HISTORIES=10000 npm test -- units app/marketplace/market.simulation
 *   HISTORY=4274 npm test -- units app/marketplace/market.simulation
 */
const { HISTORIES = '300', HISTORY, FIRST = HISTORY ?? '1', TROUBLES } = process.env;
const COUNT = HISTORY ? 1 : Number(HISTORIES);

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const me = '0xf39fd6e51aad88f6f4ce6ab8827279cfffb92266';

/** Something that somebody wants, and what they know of it. */
interface Wish {
  name: string;
  phone: MarketPhone;
  /** When its user last did something about it. */
  asked: number;
  isBusy: boolean;
  /** Its user has pressed, and has not heard how it ended. */
  isOpen: boolean;
}

/** Packages of one stage, bought one after another. */
interface Purchase extends Wish {
  stage: number;
  /** The highest price that the buyer was shown since they last heard of an end. */
  shown: bigint;
  /** That price, for each purchase that the buyer knows to be made. */
  known: bigint[];
}

/** Lives one history. Gives what went wrong, and the story. */
async function live(number: number): Promise<{ fault?: string; story: string[] }> {
  const time = new SimulatedTime();
  const chance = new Chance(number);
  const { maybe, pick } = { maybe: chance.maybe.bind(chance), pick: chance.pick.bind(chance) };
  const has = (trouble: Trouble) => (TROUBLES ?? 'hidden forgetful').split(' ').includes(trouble);
  const story: string[] = [];
  const began = time.now;
  const log = (text: string) =>
    story.push(`${((time.now - began) / 1000).toFixed(1).padStart(8)} s  ${text}`);
  const restore = time.install();
  const realFetch = globalThis.fetch;

  const chain = new SimulatedChain(time, chance, has, log, marketContracts([me]));
  globalThis.fetch = chain.fetch;
  const market = () => chain.blocks.at(-1)!.state as MarketState;
  const phone = new MarketPhone('', { time, chance, chain });
  const wishes: Wish[] = [];
  const faults: string[] = [];

  /** Nobody expects a call to leave for the first time a quarter of an hour after they have last asked for it. */
  const taken = new Set<string>();
  chain.onTake = ({ to, nonce, data = '' }) => {
    const { item, args } = decodeCall(to, data);
    const wish = wishes.find(one => one.name === `${item.name} ${args[0]}`);
    if (wish && !taken.has(data + nonce) && time.now - wish.asked > 15 * MINUTE)
      faults.push(`${wish.name} left long after anybody had asked for it`);
    taken.add(data + nonce);
  };

  /** Its user does something, and hears how that ends if the app lives so long. */
  function act(
    wish: Wish,
    what: string,
    job: (app: MarketApp) => Promise<string>,
    hear: (told: string) => void,
  ) {
    const { app } = wish.phone;
    Object.assign(wish, { isBusy: true, isOpen: true, asked: time.now });
    log(`${wish.name}: ${what}`);
    wish.phone.run(() =>
      job(app)
        .catch(error => `${error instanceof app.UnfinishedError ? 'unclear' : 'failed'}: ${error.message}`)
        .then(told => {
          log(`${wish.name}: told "${told}"`);
          Object.assign(wish, { isBusy: false, isOpen: told.startsWith('unclear') });
          hear(told);
        }),
    );
  }

  function buy(wish: Purchase): void {
    const { stage } = wish;
    const price = market().prices[stage];
    if (!wish.isOpen || price > wish.shown) wish.shown = price;
    const wasOpen = wish.isOpen;
    const shown = formatEther(price);
    const job = async ({ purchaseOnce, purchases, mintStage, getSDK }: MarketApp) => {
      let end = 'nothing';
      const outcome = await purchaseOnce(me, purchases.package(stage), async () => {
        wish.asked = time.now;
        end = await mintStage(await getSDK('', me), me, stage, shown, () => {});
        return end === 'bought';
      });
      return outcome ?? end;
    };
    act(wish, `buys for ${shown}`, job, told => {
      // Whoever hears again of what they know to be bought presses once more.
      if (told === 'bought' || (told === 'boughtBefore' && wasOpen)) wish.known.push(wish.shown);
    });
  }

  async function restart(): Promise<void> {
    log('the app is killed');
    phone.kill();
    for (const wish of wishes) wish.isBusy = false;
    await time.pass(pick([1000, 30_000, 15 * MINUTE]));
    if (maybe(0.2)) sleepForDays();
    phone.start();
  }

  function sleepForDays(): void {
    log('three days pass');
    time.now += 3 * DAY;
  }

  const purchases = [3, 4].map((stage): Purchase => {
    const wish = { name: `mint ${stage}`, phone, asked: 0, isBusy: false, isOpen: false };
    return { ...wish, stage, shown: 0n, known: [] };
  });
  wishes.push(...purchases);

  const end = time.now + pick([2, 10, 20]) * MINUTE;
  let steps = 0;
  while (time.now < end || steps < 20) {
    steps++;
    for (const wish of purchases) if (!wish.isBusy && maybe(wish.isOpen ? 0.2 : 0.05)) buy(wish);
    if (maybe(0.03))
      chain.act<MarketState>(({ prices }) => {
        const stage = pick([3, 4]);
        prices[stage] = (prices[stage] * pick([50n, 100n, 101n, 200n])) / 100n;
        log(`      package ${stage} costs ${formatEther(prices[stage])}`);
      });
    if (maybe(0.03)) await restart();
    if (maybe(0.02)) {
      log('the phone sleeps');
      await time.pass(pick([MINUTE, 20 * MINUTE]));
    }
    await time.pass(pick([50, 300, 2000, 10_000]));
  }

  log('the weather is fine from now on');
  Object.assign(chain, { isFine: true, floor: 1, lateReceipts: Math.min(chain.lateReceipts, 2000) });
  for (let minute = 0; minute < 30; minute++) {
    for (const wish of purchases) if (!wish.isBusy && wish.isOpen) buy(wish);
    await time.pass(MINUTE);
  }

  for (const { name, stage, known, isOpen, isBusy } of purchases) {
    const made = market().bought.filter(
      ({ how, tokenId }) => how === 'mint' && market().nfts[tokenId].stage === stage,
    );
    if (isOpen)
      faults.push(`${name} is still ${isBusy ? 'busy' : 'open'} after half an hour of fine weather`);
    else if (made.length !== known.length)
      faults.push(`${name} ${made.length > known.length ? 'more' : 'less'} often than its buyer knows`);
    else if (made.some(({ cost }, index) => cost * 100n > known[index] * 101n))
      faults.push(`${name} for more than its buyer was shown`);
  }
  for (const fault of faults) log(fault);
  phone.kill();
  restore();
  globalThis.fetch = realFetch;
  return { fault: faults[0], story };
}

test(
  'whatever happens, everybody gets what they have asked for, and hears the truth',
  async () => {
    const faults: Record<string, number[]> = {};
    for (let number = Number(FIRST); number < Number(FIRST) + COUNT; number++) {
      const { fault, story } = await live(number);
      if (fault) (faults[fault] ??= []).push(number);
      if (HISTORY) console.log(story.join('\n'));
      // Lets go of what the history has left in memory.
      await sleep(0);
    }
    expect(faults).toEqual({});
  },
  MINUTE + COUNT * 1000,
);
