import { readTokenCalls } from 'app/engine/transactionData';
import { TxTypeConstants } from 'app/engine/TransactionStatuses';
import type { KeyringController } from 'kit/controllers/KeyringController';
import type { PreferencesController } from 'kit/controllers/PreferencesController';
import type { TransactionController } from 'kit/controllers/TransactionController';
import { RpcError } from 'kit/rpc/errors';
import type { EndRequest } from 'kit/rpc/NetworkProvider';
import type { RpcRequest } from 'kit/rpc/Provider';
import type { TransactionInput } from 'kit/transactions/normalizeTransaction';
import { WalletDevice } from 'kit/transactions/WalletDevice';

const UNAUTHORIZED = 4100;
const INVALID_PARAMS = -32602;

/**
 * Asks the user to approve a page's transaction, and answers the request with its hash. A missing origin or the
 * wallet's own is refused, because such transactions can skip the approval sheet.
 */
export async function answerSendTransaction(
  transactions: Pick<TransactionController, 'addTransaction'>,
  request: RpcRequest,
  end: EndRequest,
): Promise<void> {
  try {
    const { origin, params = [], id } = request;
    if (!origin || origin === TxTypeConstants.VXM)
      throw new RpcError('A transaction must name the page that asks for it', UNAUTHORIZED);
    const { result } = await transactions.addTransaction(
      readTransaction(params[0]),
      origin,
      WalletDevice.VX_MOBILE,
      id === undefined ? undefined : String(id),
    );
    end(undefined, await result);
  } catch (error) {
    end(error);
  }
}

const dataFields = [
  'from',
  'to',
  'value',
  'data',
  'gas',
  'gasPrice',
  'maxFeePerGas',
  'maxPriorityFeePerGas',
] as const;

/** Copies only the allowed fields. The nonce, the chain and internal flags are set by the wallet. */
function readTransaction(params: unknown): TransactionInput {
  if (!params || typeof params !== 'object') throw new RpcError('The transaction is missing', INVALID_PARAMS);
  const { input, ...given } = params as Record<string, unknown>;
  // Some pages send the call data as `input`. Ignoring it would turn a contract call into a plain payment.
  const call = String((given.data !== '0x' && given.data) || input || '');
  // Compilers give a contract's code without the prefix.
  const data = /^0x/i.test(call) ? call : `0x${call}`;
  const fields: Record<string, unknown> = { ...given, data };
  // The sheet could not show such a call, and the page would take its refusal for the user's.
  try {
    readTokenCalls({ to: given.to as string, data });
  } catch (error) {
    throw new RpcError((error as Error).message, INVALID_PARAMS);
  }
  return Object.fromEntries(dataFields.map(field => [field, fields[field]]));
}

export interface HostPermissions {
  privacyMode: boolean;
  /** Whether block explorers may be asked; yes if absent. */
  thirdPartyApiMode?: boolean;
  approvedHosts: Record<string, unknown>;
}

/** The selected account, for pages that may see it. */
export function answerAccounts(
  wallet: {
    keyring: Pick<KeyringController, 'isUnlocked'>;
    preferences: Pick<PreferencesController, 'state'>;
    getPermissions(): HostPermissions;
  },
  { hostname }: RpcRequest,
  end: EndRequest,
): void {
  const { selectedAddress } = wallet.preferences.state;
  const { privacyMode, approvedHosts } = wallet.getPermissions();
  const isAllowed = !privacyMode || (hostname !== undefined && Object.hasOwn(approvedHosts, hostname));
  end(undefined, wallet.keyring.isUnlocked() && selectedAddress && isAllowed ? [selectedAddress] : []);
}
