import { Chance } from '../testing/simulation/Chance';
import { findFaults, patienceFor } from '../testing/simulation/findFaults';
import { SimulatedChain, type Trouble } from '../testing/simulation/SimulatedChain';
import { SimulatedPhone } from '../testing/simulation/SimulatedPhone';
import { SimulatedTime } from '../testing/simulation/SimulatedTime';

/**
 * Bad luck by the thousand. People pay, speed up, cancel and pay anew after what the history says, while nodes lie in the
 * ways that nodes do and the app is killed at any moment. What the history tells in the end must be what the chain has done.
 *
 * Each history has a number with which it is told again, step by step:
 *
 *   HISTORIES=10000 npm test -- units kit/controllers/journal.simulation
 *   HISTORY=4274 npm test -- units kit/controllers/journal.simulation
 *
 * `TROUBLES="wipe reorg"` lets only these happen.
 */
const { TROUBLES } = process.env;
const HISTORIES = 1400;

const MINUTE = 60_000;
const ACCOUNTS = ['0xf39fd6e51aad88f6f4ce6ab8827279cfffb92266', '0x70997970c51812dc3a010c7d01b50e0d17dc79c8'];
const hex = (value: number) => `0x${value.toString(16)}`;

/** What somebody wants to pay, and what they have seen of it. Whom it is for tells each from the others. */
interface Wish {
  phone: SimulatedPhone;
  from: string;
  to: string;
  value: string;
  /** When its user last did something about it, and what the phone's clock showed each time. */
  asked: number;
  clocks: number[];
  isWanted: boolean;
  isBusy: boolean;
  isOver: boolean;
  /** The id of the record that its user has seen last. */
  row?: string;
  told: string;
  toldSince: number;
  /** How many payments were begun for it. */
  tries: number;
}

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

  const chain = new SimulatedChain(time, chance, has, log);
  globalThis.fetch = chain.fetch;
  const names = has('phones') && chain.hasExplorer && maybe(0.4) ? ['', ' on the second phone'] : [''];
  const phones = names.map(name => new SimulatedPhone(name, { time, chance, chain }));
  const accounts = has('accounts') && maybe(0.3) ? ACCOUNTS : ACCOUNTS.slice(0, 1);
  const wishes: Wish[] = [];
  const nameOf = ({ to, phone }: Wish) => `payment ${to[2]}${phone.name}`;
  const isFor = (wish: Wish, { to, value }: { to?: string; value?: string }) =>
    to === wish.to && value === wish.value;
  const recordsOf = (wish: Wish) =>
    wish.phone.controller.state.transactions.filter(one => isFor(wish, one.transaction));

  function want(digit: number, from = pick(accounts), value = hex(1000 + digit)): Wish {
    const wish: Wish = {
      ...{ phone: pick(phones), from, value, to: `0x${String(digit).repeat(40)}` },
      ...{ asked: time.now, clocks: [], isWanted: true, isBusy: false, isOver: false },
      ...{ told: '', toldSince: time.now, tries: 0 },
    };
    wishes.push(wish);
    return wish;
  }

  // Nobody expects a payment to leave for the first time a quarter of an hour after they have last asked for it. If the clock
  // was set back, the app cannot know.
  const late = new Set<Wish>();
  const taken = new Set<string>();
  chain.onTake = one => {
    const wish = wishes.find(other => isFor(other, one));
    const isLate = (asked: number, now: number) => Math.abs(now - asked) > 15 * MINUTE;
    if (
      wish &&
      !taken.has(`${one.to} ${one.nonce}`) &&
      isLate(wish.asked, time.now) &&
      wish.clocks.every(asked => isLate(asked, Date.now()))
    )
      late.add(wish);
    taken.add(`${one.to} ${one.nonce}`);
  };

  function act(
    wish: Wish,
    what: string,
    run: (controller: SimulatedPhone['controller']) => Promise<unknown>,
  ) {
    const { controller } = wish.phone;
    const isCurrent = () => controller === wish.phone.controller;
    Object.assign(wish, { isBusy: true, asked: time.now });
    wish.clocks.push(Date.now());
    log(`${nameOf(wish)}: ${what}`);
    void wish.phone.run(() =>
      run(controller)
        .then(
          () => log(`${nameOf(wish)}: ${what}: done`),
          error => log(`${nameOf(wish)}: ${what}: told "${error.message}"`),
        )
        .finally(() => isCurrent() && (wish.isBusy = false)),
    );
  }

  /** As the marketplace pays: whatever network the wallet shows. */
  const payDirectly = (wish: Wish) =>
    act(wish, 'pays directly', async controller => {
      wish.tries++;
      const { from, to, value } = wish;
      await controller.sendDirectly(
        wish.phone.node,
        { from, to, value },
        { acceptFee: async () => undefined },
      );
    });

  const pay = (wish: Wish): void => {
    if (has('networks') && (wish.phone.isElsewhere || maybe(0.1))) return payDirectly(wish);
    act(wish, 'pays', async controller => {
      const { from, to, value } = wish;
      // The nonce of a payment that waits, one that is used, or one with a gap before it.
      const isOwn = has('nonces') && !chain.isFine && maybe(0.05);
      const nonce = isOwn ? hex(Math.max(0, chain.nonceOf(from) + pick([-1, 0, 1, 2]))) : undefined;
      if (nonce) log(`${nameOf(wish)}: chooses the nonce ${nonce}`);
      const payment = { from, to, value, gas: '0x5208', gasPrice: hex(10), nonce };
      const { id } = (await controller.addTransaction(payment, 'app', 'phone')).transactionMeta;
      wish.tries++;
      const sending = controller.approveTransaction(id);
      if (has('unsigned') && !chain.isFine && maybe(0.05))
        time.after(pick([0, 50, 200, 500]), () => {
          if (!controller.cancelTransaction(id)) return;
          log(`${nameOf(wish)}: is declined before it is signed`);
          wish.isWanted = false;
        });
      await sending;
    });
  };

  /** The user looks at the newest row of a payment, and does what follows. */
  function look(wish: Wish): void {
    if (wish.isBusy || wish.phone.isElsewhere) return;
    const records = recordsOf(wish).filter(({ status }) => status !== 'unapproved');
    // Whoever has emptied the history remembers what it said.
    const one =
      wish.isOver && isWiped
        ? records.find(({ id }) => id === wish.row)
        : (records.find(({ status }) => status === 'confirmed') ?? records.at(-1));
    if (!one && wish.isOver) return;
    wish.row = one?.id;
    const told =
      (one?.status === 'submitted' && one.cancellation && 'cancelling') ||
      (one?.delivery === 'stopped' && 'not sent') ||
      (one?.status ?? 'nothing');
    if (told !== wish.told) {
      log(`${nameOf(wish)}: the history says ${told}`);
      Object.assign(wish, { told, toldSince: time.now });
    }
    wish.isOver =
      told === 'confirmed' || (!wish.isWanted && ['nothing', 'failed', 'cancelled'].includes(told));
    if (wish.isOver || told === 'cancelling') return;
    const { id } = one ?? { id: '' };
    const cancel = (what: string) => act(wish, what, controller => controller.stopTransaction(id));
    switch (told) {
      case 'approved':
        return wish.isWanted
          ? act(wish, 'sends the unsigned', controller => controller.approveTransaction(id))
          : act(wish, 'drops the unsigned', async controller => controller.cancelTransaction(id));
      case 'not sent':
        // Old payments are looked up twice a minute. A machine may show by then that it has had this one.
        if (time.now - wish.toldSince < MINUTE) return;
        if (!wish.isWanted)
          return chain.isFine || maybe(0.5) ? cancel('cancels what was not sent') : undefined;
        return maybe(0.6) ? act(wish, 'sends it again', controller => controller.sendAgain(id)) : pay(wish);
      case 'submitted':
        if (!wish.isWanted) return cancel('cancels');
        if (maybe(chain.isFine ? 0.2 : 0.04))
          act(wish, 'speeds up', controller => controller.speedUpTransaction(id));
        return;
      default:
        pay(wish);
    }
  }

  let isWiped = false;
  function wipe(): void {
    wishes.forEach(look);
    if (!wishes.every(({ isBusy, isOver, told }) => !isBusy && (isOver || told === 'submitted'))) return;
    log('the history is emptied');
    isWiped = true;
    for (const { controller } of phones) controller.wipeTransactions();
  }

  async function restart(phone: SimulatedPhone): Promise<void> {
    log(`the app is killed${phone.name}`);
    phone.kill();
    for (const wish of wishes) if (wish.phone === phone) wish.isBusy = false;
    await time.pass(pick([1000, 30_000, 15 * MINUTE]));
    phone.start();
  }

  const end = time.now + pick([2, 10, 40]) * MINUTE;
  while (time.now < end) {
    if (wishes.length < 4 && maybe(0.1)) pay(want(wishes.length + 1));
    for (const wish of wishes) {
      if (wish.isWanted && !wish.isOver && maybe(0.01)) {
        wish.isWanted = false;
        log(`${nameOf(wish)}: is not wanted any more`);
      }
      if (maybe(0.3)) look(wish);
    }
    if (maybe(0.03)) await restart(pick(phones));
    if (has('clock') && maybe(0.01)) {
      const hours = pick([0, 0, 1, -1, 24, -24]);
      time.skew = hours * 60 * MINUTE;
      log(`the phone's clock is off by ${hours} hours`);
    }
    if (has('networks') && maybe(0.02)) {
      const phone = pick(phones);
      phone.switchNetwork();
      log(`the wallet shows ${phone.isElsewhere ? 'another' : 'this'} network${phone.name}`);
    }
    if (has('wipe') && maybe(0.02)) wipe();
    if (maybe(0.02))
      for (const phone of phones)
        for (const account of ACCOUNTS)
          void phone.run(() => phone.controller.fetchAll(account).catch(() => undefined));
    if (maybe(0.02)) {
      log('the phone sleeps');
      await time.pass(pick([MINUTE, 20 * MINUTE]));
    }
    // A payment is easiest lost while it is signed, saved and sent.
    if (wishes.some(({ isBusy }) => isBusy) && maybe(0.5)) {
      await time.pass(pick([5, 20, 60, 150]));
      const busy = wishes.find(({ isBusy }) => isBusy);
      if (busy && maybe(0.15)) await restart(busy.phone);
    } else await time.pass(pick([50, 300, 2000, 10_000]));
  }

  for (const phone of phones) if (phone.isElsewhere) phone.switchNetwork();
  log('the weather is fine from now on');
  Object.assign(chain, { isFine: true, floor: 1000, lateReceipts: Math.min(chain.lateReceipts, 2000) });
  let cancelling: Wish[] = [];
  for (let minute = 0; minute < 60; minute++) {
    wishes.forEach(look);
    if (minute === 2) cancelling = wishes.filter(({ told, isBusy }) => told === 'cancelling' && !isBusy);
    if (minute === 6) chain.floor = 1;
    // Whoever has left a gap before a payment fills it by the next ones.
    if (minute === 40)
      for (const from of accounts)
        for (const digit of [7, 8, 9]) pay(want(digit, from, hex(9000 + ACCOUNTS.indexOf(from))));
    await time.pass(MINUTE);
  }

  const judge = (wish: Wish): string | undefined => {
    const times = chain.mined.filter(one => isFor(wish, one)).length;
    if (times > 1) return `paid ${times} times`;
    if (recordsOf(wish).some(({ id }) => wish.phone.givenUp.get(id) === false))
      return 'given up for another payment without a question';
    if (late.has(wish)) return 'left for the first time long after anybody had asked for it';
    if (times && cancelling.includes(wish)) return 'made minutes after it was cancelled';
    if (wish.told === 'confirmed' && !times) return 'told as made, but never made';
    if (wish.isOver && wish.told !== 'confirmed' && times) return `told as ${wish.told}, but made`;
    if (!wish.isOver)
      return `still "${wish.told}" after an hour of fine weather${times ? ', though made' : ''}`;
    const hasFailed = recordsOf(wish).some(({ status }) => status === 'failed');
    return times && wish.tries === 1 && hasFailed ? 'made, with a twin that failed' : undefined;
  };
  let fault: string | undefined;
  for (const wish of wishes) {
    fault = judge(wish);
    if (!fault) continue;
    log(`${nameOf(wish)}: ${fault}`);
    break;
  }
  phones.forEach(phone => phone.kill());
  restore();
  globalThis.fetch = realFetch;
  return { fault, story };
}

test(
  'whatever happens, a payment is made once or never, as the history says',
  async () => expect(await findFaults(HISTORIES, live)).toEqual({}),
  patienceFor(HISTORIES),
);
