/** An address in groups that can be read out: "0x f39F d6e5 ...". */
export const processAddress = (address: string): string =>
  [address.slice(0, 2), ...(address.slice(2).match(/.{1,4}/g) ?? [])].join(' ');
