import { isPictureSource, isRemoteSource } from '../links/isPictureSource';
import { clipLabel } from '../rpc/clipLabel';
import { fetchJson } from '../rpc/fetchJson';

/** The fields that we keep of an NFT's metadata document. */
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

/**
 * Sizes are limited because anybody can send an NFT to an account, and its metadata is saved in the same file as the
 * vault.
 */
const LONGEST_DOCUMENT = 500_000;
const LONGEST_DESCRIPTION = 2000;
const UNREADABLE = 'The collectible names an address that cannot be read';

/** `ipfs://HASH/PATH` as an address at a gateway; other addresses stay as they are. */
export function throughGateway(address: string, ipfsGateway: string): string {
  const [, path] = /^ipfs:\/\/(?:ipfs\/)?(.+)$/i.exec(address) ?? [];
  if (!path) return address;
  if (!ipfsGateway) throw new Error('No IPFS gateway is chosen');
  return `${ipfsGateway.replace(/\/*$/, '/')}${path}`;
}

/** Fetches the metadata at a token URI. ERC-1155 tokens share one URI with an `{id}` placeholder. */
export async function fetchCollectibleMetadata(
  uri: string,
  tokenId: string,
  ipfsGateway: string,
): Promise<CollectibleMetadata> {
  const address = uri.replaceAll('{id}', BigInt(tokenId).toString(16).padStart(64, '0'));
  const isInline = /^data:/i.test(address) && address.length <= LONGEST_DOCUMENT;
  if (!isInline && !isRemoteSource(address)) throw new Error(UNREADABLE);
  const content = isInline
    ? readDataAddress(address)
    : await fetchJson(throughGateway(address, ipfsGateway), { limit: LONGEST_DOCUMENT });
  if (typeof content !== 'object' || content === null)
    throw new Error('The collectible says nothing of itself');
  const fields = content as Record<string, unknown>;
  const first = (keys: string[], fits = (_text: string) => true) =>
    keys.map(key => fields[key]).find((one): one is string => typeof one === 'string' && !!one && fits(one));
  const animation = first(['animation_url', 'animation'], isRemoteSource);
  const found = {
    name: clipLabel(first(['name']) ?? ''),
    description: first(['description'])?.slice(0, LONGEST_DESCRIPTION),
    image: first(['image', 'image_url', 'image_data'], isPictureSource),
    imagePreview: first(['image_preview_url'], isRemoteSource),
    imageOriginal: first(['image_original_url'], isRemoteSource),
    // Video players cannot load `ipfs://` URLs.
    animation: animation && throughGateway(animation, ipfsGateway),
    backgroundColor: first(['background_color'], text => text.length <= 9)?.replace('#', ''),
    externalLink: first(['external_url', 'external_link'], isRemoteSource),
  };
  return Object.fromEntries(Object.entries(found).filter(([, value]) => value));
}

function readDataAddress(address: string): unknown {
  const [, isBase64, data] = /^data:[^,]*?(;base64)?,(.*)$/is.exec(address) ?? [];
  if (data === undefined) throw new Error(UNREADABLE);
  if (!isBase64) return JSON.parse(decodeURIComponent(data));
  const bytes = Uint8Array.from(atob(data), character => character.charCodeAt(0));
  return JSON.parse(new TextDecoder().decode(bytes));
}
