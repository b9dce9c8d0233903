import { keyValueStore } from 'platform/storage';
import type { StatusEnvelope } from './replies';

/** Entries of the key-value store that tell who is signed in to the e-mail account. */
export const LOGIN_DATA = 'login_data';
export const LOGIN_EMAIL = 'login_email';
export const LOGIN_TYPE = 'login_type';

/** The account, as far as the app reads it. */
export interface Account {
  /** The wallet that belongs to it; empty while there is none. */
  address?: string;
  email?: string;
  userId?: string | number;
  ssid?: string;
  ticket?: string;
  /** The code with which this account invites others. */
  captchaCode?: string;
}

/** The back end's whole reply to a registration or a log-in. */
export type LoginData = StatusEnvelope<Account>;

/** Nothing while nobody is signed in. */
export async function readLoginData(): Promise<LoginData | undefined> {
  const text = await keyValueStore.getItem(LOGIN_DATA);
  return text ? JSON.parse(text) : undefined;
}

/** The e-mail address with which the account that is signed in logs in. */
export async function readSignedInEmail(): Promise<string | undefined> {
  const session = await readLoginData();
  return session && (session.data?.email || (await keyValueStore.getItem(LOGIN_EMAIL))?.trim());
}
