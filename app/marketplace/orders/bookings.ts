import { getNftAddress } from 'app/service/chain/getNftList';
import { readContract } from 'app/service/chain/readContract';
import { OutcomeUnknownError } from 'app/service/chain/sendAndWait';
import { ServiceApi } from 'app/service/ServiceApi';
import type { ServiceOrder } from 'app/service/records/orders';
import { elapsedSince } from 'kit/controllers/elapsedSince';
import { Lock } from 'kit/controllers/Lock';
import { sleep } from 'kit/controllers/sleep';
import { digits, json, label, oneOf, record, required, text, type Read } from 'kit/shape/shapes';
import { keyValueStore } from 'platform/storage';
import type { HeldNft } from '../reservation/reserveNft';
import {
  asOrdered,
  finishEarlierCalls,
  isFor,
  isLockedFor,
  readValidIds,
  readVisits,
  type OrderedNft,
} from './OrderedNft';
import { tellNftStatus, tellOrderStatus } from './tellBackEnd';

/** Of an NFT on the chain, and of an order at the back end. */
const [RESERVED, UNREPORTED] = [1, 0];
/** Two blocks, in milliseconds. */
const BEHIND = 6000;
/** No node is behind for so long. */
const SURE_AFTER = 60_000;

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

/** Notes what another phone has reserved and not reported. The chain knows the order of each of the marketplace's NFTs. */
async function noteReservation(owner: string, nftId: string): Promise<void> {
  const orderId = String(await readContract('cell', getNftAddress(), 'orders', [BigInt(nftId)]));
  const key = keyOf(owner, { nftId });
  if (await readNote(key)) return;
  const { data } = await ServiceApi.getOrderDetails({ orderId });
  if (data?.status !== UNREPORTED) return;
  // An order that another phone has just cancelled looks the same to a node that is behind.
  await sleep(BEHIND);
  await inTurn(key, async () => {
    if ((await readNote(key)) || !(await isLockedFor(orderId, owner, { nftId }))) return;
    await writeNote(key, { orderId, status: 1, doctor: data.medicalOrganization, visitTime: data.visitTime });
  });
}

/** When each order was first seen with a valid code for an NFT that is free. */
const doubted = new Map<string, number>();

/**
 * Notes what another phone has cancelled and not reported. Its owner may have lost it, and the code would stay valid. What
 * has just been reserved looks the same to a node that is behind, so only what stays so counts.
 */
async function noteCancels(owner: string, held: HeldNft[], visits: ServiceOrder[]): Promise<void> {
  const free = held.filter(({ status }) => status === 0).map(asOrdered);
  const found = visits
    .filter(({ status }) => status === RESERVED)
    .flatMap(visit => {
      const nft = free.find(one => isFor(one, visit));
      return nft ? [{ orderId: visit.orderId, nft }] : [];
    });
  for (const id of doubted.keys()) if (!found.some(({ orderId }) => orderId === id)) doubted.delete(id);
  for (const { orderId, nft } of found) {
    const since = doubted.get(orderId) ?? Date.now();
    doubted.set(orderId, since);
    if (elapsedSince(since) < SURE_AFTER || (await isLockedFor(orderId, owner, nft)) !== false) continue;
    const key = keyOf(owner, nft);
    if (!(await readNote(key))) await writeNote(key, { orderId, status: 0 });
  }
}

/** Those of the held NFTs that are reserved, and that none of the visits names. */
async function findWithoutVisit(owner: string, held: HeldNft[], visits: ServiceOrder[]): Promise<HeldNft[]> {
  const left = held.filter(
    nft => nft.status === RESERVED && !visits.some(visit => isFor(asOrdered(nft), visit)),
  );
  // The list may still have what was cancelled since. Of an institution's NFT the back end's word is what has to be mended.
  const isLeft = await Promise.all(
    left.map(async nft => !!nft.address || isLockedFor(undefined, owner, asOrdered(nft))),
  );
  return left.filter((_, index) => isLeft[index]);
}

/** Gives the keys of the notes that were finished. */
async function finishNotes(owner: string): Promise<string[]> {
  const start = ownerKey(owner);
  const keys = (await keyValueStore.getAllKeys()).filter(key => key.startsWith(start));
  const finished = await Promise.all(
    keys.map(key => {
      const [collection, nftId] = key.slice(start.length).split('/');
      return finishBooking(owner, { nftId, collection: collection || undefined }).catch(() => undefined);
    }),
  );
  return keys.filter((_, index) => finished[index]);
}

/**
 * Finishes what a restart, a log-out or a change of phones has interrupted. Until then an NFT may be locked for an order
 * that no list shows, or be free while its order still has a valid code. Gives which of the `held` NFTs stay reserved without
 * a visit, which only their owner can free.
 */
export async function finishBookings(
  owner: string,
  held: HeldNft[],
): Promise<{ hasFinished: boolean; withoutVisit: HeldNft[] }> {
  // Whoever is not signed in has visits that nobody tells.
  const visits = held.length ? await readVisits().catch(() => undefined) : [];
  const withoutVisit = visits ? await findWithoutVisit(owner, held, visits).catch(() => []) : [];
  if (visits) await noteCancels(owner, held, visits).catch(() => undefined);
  const own = withoutVisit.filter(({ address }) => !address);
  await Promise.allSettled(own.map(({ nftId }) => noteReservation(owner, nftId)));
  const finished = await finishNotes(owner);
  return {
    hasFinished: finished.length > 0,
    withoutVisit: withoutVisit.filter(nft => !finished.includes(keyOf(owner, asOrdered(nft)))),
  };
}
