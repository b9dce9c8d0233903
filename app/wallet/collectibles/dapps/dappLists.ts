/*
 * Provides the dapp menu's lists, from the service or from the copy on the phone, and the history
 * of visits. Replies and stored texts pass through shape readers first, so nonsense counts as
 * missing and does not throw. fetchDappLists stores its lists already cut into columns, and
 * readCachedDappLists expects that same nesting.
 */
import { json, list, number, record } from 'kit/shape/shapes';
import { keyValueStore } from 'platform/storage';
import { NftIndexService } from '../../NftIndexService';
import { dappEntry, type DappEntry } from './DappEntry';

/** Columns of up to three. A list that is not known is left out. */
export type DappLists = Partial<Record<'hotList' | 'newList', DappEntry[][]>>;

const COLUMN = 3;
const MOST_STORED = 1_000_000;
/**
 * Pairs a list's name in the reply with the prefix of its storage key: the hot list of chain 56 is
 * kept under 'dappHostList56'. Writing and reading share these pairs, and a changed prefix would
 * leave existing copies unread.
 */
const cachePrefixes = [
  ['hotList', 'dappHostList'],
  ['newList', 'dappNewList'],
] as const;

const entries = list(dappEntry, 120);
const menuReply = record({ code: number, data: record({ hotList: entries, newList: entries }) });

/**
 * Seven entries give ceil(7 / 3) = 3 columns, the last with one entry; no entries give no columns.
 */
const inColumns = (all: DappEntry[]) =>
  Array.from({ length: Math.ceil(all.length / COLUMN) }, (_, at) =>
    all.slice(at * COLUMN, (at + 1) * COLUMN),
  );

const loading: DappEntry = {
  description_en: 'loading...',
  description_cn: '加载中...',
  description_jp: 'ロード中...',
};
/**
 * Four columns of three. Built once, so the placeholders can be recognized by identity.
 */
export const placeholderColumns = inColumns(Array.from({ length: 4 * COLUMN }, () => loading));

const readStored = (key: string) => keyValueStore.getItem(key).catch(() => null);

/** The chain's lists from the menu service, kept for the next visit. None after a failure. */
export async function fetchDappLists(chainId: string): Promise<DappLists> {
  const reply = menuReply(await NftIndexService.getNftPageData(chainId).catch(() => undefined));
  const lists: DappLists = {};
  for (const [name, prefix] of cachePrefixes) {
    const found = reply?.code === 1 && reply.data?.[name];
    // Skips a list when the code is not 1 or the list is unreadable. An empty list is a valid
    // answer and passes.
    if (!found) continue;
    lists[name] = inColumns(found);
    // An empty list is returned but not stored, so the last filled copy stays. The write is not
    // awaited, and its failure does not affect the result.
    if (found.length)
      keyValueStore.setItem(prefix + chainId, JSON.stringify(lists[name])).catch(() => undefined);
  }
  return lists;
}

export async function readCachedDappLists(chainId: string): Promise<DappLists> {
  const lists: DappLists = {};
  for (const [name, prefix] of cachePrefixes) {
    const columns = json(list(entries), MOST_STORED)(await readStored(prefix + chainId));
    if (columns?.length) lists[name] = columns;
  }
  return lists;
}

/** The dapps that were last opened on the chain, newest first. */
export const readDappHistory = async (chainId: string): Promise<DappEntry[]> =>
  json(entries)(await readStored(`dappViewHistory${chainId}`))?.reverse() ?? [];
