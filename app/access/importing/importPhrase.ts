import { track } from 'app/analytics/track';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { readLoginData } from 'app/service/accountSession';
import { StorageKeys } from 'app/StorageKeys';
import { KeyringTypes } from 'kit/keyrings/KeyringTypes';
import { keyValueStore } from 'platform/storage';
import { endSession, keepSession, type Session } from '../account/session';
import { keyringOfPhrase } from '../keyringOfPhrase';
import { PasswordKeychain } from '../PasswordKeychain';
import { passwordRequirementsMet } from '../passwords';
import { failedSeedPhraseRequirements, isValidMnemonic } from '../phrases';
import { restoreWallet } from '../replaceWallet';
import { accountsOfPhrase, vaultState } from '../vault';
import { discoverFundedAccounts } from './discoverFundedAccounts';

interface PhraseEntries {
  phrase: string;
  password: string;
  confirmation: string;
}

/** `rule`: an entry breaks a rule. `account`: the phrase is not that of the account that is signed in. */
export type ImportOutcome =
  { kind: 'imported' | 'declined' | 'signed out' } | { kind: 'rule' | 'account'; message: string };

const trackFailure = (error_type: string) =>
  track('WALLET_SETUP_FAILURE', { wallet_setup_type: 'import', error_type });

function brokenRule(name: string): ImportOutcome {
  const message = strings(`import_from_seed.${name}`);
  trackFailure(message);
  return { kind: 'rule', message };
}

export function reportImportFailure(error: unknown): void {
  void AppLogger.log('Error with seed phrase import', error);
  trackFailure(String(error));
}

/** Whether the current vault holds keys that importing the phrase with this first address would not restore. */
const losesKeys = (address: string): boolean =>
  Engine.context.KeyringController.state.keyrings.some(({ type, accounts }) =>
    type === KeyringTypes.hd ? !accounts.includes(address) : accounts.length > 0,
  );

/**
 * Replaces the wallet with that of the signed-in account; its further accounts are discovered afterwards. The phrase of
 * the wallet that is on the phone needs no account: it stands in for a forgotten password. `waiting` is a log-in made
 * while someone else's vault was locked. It is saved only once that vault has been replaced.
 */
export async function importPhrase(
  { phrase, password, confirmation }: PhraseEntries,
  mayReplaceWallet: () => Promise<boolean>,
  waiting?: Session,
): Promise<ImportOutcome> {
  const session = waiting?.reply ?? (await readLoginData());
  const ownAccounts = accountsOfPhrase();
  if (!session && !ownAccounts.length) return { kind: 'signed out' };
  if (failedSeedPhraseRequirements(phrase)) return brokenRule('seed_phrase_requirements');
  if (!isValidMnemonic(phrase)) return brokenRule('invalid_seed_phrase');

  const bound = session?.data?.address ?? '';
  const { address } = await keyringOfPhrase(phrase);
  if (!ownAccounts.includes(address) && address.toLowerCase() !== bound.toLowerCase()) {
    // Whoever has found a locked phone must not learn its owner's address.
    if (!waiting && vaultState() === 'locked') return brokenRule('invalid_seed_phrase');
    if (!session) return { kind: 'signed out' };
    return { kind: 'account', message: `${strings('borvik.error_export_wallet_seed')}:${bound}` };
  }

  track('WALLET_IMPORT_ATTEMPTED');
  if (!passwordRequirementsMet(password)) return brokenRule('password_length_error');
  if (password !== confirmation) return brokenRule('password_dont_match');
  if (losesKeys(address) && !(await mayReplaceWallet())) return { kind: 'declined' };

  const biometry = await PasswordKeychain.getSupportedBiometryType().catch(() => null);
  // No password stays in the keychain after an import.
  await keyValueStore.setItem(StorageKeys.BIOMETRY_CHOICE_DISABLED, StorageKeys.TRUE);
  if (waiting) await endSession();
  await restoreWallet(password, phrase, { phraseBackedUp: true });
  if (waiting) await keepSession(waiting);
  track('WALLET_IMPORTED', { biometrics_enabled: !!biometry });
  track('WALLET_SETUP_COMPLETED', { wallet_setup_type: 'import', new_wallet: false });
  discoverFundedAccounts().catch(reportImportFailure);
  return { kind: 'imported' };
}
