import { VaultEncryptor } from 'app/engine/VaultEncryptor';
import { createPhrase } from 'kit/keyrings/phrases';
import { randomBytes } from 'platform/crypto';
import { keyValueStore } from 'platform/storage';
import { keyringOfPhrase } from '../keyringOfPhrase';
import { parseVaultValue } from '../phrases';

/**
 * Wallets for accounts that the back end has not confirmed yet. They are kept beside the phone's own wallet, each
 * encrypted with its account's password: when an answer gets lost, nobody knows which of the two will be needed.
 */
const PREPARED_WALLETS = 'prepared_wallets';

interface Entry {
  email: string;
  address: string;
  vault: string;
}

export interface PreparedWallet {
  address: string;
  phrase: string;
  /** Made just now: no request named its address before. */
  isNew: boolean;
}

const same = (a = '', b = '') => a.toLowerCase() === b.toLowerCase();

const read = async (): Promise<Entry[]> =>
  JSON.parse((await keyValueStore.getItem(PREPARED_WALLETS)) || '[]');

const write = (entries: Entry[]) =>
  entries.length
    ? keyValueStore.setItem(PREPARED_WALLETS, JSON.stringify(entries))
    : keyValueStore.removeItem(PREPARED_WALLETS);

/** The prepared wallet that fits and that the password opens. */
async function open(fits: (entry: Entry) => boolean, password: string): Promise<PreparedWallet | undefined> {
  for (const { address, vault } of (await read()).filter(fits)) {
    const phrase = await parseVaultValue(password, vault);
    if (phrase) return { address, phrase, isNew: false };
  }
  return undefined;
}

/** The wallet to register an account with: the one of an earlier try, else a new one. It is on disk afterwards. */
export async function prepareWallet(email: string, password: string): Promise<PreparedWallet> {
  const earlier = await open(entry => same(entry.email, email), password);
  if (earlier) return earlier;
  const phrase = createPhrase(randomBytes);
  const { keyring, address } = await keyringOfPhrase(phrase);
  const vault = await new VaultEncryptor().encrypt(password, [
    { type: keyring.type, data: await keyring.serialize() },
  ]);
  await write([...(await read()), { email, address, vault }]);
  return { address, phrase, isNew: true };
}

/** The prepared wallet that an account turned out to have. */
export const findPreparedWallet = (address: string, password: string): Promise<PreparedWallet | undefined> =>
  open(entry => same(entry.address, address), password);

export const dropPreparedWallet = async (address: string): Promise<void> =>
  write((await read()).filter(entry => !same(entry.address, address)));
