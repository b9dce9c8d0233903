import type { Address, Hex } from 'viem';
import { decodeFunctionResult, encodeFunctionData, parseAbi } from 'viem/utils';
import { Engine } from 'app/engine/Engine';
import { toLowerCaseEquals } from 'app/engine/general';
import type { Provider } from 'kit/rpc/Provider';

/** The same on every network that has names. */
const REGISTRY = '0x00000000000C2E074eC69A0dFb2997BA6C7d2e1e';

const abi = parseAbi([
  'function resolver(bytes32 node) view returns (address)',
  'function addr(bytes32 node) view returns (address)',
  'function name(bytes32 node) view returns (string)',
  'function supportsInterface(bytes4 id) view returns (bool)',
  'function contenthash(bytes32 node) view returns (bytes)',
  'function content(bytes32 node) view returns (bytes32)',
]);

/** Caches reverse lookups that a forward lookup has confirmed, since every row of a list may ask for the same name. */
const verified = new Map<string, string>();

/** The ENS name of an address, if that name also resolves back to the address. */
export async function doENSReverseLookup(address: string, network?: string): Promise<string | undefined> {
  const key = `${network}${address}`;
  const known = verified.get(key);
  if (known) return known;
  try {
    const node = nodeOf(network);
    if (!node) return undefined;
    const ask = await findResolver(node, `${address.slice(2).toLowerCase()}.addr.reverse`);
    const { normalize } = await import('./ensNames');
    const name = normalize((await ask?.<string>('name')) ?? '');
    if (!name || !toLowerCaseEquals(await addressOf(node, name), address)) return undefined;
    verified.set(key, name);
    return name;
  } catch {
    return undefined;
  }
}

/** The address that a name stands for. */
export async function doENSLookup(name: string, network?: string): Promise<string | undefined> {
  try {
    const node = nodeOf(network);
    return node && (await addressOf(node, name));
  } catch {
    return undefined;
  }
}

/** A label that the wallet gave, not the user. */
export function isDefaultAccountName(label?: string | null): boolean {
  return /^Account \d*$/.test(label ?? '');
}

/** The current node, or undefined if `network` has no ENS or is no longer the current one. */
function nodeOf(network = ''): Provider | undefined {
  if (!['1', '3'].includes(network)) return undefined;
  const provider: Provider = Engine.context.NetworkController.provider;
  const node = provider.pin?.() ?? provider;
  return node.chainId && node.chainId !== network ? undefined : node;
}

const addressOf = async (provider: Provider, name: string) =>
  (await findResolver(provider, name))?.<string>('addr');

/** Gives a way to ask the contract that knows about a name, or nothing if there is none. */
export async function findResolver(provider: Provider, name: string) {
  // ENS normalisation needs a large table, so it is loaded at the first lookup.
  const { namehash, normalize } = await import('./ensNames');
  const node = namehash(toCanonical(name, normalize));
  const call = async <Answer>(to: Address, functionName: string, argument: Hex = node) => {
    const data = encodeFunctionData({ abi, functionName, args: [argument] } as never);
    const answer = await provider.request<Hex>({ method: 'eth_call', params: [{ to, data }, 'latest'] });
    return /^0x0*$/.test(answer)
      ? undefined
      : (decodeFunctionResult({ abi, functionName, data: answer } as never) as Answer);
  };
  const resolver = await call<Address>(REGISTRY, 'resolver');
  return (
    resolver && (<Answer>(question: string, argument?: Hex) => call<Answer>(resolver, question, argument))
  );
}

/**
 * A name that fails normalisation may still be registered, so it is looked up anyway. The screens warn of look-alike
 * characters.
 */
function toCanonical(name: string, normalize: (name: string) => string): string {
  try {
    return normalize(name);
  } catch (error) {
    if (/[\p{C}\p{Default_Ignorable_Code_Point}]/u.test(name)) throw error;
    return name.normalize('NFC').toLowerCase();
  }
}
