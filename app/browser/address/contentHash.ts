import { bytesToHex, hexToBytes } from '@noble/hashes/utils';
import { base32nopad, base58 } from '@scure/base';

/** The multicodec names of the content types, by their code. */
const codecs: Record<number, string> = {
  0xe3: 'ipfs-ns',
  0xe4: 'swarm-ns',
  0xe5: 'ipns-ns',
  0x1bc: 'onion',
  0x1bd: 'onion3',
};

/** Reads an unsigned varint: groups of seven bits, least significant first. */
function readNumber(bytes: Uint8Array): [value: number, rest: Uint8Array] {
  let value = 0;
  for (let index = 0; index < bytes.length; index++) {
    value += (bytes[index] & 0x7f) * 2 ** (7 * index);
    if (bytes[index] < 0x80) return [value, bytes.subarray(index + 1)];
  }
  throw new Error('The content hash ends within a number');
}

const isSha256 = (multihash: Uint8Array) =>
  multihash.length === 34 && multihash[0] === 0x12 && multihash[1] === 0x20;

/** Encodes an IPFS CID, as CIDv0 ("Qm...") where possible. */
function contentIdentifier(bytes: Uint8Array): string {
  if (isSha256(bytes)) return base58.encode(bytes);
  const [codec, multihash] = readNumber(readNumber(bytes)[1]);
  const isPlainFile = codec === 0x70;
  return isPlainFile && isSha256(multihash)
    ? base58.encode(multihash)
    : `b${base32nopad.encode(bytes).toLowerCase()}`;
}

/** Decodes an ENS content hash (EIP-1577). */
export function decodeContentHash(contentHash: string): { type: string; hash: string } {
  const [code, bytes] = readNumber(hexToBytes(contentHash.replace(/^0x/, '')));
  const type = codecs[code];
  if (!type) throw new Error(`Unknown kind of content: 0x${code.toString(16)}`);
  if (type === 'swarm-ns') return { type, hash: bytesToHex(bytes.slice(-32)) };
  if (type.startsWith('onion')) return { type, hash: new TextDecoder().decode(bytes) };
  return { type, hash: contentIdentifier(bytes) };
}

/** The identifier of a file whose SHA-256 is known. */
export const sha256ToIdentifier = (digest: string): string => {
  const bytes = hexToBytes(digest.replace(/^0x/, ''));
  return base58.encode(Uint8Array.from([0x12, bytes.length, ...bytes]));
};
