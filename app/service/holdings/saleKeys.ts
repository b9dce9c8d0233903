import { digits, json, record, required } from 'kit/shape/shapes';
import { keyValueStore } from 'platform/storage';

type TokenId = string | number | bigint;

interface Sale {
  /** In wei. */
  price: string;
  /** The newest block when the offer was made. Missing for the oldest entries, which hold only the price. */
  block?: string;
}

const ownerKey = (owner: string) => `sale/${owner.toLowerCase()}/`;
const saleKey = (owner: string, tokenId: TokenId) => ownerKey(owner) + String(tokenId);

const sale = record({ price: required(digits), block: digits });
const readSale = json<Sale>(value => {
  const price = digits(value);
  return price ? { price } : sale(value);
});

/** What this phone remembers of its own listings: one entry for each NFT on offer. */
export const saleKeys = {
  remember: (owner: string, tokenId: TokenId, { price, block }: Sale) =>
    keyValueStore.setItem(saleKey(owner, tokenId), JSON.stringify({ price, block })),

  forget: (owner: string, tokenId: TokenId) => keyValueStore.removeItem(saleKey(owner, tokenId)),

  /** All that an owner has listed, by token id. */
  async read(owner: string): Promise<Map<string, Sale>> {
    const start = ownerKey(owner);
    const sales = new Map<string, Sale>();
    for (const key of await keyValueStore.getAllKeys()) {
      const found = key.startsWith(start) && readSale(await keyValueStore.getItem(key));
      if (found) sales.set(key.slice(start.length), found);
    }
    return sales;
  },
};
