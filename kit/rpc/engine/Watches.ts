import { createId } from '../../controllers/createId';
import { limitExceeded } from '../errors';

const MOST = 100;

/** One requester's filters or subscriptions, by the ids that it was given. */
export class Watches<Watch> extends Map<unknown, Watch> {
  #opening = 0;

  /** Those that are still being opened count too, or a burst would pass the limit. */
  async open(make: () => Promise<Watch>): Promise<string> {
    if (this.size + this.#opening >= MOST) throw limitExceeded(`At most ${MOST} can be open at a time.`);
    this.#opening++;
    try {
      // Ids are quantities, which have no leading zero.
      const id = `0x1${createId().replace(/-/g, '').slice(1)}`;
      this.set(id, await make());
      return id;
    } finally {
      this.#opening--;
    }
  }
}
