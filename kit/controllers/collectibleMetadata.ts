import { fetchJson } from '../rpc/fetchJson';

/** What a collectible's own document says of it. */
export interface CollectibleMetadata {
  name?: string;
  description?: string;
  /** Address of the picture, `ipfs://` included. */
  image?: string;
  imagePreview?: string;
  imageOriginal?: string;
  /** Address of a video. */
  animation?: string;
  /** Hexadecimal colour without "#". */
  backgroundColor?: string;
  externalLink?: string;
  creator?: { profile_img_url?: string; user?: { username?: string } };
  lastSale?: { event_timestamp?: string; total_price?: string };
}

/** `ipfs://HASH/PATH` as an address at a gateway; other addresses stay as they are. */
export function throughGateway(address: string, ipfsGateway: string): string {
  const [, path] = /^ipfs:\/\/(?:ipfs\/)?(.+)$/i.exec(address) ?? [];
  if (!path) return address;
  if (!ipfsGateway) throw new Error('No IPFS gateway is chosen');
  return `${ipfsGateway.replace(/\/*$/, '/')}${path}`;
}

/** Follows the address that the contract names. Editions share one address with `{id}` in it. */
export async function fetchCollectibleMetadata(
  uri: string,
  tokenId: string,
  ipfsGateway: string,
): Promise<CollectibleMetadata> {
  const address = uri.replaceAll('{id}', BigInt(tokenId).toString(16).padStart(64, '0'));
  const content = /^data:/i.test(address)
    ? readDataAddress(address)
    : await fetchJson(throughGateway(address, ipfsGateway));
  if (typeof content !== 'object' || content === null)
    throw new Error('The collectible says nothing of itself');
  const fields = content as Record<string, unknown>;
  const text = (...keys: string[]) => {
    const key = keys.find(one => typeof fields[one] === 'string' && fields[one]);
    return key && (fields[key] as string);
  };
  const animation = text('animation_url', 'animation');
  const found = {
    name: text('name'),
    description: text('description'),
    image: text('image', 'image_url', 'image_data'),
    imagePreview: text('image_preview_url'),
    imageOriginal: text('image_original_url'),
    // Players know nothing of IPFS.
    animation: animation && throughGateway(animation, ipfsGateway),
    backgroundColor: text('background_color')?.replace('#', ''),
    externalLink: text('external_url', 'external_link'),
  };
  return Object.fromEntries(Object.entries(found).filter(([, value]) => value));
}

function readDataAddress(address: string): unknown {
  const [, isBase64, data] = /^data:[^,]*?(;base64)?,(.*)$/is.exec(address) ?? [];
  if (data === undefined) throw new Error('The collectible names an address that cannot be read');
  if (!isBase64) return JSON.parse(decodeURIComponent(data));
  const bytes = Uint8Array.from(atob(data), character => character.charCodeAt(0));
  return JSON.parse(new TextDecoder().decode(bytes));
}
