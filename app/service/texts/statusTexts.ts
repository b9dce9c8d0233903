import { strings } from 'app/i18n/strings';

type State = number | string | undefined;

const orderStates: Record<number, string> = {
  1: 'borvik.order_pending',
  2: 'borvik.order_cancelled',
  3: 'borvik.state_used',
};

const nftStates: Record<number, string> = {
  0: 'borvik.state_unused',
  1: 'borvik.state_reserved',
  2: 'borvik.state_used',
};

/** The state of an order. */
export const getNftStatusText = (status: State, isWrite?: State) =>
  strings(
    Number(isWrite) === 1 ? 'borvik.order_verified' : (orderStates[Number(status)] ?? 'borvik.order_created'),
  );

/** The state of an NFT on the chain. */
export const getNftOnChainStatusText = (status: State) =>
  strings(nftStates[Number(status)] ?? 'borvik.state_minted');

const actions = [
  'kelda.notification.gift',
  'kelda.notification.at',
  'kelda.notification.comment',
  'kelda.notification.like',
  'kelda.notification.system',
];

/** What somebody did, by the type of the notification about it. */
export function getActionTextByType(type: State): string | false {
  const key = actions[Number(type) - 1];
  return !!key && strings(key);
}
