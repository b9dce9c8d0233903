/** As long as `a`; where `b` is shorter, it counts as zeros. */
export const xor = (a: Uint8Array, b: Uint8Array): Uint8Array => a.map((byte, at) => byte ^ (b[at] ?? 0));
