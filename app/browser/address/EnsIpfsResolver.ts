import type { Hex } from 'viem';
import { findResolver } from 'app/engine/ens';
import type { Provider } from 'kit/rpc/Provider';
import { decodeContentHash, sha256ToIdentifier } from './contentHash';

const chainsWithRegistry = [1, 3, 4, 5];

/** Resolves an ENS name to its content hash through the name's resolver contract. */
export async function EnsIpfsResolver({
  provider,
  name,
}: {
  provider: Provider;
  name: string;
}): Promise<{ type: string; hash: string }> {
  const fail = (reason: string) => new Error(`EnsIpfsResolver - ${reason}`);
  const chainId = parseInt(String(await provider.request({ method: 'net_version', params: [] })), 10);
  if (!chainsWithRegistry.includes(chainId))
    throw fail(`no known ens-ipfs registry for chainId "${chainId}"`);

  const ask = await findResolver(provider, name);
  if (!ask) throw fail(`no resolver found for name "${name}"`);

  const hasContentHash = await ask('supportsInterface', '0xbc1c58d1');
  const hasContent = await ask('supportsInterface', '0xd8389dc5');
  if (!hasContentHash && !hasContent)
    throw fail(
      `the resolver for name "${name}" is not standard, it should either supports contenthash() or content()`,
    );
  const content = await ask<Hex>(hasContentHash ? 'contenthash' : 'content');
  if (!content || content === '0x') throw fail(`no content ID found for name "${name}"`);
  return hasContentHash ? decodeContentHash(content) : { type: 'ipfs-ns', hash: sha256ToIdentifier(content) };
}
