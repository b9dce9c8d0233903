import { decodeFunctionResult, encodeFunctionData, parseAbi, type Address, type Hex } from 'viem';
import { namehash } from 'viem/ens';
import { decodeContentHash, sha256ToIdentifier } from './contentHash';

const registry = '0x00000000000C2E074eC69A0dFb2997BA6C7d2e1e';
const chainsWithRegistry = [1, 3, 4, 5];

const abi = parseAbi([
  'function resolver(bytes32 node) view returns (address)',
  'function supportsInterface(bytes4 id) view returns (bool)',
  'function contenthash(bytes32 node) view returns (bytes)',
  'function content(bytes32 node) view returns (bytes32)',
]);

interface Provider {
  request(request: { method: string; params?: unknown }): Promise<unknown>;
}

const isEmpty = (value?: string) => !value || /^0x0*$/.test(value);

/** Resolves an ENS name to its content hash through the name's resolver contract. */
export async function EnsIpfsResolver({
  provider,
  name,
}: {
  provider: Provider;
  name: string;
}): Promise<{ type: string; hash: string }> {
  const fail = (reason: string) => new Error(`EnsIpfsResolver - ${reason}`);
  const node = namehash(name);
  const chainId = parseInt(String(await provider.request({ method: 'net_version', params: [] })), 10);
  if (!chainsWithRegistry.includes(chainId))
    throw fail(`no known ens-ipfs registry for chainId "${chainId}"`);

  const call = async (
    to: Address,
    functionName: 'resolver' | 'supportsInterface' | 'contenthash' | 'content',
    argument: Hex,
  ) => {
    const data = encodeFunctionData({ abi, functionName, args: [argument] } as never);
    const answer = (await provider.request({ method: 'eth_call', params: [{ to, data }, 'latest'] })) as Hex;
    if (isEmpty(answer)) return undefined;
    return decodeFunctionResult({ abi, functionName, data: answer } as never) as unknown;
  };

  const resolver = (await call(registry, 'resolver', node)) as Address | undefined;
  if (!resolver || isEmpty(resolver)) throw fail(`no resolver found for name "${name}"`);

  const hasContentHash = await call(resolver, 'supportsInterface', '0xbc1c58d1');
  const hasContent = await call(resolver, 'supportsInterface', '0xd8389dc5');
  if (hasContentHash) {
    const contentHash = (await call(resolver, 'contenthash', node)) as Hex | undefined;
    if (!contentHash || isEmpty(contentHash)) throw fail(`no content ID found for name "${name}"`);
    return decodeContentHash(contentHash);
  }
  if (hasContent) {
    const digest = (await call(resolver, 'content', node)) as Hex | undefined;
    if (!digest || isEmpty(digest)) throw fail(`no content ID found for name "${name}"`);
    return { type: 'ipfs-ns', hash: sha256ToIdentifier(digest) };
  }
  throw fail(
    `the resolver for name "${name}" is not standard, it should either supports contenthash() or content()`,
  );
}
