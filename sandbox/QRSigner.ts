import { randomBytes } from 'node:crypto';
import { HDKey } from '@scure/bip32';
import { mnemonicToSeedSync } from '@scure/bip39';
import { encode, Tagged } from 'cborg';
import {
  bytesToHex,
  bytesToString,
  hashMessage,
  hashTypedData,
  hexToBytes,
  keccak256,
  toBytes,
  type Hex,
} from 'viem';
import { privateKeyToAddress, sign } from 'viem/accounts';
import { hashTypedData as hashTypedValues } from '../kit/keyrings/typedData';
import { fieldsOf, readBody, TAGS } from '../kit/qrSigner/cbor';
import { readKeyPath, writeKeyPath } from '../kit/qrSigner/keyPath';
import type { UR } from '../kit/ur/UR';
import { UREncoder } from '../kit/ur/UREncoder';

export const SIGNER_PHRASE = 'legal winner thank year wave sausage worth useful legal winner thank yellow';

/** What a device may do wrong: answer another request, or sign with another key. */
export type SignerFault = 'request' | 'key';

const ACCOUNT = "m/44'/60'/0'";
const record = (fields: Record<number, unknown>) =>
  new Map(Object.entries(fields).map(([number, value]) => [Number(number), value]));

/** The frames of a code as a device shows them: the plain ones, and twice as many mixed ones after them. */
export function framesOf(ur: UR, size = 400): string[] {
  const encoder = new UREncoder(ur, size);
  const length = encoder.count > 1 ? encoder.count * 3 : 1;
  return Array.from({ length }, (_, index) => encoder.frame(index + 1).toUpperCase());
}

/** A hardware wallet that speaks through QR codes. Like a real one it hashes what it is shown by itself. */
export class QRSigner {
  #master: HDKey;

  constructor(phrase = SIGNER_PHRASE) {
    this.#master = HDKey.fromMasterSeed(mnemonicToSeedSync(phrase));
  }

  address(index = 0): Hex {
    return privateKeyToAddress(this.#privateKey(`${ACCOUNT}/0/${index}`));
  }

  /** The code that pairs it by one key, below which its accounts lie. */
  hdKey(path = ACCOUNT, children = '0/*'): UR {
    const key = this.#key(path).set(4, this.#master.derive(path).chainCode).set(7, writeKeyPath(children));
    return { type: 'crypto-hdkey', cbor: encode(key) };
  }

  /** The code that pairs it by a list of accounts, each with a key of its own. */
  account(count = 7): UR {
    const outputs = Array.from({ length: count }, (_, index) => {
      const key = new Tagged(TAGS.hdKey, this.#key(`m/44'/60'/${index}'/0/0`));
      return new Tagged(TAGS.output, new Tagged(403, key));
    });
    return { type: 'crypto-account', cbor: encode(record({ 1: this.#master.fingerprint, 2: outputs })) };
  }

  async sign({ type, cbor }: UR, fault?: SignerFault): Promise<UR> {
    if (type !== 'eth-sign-request') throw new Error('This is no sign request');
    const request = readBody(cbor);
    const privateKey = this.#privateKey(`m/${readKeyPath(request.get(5))}`);
    const isMine =
      fieldsOf(request.get(5)).get(2) === this.#master.fingerprint &&
      privateKeyToAddress(privateKey).toLowerCase() === bytesToHex(request.get(6) as Uint8Array);
    if (!isMine) throw new Error('This request is meant for another device');

    const kind = request.get(3) as number;
    const { r, s, yParity } = await sign({
      hash: hashOf(kind, request.get(2) as Uint8Array),
      privateKey: fault === 'key' ? this.#privateKey("m/0'") : privateKey,
    });
    const v = yParity! + (kind === 1 ? 35 + 2 * (request.get(4) as number) : kind === 4 ? 0 : 27);
    const signature = Uint8Array.of(...hexToBytes(r), ...hexToBytes(s), ...toBytes(v));
    const id = fault === 'request' ? randomBytes(16) : request.get(1);
    return { type: 'eth-signature', cbor: encode(record({ 1: new Tagged(TAGS.uuid, id), 2: signature })) };
  }

  #privateKey(path: string): Hex {
    return bytesToHex(this.#master.derive(path).privateKey!);
  }

  #key(path: string): Map<number, unknown> {
    const origin = writeKeyPath(path, this.#master.fingerprint.toString(16));
    return record({ 3: this.#master.derive(path).publicKey, 6: origin });
  }
}

function hashOf(kind: number, data: Uint8Array): Hex {
  if (kind === 3) return hashMessage({ raw: data });
  if (kind === 2) {
    const typed = JSON.parse(bytesToString(data));
    return Array.isArray(typed) ? hashTypedValues(typed, 'V1') : hashTypedData(typed);
  }
  // A legacy transaction is a list, and a typed one begins with the number of its type.
  if (kind !== (data[0] >= 0xc0 ? 1 : 4))
    throw new Error('The data is not of the kind that the request names');
  return keccak256(data);
}
