import { Buffer } from 'buffer';
import { WrongPasswordError } from 'kit/keyrings/vaultErrors';
import { type AesMode, aesDecrypt, aesEncrypt, pbkdf2, randomBytes } from 'platform/crypto';

interface VaultEnvelope {
  /** Base64. */
  cipher: string;
  /** Hexadecimal. */
  iv: string;
  /** Base64; the text itself, not its bytes, salts the key. */
  salt: string;
  /** Names the scheme that reads the envelope. */
  lib?: string;
}

interface Scheme {
  iterations: number;
  hash: 'SHA-256' | 'SHA-512';
  mode: AesMode;
}

// Vaults on people's phones are written this way: changing a value here locks them out.
const ORIGINAL: Scheme = { iterations: 5000, hash: 'SHA-512', mode: 'GCM' };
/** Envelopes without `lib`: read, never written. */
const OLDER: Scheme = { iterations: 5000, hash: 'SHA-256', mode: 'CBC' };

const schemeOf = (lib?: string) => (lib === 'original' ? ORIGINAL : OLDER);

/** Protects any JSON value with a password. */
export class VaultEncryptor {
  async encrypt(password: string, value: unknown): Promise<string> {
    const salt = this._generateSalt(16);
    const key = await this._keyFromPassword(password, salt, 'original');
    const { cipher, iv } = await this._encryptWithKey(JSON.stringify(value), key);
    return JSON.stringify({ cipher, iv, salt, lib: 'original' } satisfies VaultEnvelope);
  }

  /** A wrong password and a damaged text both fail with a `WrongPasswordError`. */
  async decrypt<Value = unknown>(password: string, text: string): Promise<Value> {
    const envelope: VaultEnvelope = JSON.parse(text);
    const key = await this._keyFromPassword(password, envelope.salt, envelope.lib);
    try {
      return JSON.parse(await this._decryptWithKey(envelope, key, envelope.lib));
    } catch (cause) {
      throw new WrongPasswordError('Decrypt failed', { cause });
    }
  }

  _generateSalt(length = 32): string {
    return Buffer.from(randomBytes(length)).toString('base64');
  }

  _keyFromPassword(password: string, salt: string, lib?: string): Promise<Uint8Array> {
    return this._generateKey(password, salt, lib);
  }

  _generateKey(password: string, salt: string, lib?: string): Promise<Uint8Array> {
    const { iterations, hash } = schemeOf(lib);
    return pbkdf2(password, Buffer.from(salt, 'utf8'), iterations, 32, hash);
  }

  async _encryptWithKey(text: string, key: Uint8Array): Promise<Pick<VaultEnvelope, 'cipher' | 'iv'>> {
    const iv = randomBytes(16);
    const cipher = await aesEncrypt(ORIGINAL.mode, key, iv, Buffer.from(text, 'utf8'));
    return { cipher: Buffer.from(cipher).toString('base64'), iv: Buffer.from(iv).toString('hex') };
  }

  async _decryptWithKey({ cipher, iv }: VaultEnvelope, key: Uint8Array, lib?: string): Promise<string> {
    const bytes = Buffer.from(cipher, 'base64');
    const plain = await aesDecrypt(schemeOf(lib).mode, key, Buffer.from(iv, 'hex'), bytes);
    return Buffer.from(plain).toString('utf8');
  }
}
