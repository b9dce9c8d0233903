import {
  decodeTransferData,
  getTransactionActionKey,
  isCollectibleAddress,
  SEND_TOKEN_ACTION_KEY,
} from 'app/engine/transactionData';
import type { TransactionParams, TransactionRecord } from 'kit/transactions/TransactionRecord';

interface Kind {
  key: string;
  /** What `transfer` moves is one collectible, not an amount of tokens. */
  isCollectible: boolean;
}

const known = new WeakMap<TransactionParams, Promise<Kind>>();

/** What a transaction does. The node is asked once, however often its row scrolls by or a price changes. */
export function lookUpKind(tx: TransactionRecord, chainId: string, isListedToken: boolean): Promise<Kind> {
  let kind = known.get(tx.transaction);
  if (!kind) {
    known.set(tx.transaction, (kind = ask(tx, chainId, isListedToken)));
    kind.catch(() => known.delete(tx.transaction));
  }
  return kind;
}

async function ask(tx: TransactionRecord, chainId: string, isListedToken: boolean): Promise<Kind> {
  const key = await getTransactionActionKey(tx, chainId);
  if (key !== SEND_TOKEN_ACTION_KEY || isListedToken) return { key, isCollectible: false };
  const { to = '', data = '' } = tx.transaction;
  const [, id] = decodeTransferData('transfer', data);
  return { key, isCollectible: await isCollectibleAddress(to, id).catch(() => false) };
}
