import { isAddress } from 'viem';
import { contractAt } from '../../contracts/deploy';
import type { Market } from '../../market/openMarket';
import { rawPairs, type Service, type ServiceRequest } from '../../Service';
import type { Chain } from '../../startChain';
import type { Accounts } from './accounts';
import { accepted, refused } from './envelopes';
import { localTime } from './localTime';

/** What the app sent, and what the back end adds. */
interface Order extends Record<string, unknown> {
  orderId: number;
  userId: number;
  nftId?: string;
  type?: string;
  collection?: string;
  /** 0 before the reservation and after a cancel, 1 reserved. */
  status: number;
}

const USED_ON_CHAIN = 2n;
const SIGN_IN = 'Please log in first';

/** The reservations of the signed-in account. */
export function orderRoutes(chain: Chain, market: Market, accounts: Accounts): Service['routes'] {
  const orders: Order[] = [];
  const ordersOf = (request: ServiceRequest) =>
    orders.filter(({ userId }) => userId === accounts.caller(request)?.userId);
  const named = (request: ServiceRequest) =>
    ordersOf(request).find(({ orderId }) => String(orderId) === rawPairs(request.text()).orderId);

  /** An order counts as redeemed once its NFT has been used on the chain. */
  async function withVisit(order: Order) {
    const { status, type, collection = '', nftId } = order;
    if (status !== 1) return order;
    const isPackage = type === '2' && isAddress(collection);
    const nft = isPackage ? contractAt(chain, 'Collection', collection) : market.cell;
    const [, state] = await nft.read<bigint[]>('getDetailByTokenId', nftId).catch(() => []);
    return state === USED_ON_CHAIN ? { ...order, status: 3, isWrite: 1 } : order;
  }

  return {
    'POST /order/create.json': request => {
      const account = accounts.caller(request);
      if (!account) return refused(SIGN_IN);
      const form = rawPairs(request.text());
      if (!/^\d+$/.test(form.nftId ?? '')) return refused('The order names no NFT');
      const orderId = 260_001 + orders.length;
      const createTime = localTime(new Date());
      const stage = Number(form.stage);
      orders.push({ ...form, stage, orderId, userId: account.userId, createTime, status: 0, isWrite: 0 });
      return accepted({ orderId });
    },

    'POST /order/detail.json': async request => {
      const order = named(request);
      return order ? accepted(await withVisit(order)) : refused('Unknown order');
    },

    'POST /order/list.json': async request => {
      if (!accounts.caller(request)) return refused(SIGN_IN);
      const { page = '1', size = '50' } = rawPairs(request.text());
      const listed = ordersOf(request).filter(({ status }) => status !== 0);
      const shown = listed.reverse().slice((Number(page) - 1) * Number(size), Number(page) * Number(size));
      return accepted({ totalCount: listed.length, resultList: await Promise.all(shown.map(withVisit)) });
    },

    'POST /order/order/officail/update': request => {
      const order = named(request);
      if (!order) return refused('Unknown order');
      order.status = Number(rawPairs(request.text()).status);
      return accepted();
    },
  };
}
