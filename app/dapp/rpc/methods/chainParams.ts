import { isPrefixedFormattedHexString, isSafeChainId } from 'app/engine/networks';
import { type EngineRequest, isRecord, listOf } from 'kit/rpc/engine/Middleware';
import { invalidParams } from 'kit/rpc/errors';

/** A value of a request as an error message quotes it. */
export const quoted = (value: unknown): string =>
  Array.isArray(value)
    ? value.map(quoted).join(',')
    : isRecord(value)
      ? JSON.stringify(value)
      : String(value);

/** The one object that both chain methods take. */
export function readChainParameter(request: EngineRequest, allowedKeys: string[]): Record<string, unknown> {
  const [parameter] = listOf(request);
  if (!isRecord(parameter))
    throw invalidParams(`Expected single, object parameter. Received:\n${JSON.stringify(request.params)}`);
  const others = Object.keys(parameter).filter(key => !allowedKeys.includes(key));
  if (others.length)
    throw invalidParams(`Received unexpected keys on object parameter. Unsupported keys:\n${others}`);
  return parameter;
}

/** Pages write chain ids in hexadecimal, and the wallet saves them in decimal. */
export function readChainId(given: unknown): { hex: string; decimal: string } {
  const hex = typeof given === 'string' ? given.toLowerCase() : '';
  if (!isPrefixedFormattedHexString(hex))
    throw invalidParams(
      `Expected 0x-prefixed, unpadded, non-zero hexadecimal string 'chainId'. Received:\n${quoted(given)}`,
    );
  if (!isSafeChainId(Number(hex)))
    throw invalidParams(
      `Invalid chain ID "${hex}": numerical value greater than max safe value. Received:\n${quoted(given)}`,
    );
  return { hex, decimal: String(Number(hex)) };
}
