import type { Say } from 'app/components/shop/useBusySign';
import { strings } from 'app/i18n/strings';
import { askWalletPassword } from 'app/service/chain/askWalletPassword';
import { getSDK } from 'app/service/chain/ContractSdk';
import { lockCollection } from 'app/service/chain/lockCollection';
import { saleKeys } from 'app/service/holdings/saleKeys';
import { ServiceApi } from 'app/service/ServiceApi';
import type { CellState, FactoryNft } from 'app/store/slices/cell';
import { carryOut, finishBooking } from '../orders/bookings';
import { asOrdered, isOnOffer } from '../orders/OrderedNft';
import { createOrder, OrderRefused } from './createOrder';
import type { DoctorProfile } from './doctors';

/** An NFT of either kind. Only one from an institution's collection has an `address`. */
export type HeldNft = FactoryNft;

export type OrderDetails = Pick<Awaited<ReturnType<typeof ServiceApi.getOrderDetails>>, 'data'>;

/** Token ids are unique only within a collection. */
export const isSameNft = (one: HeldNft, other: HeldNft) =>
  one.nftId === other.nftId && one.address === other.address;

interface Wish {
  chosen?: HeldNft;
  doctor?: DoctorProfile;
  visitTime: string;
  /** The picked moment has passed. Only a booking that was begun in time is still finished. */
  isPast?: boolean;
}

const refuse = (key: string) => new OrderRefused(strings(key));

/** The chosen NFT as it stands now. */
function findChosen(chosen: HeldNft | undefined, cell: CellState): HeldNft {
  if (!chosen) throw refuse('borvik.choosenft');
  const list: HeldNft[] = chosen.address ? cell.factoryNftData : cell.nftData;
  if (!list.length) throw refuse('borvik.dataloading');
  const nft = list.find(one => isSameNft(one, chosen));
  if (!nft) throw refuse('borvik.nftfail');
  return nft;
}

/** Creates the order and locks the NFT. Returns the order id, or undefined if the user cancels the password prompt. */
async function orderAndLock(nft: HeldNft, doctor: DoctorProfile, visitTime: string, owner: string, say: Say) {
  say(strings('borvik.ordercreat'));
  const orderId = await createOrder(nft, {
    medicalOrganization: doctor.nickName,
    office: doctor.hospitalName,
    type: nft.address ? '2' : '1',
    collection: nft.address ?? '',
    visitTime,
  }).catch(error => {
    throw error instanceof OrderRefused ? error : refuse('borvik.reseerr');
  });
  say();
  const password = await askWalletPassword({
    name: `${strings('borvik.reserve')}: ${doctor.nickName}\n${visitTime}`,
  });
  if (password === null) return undefined;

  say(strings('borvik.locking'));
  const sdk = await getSDK(password, owner);
  const booking = { orderId, status: 1, doctor: doctor.nickName, visitTime } as const;
  await carryOut(owner, asOrdered(nft), booking, async () => {
    if (nft.address) await lockCollection(password, owner, nft.address, nft.nftId, orderId, say);
    else await sdk.getCellContract().lock(nft.nftId, orderId);
    say(strings('borvik.lockusccess'));
  });
  return orderId;
}

/**
 * Books a visit: creates the order, locks the NFT on chain, and tells the back end. An earlier booking of the NFT that
 * was cut off is finished first, and counts as this one only if it is for the same visit. Returns undefined if the user
 * cancels.
 */
export async function reserveNft(
  { chosen, doctor, visitTime, isPast }: Wish,
  cell: CellState,
  owner: string,
  say: Say,
) {
  const nft = findChosen(chosen, cell);
  if (!doctor) throw refuse('borvik.infonull');

  say(strings('borvik.Load'));
  const earlier = await finishBooking(owner, asOrdered(nft));
  const isBooked = earlier?.status === 1;
  if (isBooked && (earlier.doctor !== doctor.nickName || earlier.visitTime !== visitTime))
    throw new OrderRefused(
      strings('borvik.booked_earlier', { doctor: earlier.doctor, visitTime: earlier.visitTime }),
    );
  // After a cancel that has just been finished, the list does not know yet that the NFT is free.
  if (!earlier && nft.status !== 0) throw refuse('borvik.nftused');
  if (nft.isSell) throw refuse('borvik.nft_on_offer');
  if (await isOnOffer(owner, asOrdered(nft))) {
    // It may have come with the offer of its former owner. Once noted, the assets page has the button that takes it back.
    await saleKeys.remember(owner, nft.nftId, { price: '0' });
    throw refuse('borvik.nft_on_offer');
  }
  if (isPast && !isBooked) throw refuse('borvik.past_visit');

  const orderId = isBooked ? earlier.orderId : await orderAndLock(nft, doctor, visitTime, owner, say);
  if (!orderId) return undefined;
  const { data } = await ServiceApi.getOrderDetails({ orderId });
  return { serverOrderDetails: { data }, selectedNFT: nft };
}
