import { getTransactionActionKey, isCollectibleAddress } from 'app/engine/classifyTransaction';
import { readSoleCall } from 'app/engine/transactionData';
import type { TransactionParams, TransactionRecord } from 'kit/transactions/TransactionRecord';

interface Kind {
  key: string;
  /** What a token call moves is one collectible, not an amount of tokens. */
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
  const call = readSoleCall(tx.transaction);
  if (!call || isListedToken) return { key, isCollectible: false };
  if (call.pieces) return { key, isCollectible: true };
  // Tokens are rarely moved in their owner's name, so a silent node leaves such a call a collectible's.
  const isCollectible = isCollectibleAddress(call.token, String(call.amount));
  return { key, isCollectible: await isCollectible.catch(() => !!call.owner) };
}
