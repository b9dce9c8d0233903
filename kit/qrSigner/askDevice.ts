import { secp256k1 } from '@noble/curves/secp256k1';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils';
import { encode, Tagged } from 'cborg';
import type { Hex } from 'viem';
import { createId } from '../controllers/createId';
import { addressOfPublicKey } from '../keyrings/privateKeys';
import { ForeignRequestError, type QRExchange } from '../keyrings/QRExchange';
import type { HashSignature } from '../keyrings/signHash';
import { readBody, TAGS } from './cbor';
import { writeKeyPath } from './keyPath';

const KINDS = { legacyTransaction: 1, typedData: 2, message: 3, typedTransaction: 4 } as const;

export interface Question {
  kind: keyof typeof KINDS;
  /** What the device shows to its owner, and hashes by itself. */
  data: Hex;
  /** The hash that the device is expected to sign. */
  hash: Hex;
  chainId?: number;
}

interface Signer {
  address: string;
  path: string;
  xfp: string;
}

/** Shows a sign request (EIP-4527) to the user, and waits for a matching signature from the account's key. */
export function askDevice(
  exchange: QRExchange,
  { address, path, xfp }: Signer,
  { kind, data, hash, chainId }: Question,
): Promise<HashSignature> {
  const requestId = createId();
  const id = requestId.replace(/-/g, '');
  const fields = new Map<number, unknown>([
    [1, new Tagged(TAGS.uuid, hexToBytes(id))],
    [2, hexToBytes(data.slice(2))],
    [3, KINDS[kind]],
    [5, writeKeyPath(path, xfp)],
    [6, hexToBytes(address.slice(2))],
  ]);
  if (chainId) fields.set(4, chainId);
  const payload = { type: 'eth-sign-request', cbor: bytesToHex(encode(fields)) };

  const request = { requestId, from: address, payload, ...(chainId && { chainId: String(chainId) }) };
  return exchange.ask(request, cbor => {
    const answer = readBody(hexToBytes(cbor));
    const [answered, signature] = [answer.get(1), answer.get(2)];
    if (!(answered instanceof Uint8Array) || bytesToHex(answered) !== id) throw new ForeignRequestError();
    if (!(signature instanceof Uint8Array)) throw new Error('The code holds no signature');
    return checkSignature(signature, hash, address);
  });
}

/** Devices encode `v` in different ways, so the recovery bit is found by trying both values. */
function checkSignature(bytes: Uint8Array, hash: Hex, address: string): HashSignature {
  const signature = secp256k1.Signature.fromCompact(bytes.subarray(0, 64)).normalizeS();
  const yParity = ([0, 1] as const).find(parity => {
    const key = signature.addRecoveryBit(parity).recoverPublicKey(hash.slice(2));
    return addressOfPublicKey(key.toRawBytes(false)) === address;
  });
  if (yParity === undefined) throw new Error('The signature is by another key, or of other data');
  const digits = signature.toCompactHex();
  return { r: `0x${digits.slice(0, 64)}`, s: `0x${digits.slice(64)}`, yParity };
}
