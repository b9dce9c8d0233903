import { VaultEncryptor } from 'app/engine/VaultEncryptor';
import { flush } from 'app/store/store';
import { Lock } from 'kit/controllers/Lock';
import { createPhrase } from 'kit/keyrings/phrases';
import { randomBytes } from 'platform/crypto';
import { fileStore, keyValueStore } from 'platform/storage';
import { keyringOfPhrase } from '../keyringOfPhrase';
import { parseVaultValue } from '../phrases';
import { ownsAddress } from '../vault';

/**
 * The storage key of wallets whose address the back end may have bound to an account, each encrypted with that
 * account's password. A wallet is saved before its address is sent, and is kept even after a rejection, because the
 * rejected request may have repeated one that succeeded. They are in the file store because a browser flushes the
 * key-value store late.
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
}

const same = (a = '', b = '') => a.toLowerCase() === b.toLowerCase();

/** Earlier versions kept the list in the key-value store. */
const read = async (): Promise<Entry[]> =>
  JSON.parse(
    (await fileStore.getItem(PREPARED_WALLETS)) || (await keyValueStore.getItem(PREPARED_WALLETS)) || '[]',
  );

const changes = new Lock();
const change = (edit: (entries: Entry[]) => Entry[]) =>
  changes.run(async () => {
    const before = await read();
    const entries = edit(before);
    if (entries.length === before.length) return;
    if (entries.length) await fileStore.setItem(PREPARED_WALLETS, JSON.stringify(entries));
    else await fileStore.removeItem(PREPARED_WALLETS);
    await keyValueStore.removeItem(PREPARED_WALLETS);
  });

/** The prepared wallet that fits and that the password opens. */
async function open(fits: (entry: Entry) => boolean, password: string): Promise<PreparedWallet | undefined> {
  for (const { address, vault } of (await read()).filter(fits)) {
    const phrase = await parseVaultValue(password, vault);
    if (phrase) return { address, phrase };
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
  await change(entries => [...entries, { email, address, vault }]);
  return { address, phrase };
}

/** The prepared wallet that an account turned out to have. */
export const findPreparedWallet = (address: string, password: string): Promise<PreparedWallet | undefined> =>
  open(entry => same(entry.address, address), password);

/** Once an account's wallet is in the saved vault, removes its copy here and the account's other prepared wallets. */
export async function dropInstalledWallets(): Promise<void> {
  const installed = (await read()).filter(({ address }) => ownsAddress(address));
  if (!installed.length) return;
  await flush();
  // Checked again, because a wallet that could not be saved has been rolled back by now.
  const saved = installed.filter(({ address }) => ownsAddress(address));
  await change(entries => entries.filter(entry => !saved.some(({ email }) => same(email, entry.email))));
}
