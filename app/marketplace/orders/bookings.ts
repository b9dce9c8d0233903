import { OutcomeUnknownError } from 'app/service/chain/sendAndWait';
import { Lock } from 'kit/controllers/Lock';
import { digits, json, label, oneOf, record, required, text, type Read } from 'kit/shape/shapes';
import { keyValueStore } from 'platform/storage';
import { finishEarlierCalls, isLockedFor, readValidIds, type OrderedNft } from './OrderedNft';
import { tellNftStatus, tellOrderStatus } from './tellBackEnd';

const booking = record({
  /** Absent when an NFT is freed that no visit names. */
  orderId: digits,
  /** 1 for a reservation, 0 for its cancel. */
  status: required(oneOf<0 | 1>(0, 1)),
  /** Whom and when a reservation is for. */
  doctor: text(),
  visitTime: label(40),
});

/** A reservation or a cancel. It is noted on disk from before its lock or unlock is sent until the back end knows of it. */
export type Booking = Read<typeof booking>;

const ownerKey = (owner: string) => `booking/${owner}/`.toLowerCase();
const keyOf = (owner: string, { collection = '', nftId }: OrderedNft) =>
  `${ownerKey(owner)}${collection}/${nftId}`.toLowerCase();

const readNote = async (key: string) => json(booking)(await keyValueStore.getItem(key));
const writeNote = (key: string, note?: Booking) =>
  note ? keyValueStore.setItem(key, JSON.stringify(note)) : keyValueStore.removeItem(key);

/** One for each NFT, since a page can be left and opened again while its booking is under way. */
const locks = new Map<string, Lock>();

function inTurn<Result>(key: string, task: () => Promise<Result>): Promise<Result> {
  const lock = locks.get(key) ?? new Lock();
  locks.set(key, lock);
  return lock.run(task);
}

async function report(owner: string, nft: OrderedNft, { orderId, status }: Booking): Promise<void> {
  if (nft.collection) await tellNftStatus(orderId ?? '--', nft.nftId, `${status}`, owner);
  // The visit of an NFT that seemed to have none may have been listed since, and would keep a valid code.
  const ids = orderId ? [orderId] : await readValidIds(nft);
  // The order comes last, because a cancelled one leaves the list together with its retry button.
  for (const id of ids) await tellOrderStatus(id, status);
  await writeNote(keyOf(owner, nft));
}

/** Locks or frees an order's NFT with `send`, and tells the back end. */
export function carryOut(
  owner: string,
  nft: OrderedNft,
  wanted: Booking,
  send: () => Promise<unknown>,
): Promise<void> {
  const key = keyOf(owner, nft);
  return inTurn(key, async () => {
    const earlier = await readNote(key);
    await writeNote(key, wanted);
    await send().catch(async error => {
      if (!(error instanceof OutcomeUnknownError)) await writeNote(key, earlier);
      throw error;
    });
    await report(owner, nft, wanted);
  });
}

/**
 * Brings the booking that is noted for an NFT to its end, and gives it. Nothing if there is none, or if its transaction
 * was never carried out.
 */
export async function finishBooking(owner: string, nft: OrderedNft): Promise<Booking | undefined> {
  const key = keyOf(owner, nft);
  const note = await readNote(key);
  if (!note) return undefined;
  return inTurn(key, async () => {
    await finishEarlierCalls(owner, nft);
    // What was not carried out stays noted: the node may be behind.
    if ((await isLockedFor(note.orderId, owner, nft)) !== !!note.status) return undefined;
    // The page that began it may have ended it meanwhile.
    if (await readNote(key)) await report(owner, nft, note);
    return note;
  });
}

/**
 * Finishes what a restart or a log-out has interrupted. Until then an NFT may be locked for an order that no list shows,
 * or be free while its order still has a valid code. True when there was something.
 */
export async function finishBookings(owner: string): Promise<boolean> {
  const start = ownerKey(owner);
  const keys = (await keyValueStore.getAllKeys()).filter(key => key.startsWith(start));
  const finished = await Promise.all(
    keys.map(key => {
      const [collection, nftId] = key.slice(start.length).split('/');
      return finishBooking(owner, { nftId, collection: collection || undefined }).catch(() => undefined);
    }),
  );
  return finished.some(Boolean);
}
