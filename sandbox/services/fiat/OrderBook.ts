import { randomUUID } from 'node:crypto';
import { parseUnits, toHex, zeroAddress, type Address, type Hex } from 'viem';
import { contractAt, transact } from '../../contracts/deploy';
import { json, notFound, type Handler } from '../../Service';
import { GIVER } from '../../settleChain';
import type { World } from '../../World';
import { dollars } from '../prices';

export interface Purchase {
  wallet: Address;
  chainId: number;
  /** The symbol of what is bought. */
  crypto: string;
  /** The code of the currency that is paid in. */
  fiat: string;
  /** Fees included. */
  amount: number;
  fee: number;
}

const STATUSES = ['PENDING', 'COMPLETED', 'FAILED', 'CANCELLED'] as const;
type Status = (typeof STATUSES)[number];

export type Order<Extra = object> = Purchase &
  Extra & { id: string; createdAt: number; status: Status; isHeld: boolean; txHash?: Hex };

/** An order that is not held completes after this many milliseconds, when it is next asked for. */
const PROCESSING_TIME = 8000;

/** What one unit of a coin or currency is worth in another. */
export const priceOf = (what: string, currency: string) =>
  dollars[what.toLowerCase()] / dollars[currency.toLowerCase()];

export const cryptoAmountOf = ({ amount, fee, crypto, fiat }: Purchase) =>
  Number(((amount - fee) / priceOf(crypto, fiat)).toFixed(6));

/** The coin and the tokens that are for sale on a chain. */
export function assetsOf({ chains }: World, chainId: number) {
  const { ticker, tokens } = chains[chainId];
  const coin = {
    address: zeroAddress,
    symbol: ticker,
    name: ticker === 'ETH' ? 'Ether' : ticker,
    decimals: 18,
  };
  return [coin, ...tokens.filter(({ symbol }) => ['BUSD', 'USDT', 'SIX', 'USDC', 'DAI'].includes(symbol))];
}

/** The orders of one seller. Completing one pays the buyer on the chain. */
export class OrderBook<Extra = object> {
  private readonly orders = new Map<string, Order<Extra>>();
  private readonly settling = new Map<string, Promise<void>>();

  constructor(private readonly world: World) {}

  /** A held order stays pending until `POST /settle`. */
  add(purchase: Purchase & Extra, isHeld = false): Order<Extra> {
    const order = {
      ...purchase,
      id: randomUUID(),
      createdAt: Date.now(),
      status: 'PENDING' as const,
      isHeld,
    };
    this.orders.set(order.id, order);
    return order;
  }

  /** Answers with the order in the seller's own form. */
  async tell(id: string | null, asReply: (order: Order<Extra>) => unknown) {
    const order = this.find(id);
    if (!order) return notFound();
    if (!order.isHeld && Date.now() - order.createdAt > PROCESSING_TIME)
      await this.settle(order, 'COMPLETED');
    return asReply(order);
  }

  /** For testers: `{id, status}` ends an order, by default as "COMPLETED". */
  readonly settleRoute: Handler = async request => {
    const { id, status = 'COMPLETED' } = request.json<{ id: string; status?: Status }>();
    const order = this.find(id);
    if (!order) return notFound();
    if (!STATUSES.includes(status)) return json({ error: `status is one of ${STATUSES.join(', ')}` }, 400);
    await this.settle(order, status);
    return order;
  };

  /** The aggregator puts the seller's path before an id. */
  private find(id: string | null) {
    return this.orders.get(id?.split('/').at(-1) ?? '');
  }

  /** Once for each order, however many ask at the same time. */
  private settle(order: Order<Extra>, status: Status) {
    const end = async () => {
      if (status === 'COMPLETED') order.txHash = await this.deliver(order);
      order.status = status;
    };
    if (!this.settling.has(order.id)) this.settling.set(order.id, end());
    return this.settling.get(order.id);
  }

  private async deliver(order: Purchase): Promise<Hex> {
    const chain = this.world.chains[order.chainId];
    const { address, decimals } = assetsOf(this.world, order.chainId).find(
      ({ symbol }) => symbol === order.crypto,
    )!;
    const units = parseUnits(cryptoAmountOf(order).toFixed(6), decimals);
    if (address !== zeroAddress)
      return contractAt(chain, 'ERC20', address, GIVER).write('transfer', order.wallet, units);
    return (await transact(chain, { from: GIVER, to: order.wallet, value: toHex(units) })).transactionHash;
  }
}
