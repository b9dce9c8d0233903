import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { TextError } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { isAccepted, isRefused, type ApiFailure, type StatusEnvelope } from 'app/service/replies';
import { ServiceApi } from 'app/service/ServiceApi';
import { WrongPasswordError } from 'kit/keyrings/vaultErrors';
import { unlock } from '../login/openWallet';
import { passwordRequirementsMet } from '../passwords';
import { restoreWallet } from '../replaceWallet';
import { ownsAddress, vaultExists, vaultState } from '../vault';
import { nextStep, type AccountKey } from './nextStep';
import {
  dropInstalledWallets,
  findPreparedWallet,
  prepareWallet,
  type PreparedWallet,
} from './preparedWallets';
import { endSession, keepSession, type Session } from './session';

/** What an account or its back end refuses. */
export class AccountError extends TextError {}

/** The `refusal` text is used only for a clear rejection, so that a network error is not blamed on the user's input. */
function failure(reply: StatusEnvelope | ApiFailure, refusal: string): AccountError {
  if (!isRefused(reply)) return new AccountError(strings('kelda.wallet.server_unreachable'));
  return new AccountError(reply.message ? `${refusal},${reply.message}` : refusal);
}

/** The callbacks through which registration and log-in interact with the screen. */
export interface User {
  /** Shows which step is running. */
  progress(text: string): void;
  /** Asks whether the existing wallet may be replaced by a new one. */
  mayReplaceWallet(): Promise<boolean>;
  /** Asks for the vault's password when it differs from the account's. Null if the user does not know it. */
  askWalletPassword(): Promise<string | null>;
  /** True once the user has cancelled. A response that arrives after that changes nothing on the phone. */
  hasLeft(): boolean;
}

/**
 * The screen to show next. At "import" the user is not signed in yet: the session is saved only after the account's
 * phrase has been imported.
 */
export type Arrival = { at: 'backup' | 'home' } | { at: 'import'; session: Session };

export interface Credentials {
  email: string;
  password: string;
}

export interface Registration extends Credentials {
  confirmation: string;
  /** From the e-mail. */
  code: string;
  /** The inviter's code, or empty. */
  invitation: string;
}

/**
 * Registers a new account with a new wallet. Returns undefined if the user cancelled or chose to keep the existing
 * wallet.
 */
export async function register(entries: Registration, user: User): Promise<Arrival | undefined> {
  const { email, password, code, invitation } = entries;
  const mayInstall = askOnce(user);
  if (!(await mayInstall())) return undefined;
  user.progress(strings('kelda.wallet.not_quit_halfway'));
  const wallet = await prepare(entries, user);
  let reply = await ServiceApi.userRegister({
    email: email.trim(),
    address: wallet.address,
    password,
    captcha: code.trim(),
    captchaCode: invitation.trim(),
  });
  if (isRefused(reply)) {
    // An earlier try, whose answer got lost, may have made the account.
    const earlier = await ServiceApi.userLogin({ email: email.trim(), passwd: password });
    if (isAccepted(earlier) && earlier.data?.address?.toLowerCase() === wallet.address.toLowerCase())
      reply = earlier;
  }
  if (!isAccepted(reply)) throw failure(reply, strings('kelda.wallet.server_response_err'));
  return (await mayInstall()) ? install(wallet, password, { reply, email }) : undefined;
}

/** Signs in. An account without a wallet gets a new one, as with `register`. */
export async function logIn(entries: Credentials, user: User): Promise<Arrival | undefined> {
  const { email, password } = entries;
  user.progress(strings('kelda.wallet.loading'));
  const reply = await ServiceApi.userLogin({ email: email.trim(), passwd: password });
  if (!isAccepted(reply)) throw failure(reply, strings('kelda.wallet.login_failed'));
  const address = reply.data?.address;
  // A damaged answer must not pass for an account that has no wallet yet, which would get another one.
  if (address === undefined) throw new AccountError(strings('kelda.wallet.server_response_err'));
  const session = { reply, email };
  const { key, prepared } = await findKey(address, password);
  if (user.hasLeft()) return undefined;

  switch (nextStep(vaultState(), key)) {
    case 'bind a new wallet':
      return bindNewWallet(entries, session, user);
    case 'install the prepared wallet':
      return prepared && (await askOnce(user)()) ? install(prepared, password, session) : undefined;
    case 'enter':
      await enter(session);
      return { at: 'home' };
    case 'unlock, else import':
      return (await unlockAndEnter(password, session)) ? { at: 'home' } : { at: 'import', session };
    case 'unlock, else ask': {
      if (await unlockAndEnter(password, session)) return { at: 'home' };
      const walletPassword = await user.askWalletPassword();
      if (walletPassword === null) return { at: 'import', session };
      if (await unlockAndEnter(walletPassword, session)) return { at: 'home' };
      throw new AccountError(strings('login.invalid_password'));
    }
  }
}

async function findKey(
  address: string,
  password: string,
): Promise<{ key: AccountKey; prepared?: PreparedWallet }> {
  if (!address) return { key: 'unbound' };
  if (ownsAddress(address)) return { key: 'in the vault' };
  const prepared = await findPreparedWallet(address, password);
  return { key: prepared ? 'prepared' : 'elsewhere', prepared };
}

/** Asks before replacing the vault, and asks again only if the vault has changed while the request was in flight. */
function askOnce(user: User): () => Promise<boolean> {
  let agreed: string | undefined;
  return async () => {
    const { vault } = Engine.context.KeyringController.state;
    if (user.hasLeft() || (vault && vault !== agreed && !(await user.mayReplaceWallet()))) return false;
    agreed = vault;
    return true;
  };
}

async function prepare({ email, password }: Credentials, user: User): Promise<PreparedWallet> {
  user.progress(strings('kelda.wallet.wallet_creating'));
  const { address } = await prepareWallet(email.trim(), password);
  user.progress(strings('kelda.wallet.verify_mnemonic'));
  const readBack = await findPreparedWallet(address, password);
  if (!readBack) throw new AccountError(strings('kelda.wallet.faled_export_mnemonic'));
  user.progress(strings('kelda.wallet.loading'));
  return readBack;
}

async function bindNewWallet(entries: Credentials, { reply, email }: Session, user: User) {
  // The log-in screen would reject this password, which would lock the user out.
  if (!passwordRequirementsMet(entries.password))
    throw new AccountError(strings('kelda.wallet.min_passwrod_greater8'));
  const mayInstall = askOnce(user);
  if (!(await mayInstall())) return undefined;
  const wallet = await prepare(entries, user);
  const { address } = wallet;
  if (!isAccepted(await ServiceApi.bindAddress({ address, email: email.trim() })))
    throw new AccountError(strings('kelda.wallet.bind_address_error'));
  const session = { reply: { ...reply, data: { ...reply.data, address } }, email };
  return (await mayInstall()) ? install(wallet, entries.password, session) : undefined;
}

/**
 * Installs the prepared wallet. The old session ends first, so that it is never paired with the new wallet if the app
 * is killed midway.
 */
async function install({ phrase }: PreparedWallet, password: string, session: Session): Promise<Arrival> {
  await endSession();
  await restoreWallet(password, phrase, { phraseBackedUp: false });
  await keepSession(session);
  // The account has its wallet. What is left over goes after the next unlock.
  await dropInstalledWallets().catch(AppLogger.error);
  return { at: 'backup' };
}

/** Keeps the session, and selects the account's address where the wallet has it. */
async function enter(session: Session): Promise<void> {
  const { KeyringController, PreferencesController } = Engine.context;
  const address = session.reply.data?.address ?? '';
  await keepSession(session);
  // Earlier versions removed the account from the wallet at log-out but kept its phrase, so it can be restored.
  if (KeyringController.isUnlocked() && !ownsAddress(address))
    await KeyringController.restoreFirstAccount(address);
  if (ownsAddress(address)) PreferencesController.setSelectedAddress(address);
  // Without a wallet, the stored tokens, balances and transactions are those of one that has gone.
  else if (!vaultExists()) await Engine.resetState();
}

/** False when the password is not the vault's. */
async function unlockAndEnter(password: string, session: Session): Promise<boolean> {
  try {
    await unlock(password, () => enter(session));
    return true;
  } catch (error) {
    if (error instanceof WrongPasswordError) return false;
    throw error;
  }
}
