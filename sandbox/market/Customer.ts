import { maxUint256, type Address } from 'viem';
import { contractAt, type Contract } from '../contracts/deploy';
import type { WorldChain } from '../World';
import type { Market } from './openMarket';

/** Acts and looks on the chain for one address, without the app. For tests; the address needs no key. */
export class Customer {
  readonly market: Market;

  constructor(
    readonly chain: WorldChain,
    readonly address: Address,
  ) {
    this.market = chain.market!;
  }

  lmr(): Promise<bigint> {
    return this.market.lmr.read('balanceOf', this.address);
  }

  /** How many transactions it has sent, the pending ones too. */
  async sent(): Promise<number> {
    return Number(await this.chain.rpc('eth_getTransactionCount', this.address, 'pending'));
  }

  /** Its service NFTs, or those in an institution's collection. */
  async nfts(contract = this.market.cell) {
    const count = Number(await contract.read('balanceOf', this.address));
    return Promise.all(
      Array.from({ length: count }, async (_, index) => {
        const id = await contract.read<bigint>('tokenOfOwnerByIndex', this.address, index);
        const [, status, stage] = await contract.read<bigint[]>('getDetailByTokenId', id);
        return { id: String(id), status: Number(status), stage: Number(stage) };
      }),
    );
  }

  /** A service NFT as a present, with its points. Gives its id. */
  async getNft(stage: number): Promise<string> {
    await this.market.cell.write('mint', this.address, stage);
    return String(await this.market.cell.read('totalSupply'));
  }

  /** The collection of an institution of the first stock, counted from 0. */
  async collection(index = 0): Promise<Contract> {
    return contractAt(
      this.chain,
      'Collection',
      await this.market.factory.read('queryCollectionByIndex', index),
    );
  }

  /** Buys a product of an institution. Gives the id of the NFT. */
  async buyPackage(collection: Contract, stage = 1): Promise<string> {
    const { lmr, factory } = this.market;
    await lmr.send(this.address, 'approve', factory.address, maxUint256);
    await factory.send(this.address, 'mint', collection.address, stage);
    return String(await collection.read('totalSupply'));
  }

  /** Offers one of its service NFTs for a price in minimal units. */
  async offer(id: string, price: bigint): Promise<void> {
    const { lmr, cell, manager, ask, erc721Helper } = this.market;
    await cell.send(this.address, 'setApprovalForAll', erc721Helper.address, true);
    await manager.send(this.address, 'setApprovalForModule', ask.address, true);
    await ask.send(this.address, 'createAsk', cell.address, id, price, lmr.address, this.address);
  }
}
