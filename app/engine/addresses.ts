import { getAddress, isAddress } from 'viem/utils';
import { strings } from 'app/i18n/strings';

type Identities = Record<string, { name?: string; address?: string }>;

/** Letter case does not matter here: addresses arrive in every form. */
export function isValidAddress(text?: unknown): text is `0x${string}` {
  return typeof text === 'string' && isAddress(text, { strict: false });
}

/** Mixed letter case is a checksum. If it is wrong, a digit is, and what is sent there is lost. */
export function hasWrongChecksum(text = ''): boolean {
  const digits = text.slice(2);
  const isMixed = digits !== digits.toLowerCase() && digits !== digits.toUpperCase();
  return isMixed && isValidAddress(text) && !isAddress(text);
}

/** A text that is no address stays as it is. */
export function toChecksumAddress(address: string): string {
  return isValidAddress(address) ? getAddress(address) : address;
}

export function safeToChecksumAddress(address?: string | null): string | undefined {
  return address ? toChecksumAddress(address) : undefined;
}

export function renderFullAddress(address?: string | null): string {
  return address ? toChecksumAddress(address) : strings('transactions.tx_details_not_available');
}

export function renderShortAddress<Address extends string | null | undefined>(address: Address, chars = 4) {
  return shorten(address, chars + 2, chars);
}

export function renderSlightlyLongAddress<Address extends string | null | undefined>(
  address: Address,
  chars = 4,
  offset = 20,
) {
  return shorten(address, chars + offset, chars);
}

function shorten<Address extends string | null | undefined>(address: Address, start: number, end: number) {
  if (!address) return address;
  const full = toChecksumAddress(address);
  return `${full.slice(0, start)}...${full.slice(-end)}`;
}

export function formatAddress(text: string, type: 'short' | 'mid' | (string & {})): string {
  if (!isValidAddress(text)) return text;
  if (type === 'short') return renderShortAddress(text) as string;
  return type === 'mid' ? (renderSlightlyLongAddress(text) as string) : renderFullAddress(text);
}

export function renderAccountName(address: string, identities?: Identities): string {
  return identities?.[toChecksumAddress(address)]?.name ?? (renderShortAddress(address) as string);
}

export function resemblesAddress(text: string): boolean {
  return text?.length === 42;
}

/** Any dotted name passes, whatever its last label: the resolver decides what exists. */
export function isENS(name?: string | null): boolean {
  if (!name) return false;
  const labels = name.toLowerCase().split(/[.\u3002\uff0e\uff61]/);
  return labels.length > 1 && labels.every(isLabel) && labels[labels.length - 1].length > 1;
}

/** A non-ASCII label becomes punycode ("xn--...") in a host name, so only its ASCII characters are checked. */
function isLabel(label: string): boolean {
  const ascii = label.replace(/[^\0-\x7f]/gu, '');
  if (ascii === label) return /^[a-z0-9]([a-z0-9-]*[a-z0-9])?$/.test(label);
  return /^[a-z0-9-]*$/.test(ascii);
}
