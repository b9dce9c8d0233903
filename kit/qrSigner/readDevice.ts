import { HDKey } from '@scure/bip32';
import { hexToBytes } from '@noble/hashes/utils';
import { addressOfPublicKey } from '../keyrings/privateKeys';
import type { QRDevice } from '../keyrings/VexelKeyring';
import { fieldsOf, readBody } from './cbor';
import { readKeyPath } from './keyPath';

/** A device would never sign for an Ethereum address that was made of another coin's key. */
const ETHEREUM_PATH = /^m\/44'\/60'(\/\d+'?)*$/;
/** Only non-hardened steps can be derived from a public key, and exactly one of them (`*`) is the account index. */
const CHILDREN = /^(\d+\/)*\*(\/\d+)*$/;
/** The steps of a path that ends at one account's own key. */
const ACCOUNT_DEPTH = 5;

/** What the code that pairs a device says, given its type and its body in hexadecimal. Fails for an unusable one. */
export function readDevice(type: 'crypto-hdkey' | 'crypto-account', cbor: string): QRDevice {
  const body = readBody(hexToBytes(cbor));
  const isList = type === 'crypto-account';
  const listed = isList ? body.get(2) : [body];
  const keys = (Array.isArray(listed) ? listed : []).map(readKey).filter(key => ETHEREUM_PATH.test(key.path));
  if (!keys.length) throw new Error('The code holds no key for Ethereum');

  const [{ path, children, publicKey, chainCode, source }] = keys;
  const fingerprint = isList ? body.get(1) : source;
  if (typeof fingerprint !== 'number' || fingerprint !== fingerprint >>> 0)
    throw new Error('The code does not say which device it is of');
  const xfp = fingerprint.toString(16).padStart(8, '0');

  const accounts = keys.filter(key => key.path.split('/').length > ACCOUNT_DEPTH);
  if (accounts.length)
    return {
      xfp,
      keys: accounts.map(key => ({ path: key.path, address: addressOfPublicKey(key.publicKey) })),
    };
  if (!(chainCode instanceof Uint8Array) || chainCode.length !== 32 || !CHILDREN.test(children))
    throw new Error('No accounts follow from this key');
  return { xfp, xpub: new HDKey({ publicKey, chainCode }).publicExtendedKey, path, children };
}

function readKey(value: unknown) {
  const key = fieldsOf(value);
  if (key.get(1) || key.get(2)) throw new Error('The code holds a private key');
  const publicKey = key.get(3);
  if (!(publicKey instanceof Uint8Array)) throw new Error('The code holds no key');
  return {
    publicKey,
    chainCode: key.get(4),
    path: `m/${readKeyPath(key.get(6))}`,
    source: fieldsOf(key.get(6)).get(2),
    children: readKeyPath(key.get(7)) || '0/*',
  };
}
