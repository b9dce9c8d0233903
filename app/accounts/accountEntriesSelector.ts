import { createSelector } from 'reselect';
import { toChecksumAddress } from 'app/engine/addresses';
import type { RootState } from 'app/store/RootState';
import { KeyringTypes } from 'kit/keyrings/KeyringTypes';

export interface AccountListEntry {
  /** Checksummed. */
  address: string;
  /** Hexadecimal wei. Undefined until the balance has loaded. */
  balance?: string;
  isImported: boolean;
  isQRHardware: boolean;
}

/** The accounts that have a name, in the order of the vault. */
export const accountEntriesSelector = createSelector(
  ({ engine }: RootState) => engine.backgroundState.KeyringController.keyrings,
  ({ engine }: RootState) => engine.backgroundState.PreferencesController.identities,
  ({ engine }: RootState) => engine.backgroundState.AccountTrackerController.accounts,
  (keyrings, identities, balances): AccountListEntry[] => {
    const entries = new Map<string, AccountListEntry>();
    for (const { type, accounts } of keyrings)
      for (const address of accounts.map(toChecksumAddress))
        if (identities[address] && !entries.has(address))
          entries.set(address, {
            address,
            balance: balances[address]?.balance,
            isImported: type === KeyringTypes.simple,
            isQRHardware: type === KeyringTypes.qr,
          });
    return [...entries.values()];
  },
);
