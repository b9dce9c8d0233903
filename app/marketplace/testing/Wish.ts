import { elapsedSince } from 'kit/controllers/elapsedSince';
import type { Chance } from 'kit/testing/simulation/Chance';
import type { SimulatedChain } from 'kit/testing/simulation/SimulatedChain';
import type { SimulatedTime } from 'kit/testing/simulation/SimulatedTime';
import type { MarketApp, MarketPhone } from './MarketPhone';
import type { SimulatedBackend } from './SimulatedBackend';
import type { MarketState } from './SimulatedMarket';

export interface Life {
  /** The customer's account. */
  me: string;
  time: SimulatedTime;
  chance: Chance;
  chain: SimulatedChain;
  backend: SimulatedBackend;
  phones: MarketPhone[];
  /** What the contracts hold now. */
  market(): MarketState;
  log(text: string): void;
  fault(text: string): void;
}

export interface Call {
  name: string;
  to: string;
  args: any[];
}

const EXPECTED = 15 * 60_000;
/** Nobody waits longer for a button to say something. */
const PATIENCE = 20 * 60_000;

/** Something that the customer wants, and what they know of it. */
export abstract class Wish {
  abstract readonly name: string;
  phone: MarketPhone;
  isBusy = false;
  /** The customer has pressed, and has not heard how it ended. */
  isOpen = false;
  /** When the customer last did something about it, and what the phone's clock showed each time. */
  #asked = 0;
  #clocks: number[] = [];

  constructor(protected readonly life: Life) {
    this.phone = life.phones[0];
  }

  /** The customer looks at it, and does what follows. */
  abstract look(): void;

  /** What is wrong with a call that leaves for the first time, if it is one for this wish. */
  protected abstract refuse(call: Call): string | false | undefined;

  /** What is wrong after half an hour of fine weather. */
  abstract judge(): string | false | undefined;

  leave(call: Call): void {
    // Nobody can call back what was on its way when they pressed.
    if (this.life.chain.leftAt < this.#asked) return;
    const refusal = this.refuse(call);
    if (refusal === undefined) return;
    // If the clock was set back, the app cannot know.
    const isLate = [this.life.time.now - this.#asked, ...this.#clocks.map(elapsedSince)].every(
      passed => passed > EXPECTED,
    );
    if (refusal || isLate)
      this.life.fault(`${this.name}: ${call.name} ${refusal || 'left long after anybody had asked for it'}`);
  }

  /** Presses a button. What comes of it is heard only if the app lives so long. */
  protected press(
    what: string,
    job: (app: MarketApp) => Promise<string>,
    hear?: (told: string) => void,
  ): void {
    const { phone, life } = this;
    const { app } = phone;
    this.isBusy = this.isOpen = true;
    this.agree();
    life.log(`${this.name}: ${what}${phone.name}`);
    const hasReception = life.time.now >= life.chain.silentUntil;
    if (!life.chain.isFine && hasReception && life.chance.maybe(0.2)) this.#loseReception();
    const pressed = life.time.now;
    phone.run(
      () =>
        void job(app)
          .catch(error => `${error instanceof app.UnfinishedError ? 'unclear' : 'failed'}: ${error.message}`)
          .then(told => {
            life.log(`${this.name}: told "${told}"`);
            if (life.time.now - pressed > PATIENCE) life.fault(`${this.name}: kept waiting for ever`);
            this.isBusy = false;
            this.isOpen = told.startsWith('unclear');
            hear?.(told);
          }),
    );
  }

  /** What the customer is told must be so, unless its block has just left the chain: it comes back by itself. */
  protected claim(isSo: boolean, told: string): void {
    const { time, chain, fault } = this.life;
    if (!isSo && time.now - chain.reorganisedAt > 30_000) fault(`${this.name}: told ${told}`);
  }

  /** Somewhere amid the job, for long enough to think again. */
  #loseReception(): void {
    const { time, chance, chain, log } = this.life;
    const lose = () => {
      log('the reception is lost');
      chain.silentUntil = time.now + chance.pick([20_000, 120_000, 500_000]);
    };
    time.after(chance.next() * 8000, lose, chain);
  }

  /** The customer agrees to a price, which may be some time after the button. */
  protected agree(): void {
    this.#asked = this.life.time.now;
    this.#clocks.push(Date.now());
  }

  /** Its phone is gone, and with it what the customer would still have heard. */
  losePhone(): void {
    this.isBusy = this.isOpen = false;
  }
}
