import { isWebAddress } from 'app/engine/browserInput';
import { throughGateway } from 'kit/controllers/collectibleMetadata';

/** Anybody can write a collectible's links. Only web addresses are opened, and IPFS ones through the gateway. */
export function openableLink(link: string | undefined, ipfsGateway: string): string | undefined {
  const address = link && throughGateway(link.trim(), ipfsGateway);
  return isWebAddress(address) ? address : undefined;
}
