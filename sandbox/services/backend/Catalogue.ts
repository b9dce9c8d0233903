import { zeroAddress, type Address } from 'viem';
import { contractAt } from '../../contracts/deploy';
import type { Market } from '../../market/openMarket';
import type { Chain } from '../../startChain';

export interface Institution {
  id: number;
  logo: string;
  institutionName: string;
  introduction: string;
  /** The owner of its collection. */
  insWalletAddress: Address;
}

/** Its texts and pictures go out as they stand. */
export interface Product extends Record<string, unknown> {
  productId: number;
  institutionId: number;
  /** In the institution's collection. */
  stage?: number;
  productPrice: number;
  /** How many were put on sale; those that are sold since are counted on the chain. */
  inventory: number;
}

/** The institutions and products of one world. Whatever is added to the two lists is in the shop. */
export class Catalogue {
  readonly institutions: Institution[] = [];
  readonly products: Product[] = [];
  /** Submitted and not yet on sale: they are found by their id, and stand in no list. */
  readonly drafts: Product[] = [];

  constructor(
    private readonly chain: Chain,
    private readonly market: Market,
  ) {}

  /** As the app gets it, with the collection that the factory knows for its wallet. */
  async institutionEntity(institution: Institution) {
    const [collection] = await this.market.factory.read<[Address]>(
      'ownerToCollection',
      institution.insWalletAddress,
    );
    return { ...institution, insCollectionAddr: collection === zeroAddress ? '' : collection };
  }

  /** A product with what is left of it, and its institution. */
  async entry(product: Product) {
    const institution = this.institutions.find(({ id }) => id === product.institutionId)!;
    const institutionEntity = await this.institutionEntity(institution);
    const sold = await this.sold(institutionEntity.insCollectionAddr, product.stage);
    return { product: { ...product, inventory: Math.max(0, product.inventory - sold) }, institutionEntity };
  }

  productsOf(institutionId: number) {
    const own = this.products.filter(product => product.institutionId === institutionId);
    return Promise.all(own.map(async product => (await this.entry(product)).product));
  }

  private async sold(collection: string, stage?: number) {
    if (!collection || !stage) return 0;
    const contract = contractAt(this.chain, 'Collection', collection as Address);
    const [, , , count] = await contract.read<[string, bigint, bigint, bigint]>('stageRecords', stage);
    return Number(count);
  }
}
