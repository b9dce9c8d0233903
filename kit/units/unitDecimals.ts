/** How many decimals an amount has in each unit of the native coin. */
export const unitDecimals = {
  wei: 0,
  kwei: 3,
  mwei: 6,
  gwei: 9,
  microether: 12,
  milliether: 15,
  ether: 18,
} as const;

export type Unit = keyof typeof unitDecimals;
