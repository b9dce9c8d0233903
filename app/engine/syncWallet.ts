import { toChecksumAddress } from 'app/engine/addresses';
import type { EngineContext } from 'app/engine/createControllers';
import type { BuiltInNetwork } from 'kit/controllers/NetworksChainId';
import type { Identity, PreferencesState } from 'kit/controllers/PreferencesController';
import type { TokensState } from 'kit/controllers/TokensController';
import type { TransactionParams, TransactionStatus } from 'kit/transactions/TransactionRecord';

/** The other device's wallet. Addresses in `accounts` are checksummed. */
export interface SyncPayload {
  accounts: { hd: string[]; simpleKeyPair: string[] };
  preferences: Partial<PreferencesState> & { identities: Record<string, Identity>; selectedAddress: string };
  network: { provider: { type: string } };
  transactions: {
    id: string | number;
    vexelNetworkId: string;
    origin?: string;
    status: string;
    time: number;
    hash?: string;
    rawTx?: string;
    txParams: TransactionParams;
  }[];
  /** Recovery phrase. */
  seed: string;
  /** Password of this wallet. */
  pass: string;
  /** Private keys. */
  importedAccounts?: string[];
  tokens: Pick<TokensState, 'allTokens' | 'allIgnoredTokens'>;
}

export async function syncWallet(context: EngineContext, payload: SyncPayload): Promise<true> {
  const { KeyringController, PreferencesController } = context;
  const { accounts, network, pass, preferences, seed, tokens, transactions } = payload;

  await context.NetworkController.setProviderType(network.provider.type as BuiltInNetwork);
  await KeyringController.createNewVaultAndRestore(pass, seed);
  for (let index = 1; index < accounts.hd.length; index++) await KeyringController.addNewAccount();
  for (const key of payload.importedAccounts ?? [])
    await KeyringController.importAccountWithStrategy('privateKey', [key]);
  context.TokensController.update({
    allTokens: tokens.allTokens,
    allIgnoredTokens: tokens.allIgnoredTokens,
  });

  const known = new Set([...accounts.hd, ...accounts.simpleKeyPair]);
  const identities = Object.entries(preferences.identities)
    .map(([address, identity]) => [toChecksumAddress(address), identity] as const)
    .filter(([address]) => known.has(address))
    .map(([address, identity]) => [address, { ...identity, address, importTime: Date.now() }]);
  PreferencesController.update({ ...preferences, identities: Object.fromEntries(identities) });
  const selected = toChecksumAddress(preferences.selectedAddress);
  PreferencesController.setSelectedAddress(accounts.hd.includes(selected) ? selected : accounts.hd[0]);

  context.TransactionController.update({
    transactions: transactions.map(({ id, vexelNetworkId, origin, status, time, hash, rawTx, txParams }) => ({
      id: String(id),
      networkID: vexelNetworkId,
      chainId: vexelNetworkId,
      origin,
      status: status as TransactionStatus,
      time,
      transactionHash: hash,
      rawTx,
      transaction: { ...txParams },
    })),
  });
  return true;
}
