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

/** `rule`: an entry breaks a rule. `foreign`: the phrase is neither that of the phone's wallet nor of the account. */
export type ImportOutcome = { kind: 'imported' | 'declined' } | { kind: 'rule' | 'foreign'; message: string };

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

/** The accounts of the current vault that the phrase with this first address does not give. */
const lostAccounts = (address: string): string[] =>
  Engine.context.KeyringController.state.keyrings.flatMap(({ type, accounts }) =>
    type === KeyringTypes.hd && accounts.includes(address) ? [] : accounts,
  );

const lossOf = (account: string): string =>
  strings('accounts.remove_account_loss', {
    account: Engine.context.PreferencesController.state.identities[account]?.name ?? account,
  });

function isForeign(bound?: string): ImportOutcome {
  const mismatch = bound && `${strings('borvik.error_export_wallet_seed')}:${bound}`;
  return { kind: 'foreign', message: [mismatch, strings('login.no_way_back')].filter(Boolean).join('\n\n') };
}

/**
 * Replaces the wallet with that of the signed-in account; its further accounts are discovered afterwards. The phrase of
 * the wallet that is on the phone needs no account: it stands in for a forgotten password, and `mayReplaceWallet` gets
 * what is lost all the same. `waiting` is a log-in made while someone else's vault was locked. It is saved only once
 * that vault has been replaced.
 */
export async function importPhrase(
  { phrase, password, confirmation }: PhraseEntries,
  mayReplaceWallet: (loss?: string) => Promise<boolean>,
  waiting?: Session,
): Promise<ImportOutcome> {
  const session = waiting?.reply ?? (await readLoginData());
  if (failedSeedPhraseRequirements(phrase)) return brokenRule('seed_phrase_requirements');
  if (!isValidMnemonic(phrase)) return brokenRule('invalid_seed_phrase');

  const bound = session?.data?.address;
  const { address } = await keyringOfPhrase(phrase);
  const isOwn = accountsOfPhrase().includes(address);
  // Whoever has found a locked phone must not learn its owner's address.
  if (!isOwn && address.toLowerCase() !== bound?.toLowerCase())
    return isForeign(waiting || vaultState() !== 'locked' ? bound : undefined);

  track('WALLET_IMPORT_ATTEMPTED');
  if (!passwordRequirementsMet(password)) return brokenRule('password_length_error');
  if (password !== confirmation) return brokenRule('password_dont_match');
  const lost = lostAccounts(address);
  if (lost.length && !(await mayReplaceWallet(isOwn ? lost.map(lossOf).join('\n\n') : undefined)))
    return { kind: 'declined' };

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
