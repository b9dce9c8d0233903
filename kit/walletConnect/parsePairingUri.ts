import { webAddress } from '../shape/shapes';

/** Where a peer waits, and the key that both sides use. */
export interface Pairing {
  handshakeTopic: string;
  /** The relay's address. */
  bridge: string;
  /** 32 bytes as hexadecimal text. */
  key: string;
}

/**
 * Reads the link of a WalletConnect v1 peer; nothing when it is none.
 *
 * @example parsePairingUri('wc:8a5e…@1?bridge=https%3A%2F%2Frelay.example&key=4179…')
 */
export function parsePairingUri(uri: string): Pairing | undefined {
  const [, handshakeTopic, query] = /^wc:(?:\/\/)?([\w-]{1,128})@1\/?\?(.*)$/i.exec(uri.trim()) ?? [];
  const parameters = new URLSearchParams(query);
  const bridge = webAddress(parameters.get('bridge'));
  const key = parameters.get('key')?.toLowerCase() ?? '';
  return bridge && /^[0-9a-f]{64}$/.test(key) ? { handshakeTopic, bridge, key } : undefined;
}
