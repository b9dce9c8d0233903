import { digits, json } from 'kit/shape/shapes';
import { keyValueStore } from 'platform/storage';

type TokenId = string | number | bigint;

const ownerKey = (owner: string) => `sale/${owner.toLowerCase()}/`;
const saleKey = (owner: string, tokenId: TokenId) => ownerKey(owner) + String(tokenId);

/** What this phone remembers of its own listings: one entry for each NFT on offer, which holds its price in wei. */
export const saleKeys = {
  remember: (owner: string, tokenId: TokenId, priceWei: string | bigint) =>
    keyValueStore.setItem(saleKey(owner, tokenId), JSON.stringify(String(priceWei))),

  forget: (owner: string, tokenId: TokenId) => keyValueStore.removeItem(saleKey(owner, tokenId)),

  /** The prices of all that an owner has listed, by token id. */
  async read(owner: string): Promise<Map<string, string>> {
    const start = ownerKey(owner);
    const prices = new Map<string, string>();
    for (const key of await keyValueStore.getAllKeys()) {
      const price = key.startsWith(start) && json(digits)(await keyValueStore.getItem(key));
      if (price) prices.set(key.slice(start.length), price);
    }
    return prices;
  },
};
