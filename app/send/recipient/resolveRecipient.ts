import type { QrScanResult } from 'app/access/scanner/QrScanResult';
import { hasWrongChecksum, isENS, isValidAddress, toChecksumAddress } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { doENSLookup, doENSReverseLookup } from 'app/engine/ens';
import { later } from 'kit/controllers/later';

/** Whom the wallet knows: the contacts of each network, and its own accounts, by checksummed address. */
export interface KnownPeople {
  /** The network's id. */
  network: string;
  addressBook?: Record<string, Record<string, { name?: string }> | undefined>;
  identities?: Record<string, { name?: string }>;
}

export interface Recipient {
  /** What was typed, picked or scanned. */
  entry: string;
  /** Where the money goes; missing when the entry leads nowhere. */
  address?: string;
  /** The display name: a contact's name, an account's name, an ENS name, or the address. */
  name?: string;
  /** The entry, if it is an ENS name. */
  ensName?: string;
  /** The name is the one that the user gave to a contact or an account. */
  isFromAddressBook: boolean;
  /** Neither a contact nor an account of this wallet so far. */
  isNew?: boolean;
  /** Key of the text that says why the entry leads nowhere; a half-typed one has none. */
  error?: 'transaction.could_not_resolve_ens' | 'transaction.invalid_address';
  /** What is sent to a token's own contract is lost. */
  isTokenContract?: boolean;
  /** Funds sent to the zero address are lost. */
  isZeroAddress?: boolean;
  /** The address holds a typing error, and stays as it was typed: a checksum made from it would hide that. */
  isMistyped?: boolean;
}

/** Whether an address is in the address book of the network. */
export const isContact = ({ network, addressBook }: KnownPeople, address?: string) =>
  !!address && !!addressBook?.[network]?.[toChecksumAddress(address)];

/** Whether an address is a contact or an account of this wallet, with or without a name. */
export const isKnownAddress = (people: KnownPeople, address: string) =>
  isContact(people, address) || !!people.identities?.[toChecksumAddress(address)];

/** The name of a contact, else of an own account. */
export function getKnownName(
  { network, addressBook, identities }: KnownPeople,
  address?: string,
): string | undefined {
  if (!isValidAddress(address)) return undefined;
  const key = toChecksumAddress(address);
  return addressBook?.[network]?.[key]?.name || identities?.[key]?.name || undefined;
}

/** Contacts and own accounts whose name holds the text. */
export function findKnownPeople(people: KnownPeople, text: string): { address: string; name: string }[] {
  const wanted = text.trim().toLowerCase();
  if (!wanted || wanted.startsWith('0x')) return [];
  const { network, addressBook, identities } = people;
  const names = { ...identities, ...addressBook?.[network] };
  return Object.entries(names).flatMap(([address, { name = '' }]) =>
    name.toLowerCase().includes(wanted) ? [{ address, name }] : [],
  );
}

/** Resolves a contact or an own account synchronously, without any request. */
export function recognizeRecipient(entry: string, people: KnownPeople): Recipient | undefined {
  const address = toChecksumAddress(entry.trim());
  const name = getKnownName(people, address);
  return name ? { entry, address, name, isFromAddressBook: true } : undefined;
}

/** Resolves an entry, which may be an address, a contact, an own account or an ENS name. */
export async function resolveRecipient(entry: string, people: KnownPeople): Promise<Recipient> {
  const known = recognizeRecipient(entry, people);
  if (known) return known;
  const text = entry.trim();
  const lead = async (to: string, findName: () => string | Promise<string>, ensName?: string) => {
    const isMistyped = hasWrongChecksum(to);
    const address = isMistyped ? to : toChecksumAddress(to);
    const [name, isTokenContract] = await Promise.all([findName(), isToken(address)]);
    const isNew = !isMistyped && !isKnownAddress(people, address);
    return {
      entry,
      address,
      name,
      ensName,
      isNew,
      isTokenContract,
      ...(isMistyped && { isMistyped }),
      ...(BigInt(address) === 0n && { isZeroAddress: true }),
      isFromAddressBook: false,
    };
  };
  if (isValidAddress(text))
    return lead(text, async () => (await doENSReverseLookup(text, people.network)) ?? text);
  const nowhere = { entry, isFromAddressBook: false };
  if (isENS(text)) {
    const address = await doENSLookup(text, people.network);
    if (isValidAddress(address)) return lead(address, () => text, text);
    return { ...nowhere, ensName: text, error: 'transaction.could_not_resolve_ens' };
  }
  return text.length >= 42 ? { ...nowhere, error: 'transaction.invalid_address' } : nowhere;
}

/** A node that does not answer must not hold the screen up: the tokens in the wallet's list are known without it. */
const TIMEOUT = 4000;

async function isToken(address: string): Promise<boolean> {
  const { AssetsContractController, TokensController } = Engine.context;
  if (TokensController.state.tokens.some(token => token.address === address)) return true;
  const reportsSymbol = AssetsContractController.getERC721AssetSymbol(address).then(Boolean, () => false);
  return Promise.race([reportsSymbol, new Promise<boolean>(resolve => later(() => resolve(false), TIMEOUT))]);
}

/** The recipient in what the QR scanner read, if there is one. */
export const getScannedRecipient = (result?: QrScanResult): string | undefined =>
  (typeof result === 'object' && 'target_address' in result && result.target_address) || undefined;
