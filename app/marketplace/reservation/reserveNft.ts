import { strings } from 'app/i18n/strings';
import { askWalletPassword } from 'app/service/chain/askWalletPassword';
import { ContractOps } from 'app/service/chain/ContractOps';
import { getSDK } from 'app/service/chain/ContractSdk';
import type { Say } from 'app/service/page/useBusySign';
import { ServiceApi } from 'app/service/ServiceApi';
import type { CellState, FactoryNft } from 'app/store/slices/cell';
import { keyValueStore } from 'platform/storage';
import { ORDER_PASSWORD_HINT, readLock } from '../orders/OrderedNft';
import { finishReservation, unfinishedKey } from '../orders/unfinishedReservations';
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
}

const asOrdered = ({ nftId, address }: HeldNft) => ({ nftId, collection: address });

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
  if (nft.status !== 0) throw refuse('borvik.nftused');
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
  const password = await askWalletPassword(ORDER_PASSWORD_HINT);
  if (password === null) return undefined;

  say(strings('borvik.locking'));
  const sdk = await getSDK(password, owner);
  await keyValueStore.setItem(unfinishedKey(owner, asOrdered(nft)), 'true');
  if (nft.address) await ContractOps.lockCollection(password, owner, nft.address, nft.nftId, orderId, say);
  else await sdk.getCellContract().lock(nft.nftId, orderId);
  return orderId;
}

/**
 * Books a visit: creates the order, locks the NFT on chain, and tells the back end. If an earlier attempt locked the
 * NFT and then stopped, that order is completed instead. Returns undefined if the user cancels.
 */
export async function reserveNft(
  { chosen, doctor, visitTime }: Wish,
  cell: CellState,
  owner: string,
  say: Say,
) {
  const nft = findChosen(chosen, cell);
  if (!doctor) throw refuse('borvik.infonull');

  let orderId: string | undefined;
  if (await keyValueStore.getItem(unfinishedKey(owner, asOrdered(nft)))) {
    say(strings('borvik.Load'));
    ({ orderId } = await readLock(asOrdered(nft)));
  }
  orderId ??= await orderAndLock(nft, doctor, visitTime, owner, say);
  if (!orderId) return undefined;

  say(strings('borvik.lockusccess'));
  await finishReservation(owner, asOrdered(nft), orderId);
  const { data } = await ServiceApi.getOrderDetails({ orderId });
  return { serverOrderDetails: { data }, selectedNFT: nft };
}
