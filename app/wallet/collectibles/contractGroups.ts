import { isValidAddress } from 'app/engine/addresses';
import { toLowerCaseEquals } from 'app/engine/general';
import type { Collectible, CollectibleContract } from 'kit/controllers/CollectiblesController';

export interface GroupItem extends Omit<Collectible, 'standard'> {
  standard?: string;
  favorite?: boolean;
  isCurrentlyOwned?: boolean;
}

/** The collectibles of one contract, as a row draws them and the collection's page gets them. */
export interface ContractGroup extends CollectibleContract {
  assetContractType?: string;
  avatar: string | false;
  items: GroupItem[];
}

/** The stored collectibles of one contract. */
export const itemsOf = (contract: string, collectibles: Collectible[]): Collectible[] =>
  collectibles.filter(item => toLowerCaseEquals(item.address, contract) && item.tokenId !== 'undefined');

/** One group for each contract that the wallet keeps. */
export function storedGroups(contracts: CollectibleContract[], collectibles: Collectible[]): ContractGroup[] {
  return contracts.map(contract => {
    const items = itemsOf(contract.address, collectibles);
    return { ...contract, items, avatar: items.filter(item => item.image).pop()?.image ?? false };
  });
}

const listOf = (value: unknown): any[] => (Array.isArray(value) ? value : []);
const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

/**
 * Returns an empty list unless both address and id are valid. A large id that came as a number has lost digits and is
 * invalid.
 */
function piece(address: unknown, id: unknown): Pick<Collectible, 'address' | 'tokenId'>[] {
  const tokenId = Number.isSafeInteger(id) ? String(id) : (textOf(id) ?? '');
  return isValidAddress(address) && /^(\d+|0x[\da-f]+)$/i.test(tokenId)
    ? [{ address, tokenId: BigInt(tokenId).toString() }]
    : [];
}

/** What makes sense in a reply of Moralis. */
export const moralisPieces = (reply: any) =>
  listOf(reply?.result).flatMap(entry => piece(entry?.token_address, entry?.token_id));

/** What makes sense in a reply of NFTScan. */
export function nftScanGroups(reply: any): ContractGroup[] {
  const entries = Number(reply?.code) === 200 ? listOf(reply.data) : [];
  return entries
    .filter(entry => isValidAddress(entry?.contract_address))
    .map(entry => {
      const items = listOf(entry.assets).flatMap(asset =>
        piece(asset?.contract_address, asset?.token_id).map(found => ({
          ...found,
          favorite: false,
          isCurrentlyOwned: true,
          name: textOf(asset.name),
          description: '',
          image: textOf(asset.image_uri),
          standard: textOf(asset.erc_type),
        })),
      );
      const name = textOf(entry.contract_name);
      return {
        name,
        address: entry.contract_address,
        symbol: name,
        assetContractType: items[0]?.standard ?? 'erc721',
        avatar: items[0]?.image ?? false,
        items,
      };
    });
}

/** The groups with only those items that pass; one that loses all of them goes too. */
export const keepItems = (groups: ContractGroup[], passes: (item: GroupItem) => boolean): ContractGroup[] =>
  groups.flatMap(group => {
    const items = group.items.filter(passes);
    if (items.length === group.items.length) return group;
    return items.length ? { ...group, items, avatar: items[0].image ?? false } : [];
  });
