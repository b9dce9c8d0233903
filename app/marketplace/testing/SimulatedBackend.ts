import { formatEther } from 'viem/utils';
import { getContractConfig } from 'app/service/ChainConfig';
import type { SimulatedChain } from 'kit/testing/simulation/SimulatedChain';
import { COLLECTION, type MarketState } from './SimulatedMarket';

export interface Order {
  orderId: string;
  /** 0 before the reservation and after a cancel, 1 reserved. */
  status: number;
  nftId: string;
  type: string;
  collection?: string;
  visitTime: string;
}

/** The list of visits has so many on a page, whatever was asked for. */
const PAGE = 2;
/** So many blocks pass before the order book knows of an offer. */
const LAG = 3;
const OWN = getContractConfig().NFT.toLowerCase();

/** The back end keeps the orders, and reads all else from the chain. */
export class SimulatedBackend {
  readonly orders: Order[] = [];

  constructor(private readonly chain: SimulatedChain) {}

  answer(path: string, form: Record<string, unknown> = {}): unknown {
    const order = this.orders.find(({ orderId }) => orderId === String(form.orderId));
    switch (path) {
      case '/order/create.json': {
        const orderId = String(260_001 + this.orders.length);
        this.orders.push({ ...(form as unknown as Order), orderId, status: 0 });
        return { status: 0, data: { orderId } };
      }
      case '/order/detail.json':
        return order ? { status: 0, data: { ...order } } : { status: 1, message: 'Unknown order' };
      case '/order/list.json': {
        const listed = this.orders.filter(({ status }) => status).map(one => ({ ...one }));
        const start = (Number(form.page) - 1) * PAGE;
        const resultList = listed.reverse().slice(start, start + PAGE);
        return { status: 0, data: { totalCount: listed.length, resultList } };
      }
      case '/order/order/officail/update':
        order!.status = Number(form.status);
        return { status: 0 };
      case '/v2/blockchain/orderBook':
        return { data: { records: this.#offers().filter(({ stage }) => stage === form.stage) } };
      case '/stageorder/list':
        return { data: this.#packages(String(form.come)) };
      case '/institution/service':
        return { data: [] };
    }
    if (path.startsWith('/stageorder/updateStatus/')) return { status: 200 };
    throw new Error(`The back end knows no ${path}`);
  }

  get #market(): MarketState {
    return this.chain.blocks[Math.max(0, this.chain.height - LAG)].state as MarketState;
  }

  #offers() {
    const { asks, nfts } = this.#market;
    return asks
      .filter(({ tokenId, seller }) => nfts[OWN][tokenId].owner === seller && !nfts[OWN][tokenId].status)
      .map(({ tokenId, price, seller }) => ({
        ...{ stage: nfts[OWN][tokenId].stage, tokenId, address: seller, collection: OWN },
        ...{ price: formatEther(price), priceRaw: String(price) },
      }))
      .sort((one, other) => Number(one.price) - Number(other.price));
  }

  #packages(owner: string) {
    return this.#market.nfts[COLLECTION].map(({ status, stage, ...one }, tokenId) => ({
      ...{ id: `${tokenId}`, tokenId, status, stage, collection: COLLECTION, come: one.owner },
    })).filter(({ come }) => come === owner.toLowerCase());
  }
}
