import { isAddress } from 'viem/utils';

/** What a payment link asks for. Amounts are whole numbers in decimal digits. */
export interface PaymentLink {
  /** An address, or a name that still has to be looked up. */
  target_address: string;
  chain_id?: string;
  function_name?: string;
  parameters?: Record<string, string>;
}

const form = /^ethereum:(?:pay-)?([^@/?]+)(?:@([0-9]+))?(?:\/([A-Za-z0-9_]+))?(?:\?(.*))?$/i;
const namePattern = /^[^\s.]+(\.[^\s.]+)+$/;
const numbers = new Set(['value', 'gas', 'gasLimit', 'gasPrice']);
const MOST_DIGITS = 78;

/** Only mixed letter case is a checksum. QR codes often hold capitals alone, which take less room. */
const withoutCapitals = (text: string) => (/^0[xX][0-9A-F]{40}$/.test(text) ? text.toLowerCase() : text);

function isTarget(text: string): boolean {
  return /^0x/i.test(text) ? isAddress(text) : namePattern.test(text);
}

/** "2.014e18" becomes "2014000000000000000": every digit counts, and nothing is rounded. */
function wholeNumber(name: string, text: string): string {
  const parts = /^\+?([0-9]*)(?:\.([0-9]+))?(?:e\+?([0-9]{1,3}))?$/i.exec(text);
  if (!parts || !(parts[1] || parts[2])) throw new Error(`The parameter ${name} should be a number`);
  const [, whole, fraction = '', exponent = '0'] = parts;
  const shift = Number(exponent);
  const digits = fraction.replace(/0+$/, '');
  if (digits.length > shift) throw new Error(`The parameter ${name} should be an integer`);
  const result = `${whole}${digits}${'0'.repeat(shift - digits.length)}`.replace(/^0+(?=[0-9])/, '');
  if (result.length > MOST_DIGITS || BigInt(result) >= 2n ** 256n)
    throw new Error(`The parameter ${name} is too large`);
  return result;
}

function readParameters(query: string): Record<string, string> {
  const parameters: Record<string, string> = {};
  for (const pair of query.split('&').filter(Boolean)) {
    const [key, ...rest] = pair.split('=');
    const text = withoutCapitals(decodeURIComponent(rest.join('=')));
    // A repeated parameter makes the amount or the recipient ambiguous.
    if (key in parameters) throw new Error(`The parameter ${key} stands there twice`);
    if (key === 'address' && !isTarget(text)) throw new Error('The parameter address should be an address');
    parameters[key] = numbers.has(key) || /^uint[0-9]*$/.test(key) ? wholeNumber(key, text) : text;
  }
  return parameters;
}

/**
 * Reads a payment link as ERC-681 describes it.
 *
 * @example
 * parseEip681('ethereum:0x1234…@56?value=2.014e18')
 * // { target_address: '0x1234…', chain_id: '56', parameters: { value: '2014000000000000000' } }
 */
export function parseEip681(link: string): PaymentLink {
  const parts = form.exec(link.trim());
  if (!parts) throw new Error('Not a payment link');
  const [, encoded, chainId, functionName, query] = parts;
  const target = withoutCapitals(decodeURIComponent(encoded));
  if (!isTarget(target)) throw new Error('The payment link has no valid recipient');
  return {
    target_address: target,
    ...(chainId && { chain_id: chainId }),
    ...(functionName && { function_name: functionName }),
    ...(query && { parameters: readParameters(query) }),
  };
}
