import type { Hex } from 'viem';
import { hashMessage, hexToBytes, hexToString, isHex, stringToHex } from 'viem/utils';

const isBytes = (text: string): text is Hex => isHex(text) && text.length % 2 === 0;

/** A message as bytes in hexadecimal: texts come in UTF-8, what is hexadecimal already stays. */
export const messageToHex = (message: string): Hex => (isBytes(message) ? message : stringToHex(message));

/**
 * The readable text of a message.
 *
 * @example hexToText('0x68656c6c6f') // 'hello'
 */
export function hexToText(message: string): string {
  if (!isBytes(message)) return message;
  const isPadded = hexToBytes(message).length === 32;
  const text = hexToString(message);
  return isPadded ? text.replace(/\0+$/, '') : text;
}

export const hashPersonalMessage = (message: string): Hex => hashMessage({ raw: messageToHex(message) });
