import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import {
  LOGIN_DATA,
  LOGIN_EMAIL,
  LOGIN_TYPE,
  type Account,
  type LoginData,
} from 'app/service/accountSession';
import { isAccepted, isRefused, type ApiFailure, type StatusEnvelope } from 'app/service/replies';
import { ServiceApi } from 'app/service/ServiceApi';
import { StorageKeys } from 'app/StorageKeys';
import { keyValueStore } from 'platform/storage';
import { unlock } from '../login/openWallet';
import { passwordRequirementsMet } from '../passwords';
import { restoreWallet } from '../replaceWallet';
import { isWrongPassword, ownsAddress, vaultExists } from '../vault';
import { findPasswordFault } from './findPasswordFault';
import {
  dropPreparedWallet,
  findPreparedWallet,
  prepareWallet,
  type PreparedWallet,
} from './preparedWallets';

/** What the user is told; the text is complete. */
export class AccountError extends Error {}

/** Says what is done now. */
export type Progress = (text: string) => void;

/** Asks whether a new wallet may take the place of the phone's own. */
export type Ask = () => Promise<boolean>;

/** Where the user stands after it: with a wallet to back up, in the app, or at the door of another wallet. */
export type Arrival = 'backup' | 'home' | 'locked' | 'import';

const text = (name: string) => strings(`kelda.wallet.${name}`);
const emailPattern =
  /^[a-z0-9.!#$%&'*+/=?^_`{|}~-]+@[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?(?:\.[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?)*$/i;

/** What is wrong with an e-mail address; nothing when it can be one. */
export function findEmailFault(email: string): string | undefined {
  if (!email.trim()) return text('email_is_empty');
  return emailPattern.test(email.trim()) ? undefined : text('email_invaild');
}

/** Reads the answer to a request that ties a new wallet to an account. Only a clear no lets the wallet go. */
async function claim<Data>(
  { address, isNew }: PreparedWallet,
  reply: StatusEnvelope<Data> | ApiFailure,
  refusal: (message?: string) => string,
): Promise<StatusEnvelope<Data>> {
  if (isAccepted(reply)) return reply;
  // A refusal of a second try does not tell what became of the first one.
  if (isNew && isRefused(reply)) await dropPreparedWallet(address);
  throw new AccountError(refusal(reply.message));
}

async function prepare(email: string, password: string, progress: Progress): Promise<PreparedWallet> {
  progress(text('wallet_creating'));
  const prepared = await prepareWallet(email, password);
  progress(text('verify_mnemonic'));
  if (!(await findPreparedWallet(prepared.address, password)))
    throw new AccountError(text('faled_export_mnemonic'));
  progress(text('loading'));
  return prepared;
}

/** Asks once for each vault that would go: another may have come while the back end took its time. */
function askOnce(mayReplaceWallet: Ask): Ask {
  let agreed: string | undefined;
  return async () => {
    const { vault } = Engine.context.KeyringController.state;
    if (vault && vault !== agreed && !(await mayReplaceWallet())) return false;
    agreed = vault;
    return true;
  };
}

/** From here on the wallet is the phone's own. */
async function install({ address, phrase }: PreparedWallet, password: string): Promise<void> {
  await restoreWallet(password, phrase, { phraseBackedUp: false });
  await dropPreparedWallet(address);
}

async function keepSession(reply: LoginData, email: string): Promise<void> {
  await keyValueStore.setItem(LOGIN_DATA, JSON.stringify(reply));
  await keyValueStore.setItem(StorageKeys.EXISTING_USER, StorageKeys.TRUE);
  await keyValueStore.setItem(LOGIN_TYPE, 'email');
  await keyValueStore.setItem(LOGIN_EMAIL, email);
}

export interface Registration {
  email: string;
  password: string;
  confirmation: string;
  /** From the e-mail. */
  code: string;
  /** Of who invited, or nothing. */
  invitation: string;
}

export function findRegistrationFault({ password, confirmation, code }: Registration): string | undefined {
  if (!code) return text('verify_code_empty');
  if (!password) return text('password_is_empty');
  if (!confirmation) return text('confirm_password_is_empty');
  if (confirmation !== password) return text('two_password_inconsistent');
  return findPasswordFault(password);
}

/** The account, if a registration whose answer got lost has made it after all. */
async function earlierTry(email: string, passwd: string, { address }: PreparedWallet) {
  const reply = await ServiceApi.userLogin({ email: email.trim(), passwd });
  return isAccepted(reply) && reply.data?.address?.toLowerCase() === address.toLowerCase()
    ? reply
    : undefined;
}

/**
 * Makes a new account with a new wallet. The phone keeps what it has until the back end has accepted both. Nothing
 * when the user would rather keep the phone's own wallet.
 */
export async function register(
  { email, password, code, invitation }: Registration,
  mayReplaceWallet: Ask,
  progress: Progress,
): Promise<Arrival | undefined> {
  const mayInstall = askOnce(mayReplaceWallet);
  if (!(await mayInstall())) return undefined;
  progress(text('not_quit_halfway'));
  const wallet = await prepare(email.trim(), password, progress);
  const answer = await ServiceApi.userRegister({
    email: email.trim(),
    address: wallet.address,
    password,
    captcha: code,
    captchaCode: invitation,
  });
  const earlier = wallet.isNew || isAccepted(answer) ? undefined : await earlierTry(email, password, wallet);
  const reply = await claim(
    wallet,
    earlier ?? answer,
    message => `${text('server_response_err')},${message ?? ''}`,
  );
  if (!(await mayInstall())) return undefined;
  await install(wallet, password);
  await keepSession(reply, email);
  return 'backup';
}

/** What the phone does with an account that has a wallet already. Only a vault's own password opens it. */
async function arrive(account: Account | undefined, password: string): Promise<Arrival> {
  if (!vaultExists() || Engine.context.KeyringController.isUnlocked()) return 'home';
  try {
    await unlock(password);
    return 'home';
  } catch (error) {
    if (!isWrongPassword(error)) throw error;
    return ownsAddress(account?.address) ? 'locked' : 'import';
  }
}

/** A log-out takes the account out of the wallet and leaves its phrase there. */
async function bringBack(address: string): Promise<void> {
  const { KeyringController, PreferencesController } = Engine.context;
  if (KeyringController.isUnlocked()) await KeyringController.restoreFirstAccount(address);
  if (ownsAddress(address)) PreferencesController.setSelectedAddress(address);
  // The lists belong to another account.
  else await Engine.resetState();
}

/** Signs in. An account without a wallet gets a new one, as with `register`. */
export async function logIn(
  { email, password }: { email: string; password: string },
  mayReplaceWallet: Ask,
  progress: Progress,
): Promise<Arrival | undefined> {
  progress(text('loading'));
  const reply = await ServiceApi.userLogin({ email: email.trim(), passwd: password });
  if (!isAccepted(reply)) throw new AccountError(`${text('login_failed')},${reply.message ?? ''}`);

  const { address } = reply.data ?? {};
  const owned = ownsAddress(address);
  const earlier = address && !owned ? await findPreparedWallet(address, password) : undefined;
  if (address && !earlier) {
    await keepSession(reply, email);
    const arrival = await arrive(reply.data, password);
    if (arrival === 'home' && !owned) await bringBack(address);
    return arrival;
  }

  // The log-in screen would never take it.
  if (!passwordRequirementsMet(password)) throw new AccountError(text('min_passwrod_greater8'));
  const mayInstall = askOnce(mayReplaceWallet);
  if (!(await mayInstall())) return undefined;
  const wallet = earlier ?? (await prepare(email.trim(), password, progress));
  if (!earlier)
    await claim(wallet, await ServiceApi.bindAddress({ address: wallet.address, email: email.trim() }), () =>
      text('bind_address_error'),
    );
  if (!(await mayInstall())) return undefined;
  await install(wallet, password);
  await keepSession({ ...reply, data: { ...reply.data, address: wallet.address } }, email);
  return 'backup';
}
