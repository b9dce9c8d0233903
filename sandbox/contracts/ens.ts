import { namehash, type Address, type Hex } from 'viem';
import type { Chain } from '../startChain';
import { deploy } from './deploy';

export const ENS_REGISTRY: Address = '0x00000000000C2E074eC69A0dFb2997BA6C7d2e1e';

interface EnsName {
  address?: Address;
  /** After EIP-1577; missing: the name's resolver knows nothing of contents. */
  contenthash?: Hex;
}

/** Puts the name service on a chain, with these names; addresses also lead back to their names. */
export async function deployEns(chain: Chain, names: Record<string, EnsName>, from?: Address): Promise<void> {
  const registry = await deploy(chain, 'ENSRegistry', [], { at: ENS_REGISTRY, from });
  const full = await deploy(chain, 'ENSResolver', [true, false], { from });
  const plain = await deploy(chain, 'ENSResolver', [false, false], { from });
  for (const [name, { address, contenthash }] of Object.entries(names)) {
    const node = namehash(name);
    const resolver = contenthash ? full : plain;
    await registry.write('setRecord', node, ENS_REGISTRY, resolver.address);
    if (contenthash) await resolver.write('setContenthash', node, contenthash);
    if (!address) continue;
    await resolver.write('setAddr', node, address);
    const reverse = namehash(`${address.slice(2).toLowerCase()}.addr.reverse`);
    await registry.write('setRecord', reverse, address, resolver.address);
    await resolver.write('setName', reverse, name);
  }
}
