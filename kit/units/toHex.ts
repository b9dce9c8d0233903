/**
 * Lower-case hexadecimal text with `0x` in front; the sign of a negative number comes before it.
 *
 * @example toHex(56n) // '0x38'
 */
export function toHex(value: bigint): string {
  return value < 0n ? `-0x${(-value).toString(16)}` : `0x${value.toString(16)}`;
}
