/** Chains whose coin can be bought with fiat money in the app: none so far. */
const purchaseChains: string[] = [];

export const allowedToBuy = (network?: string): boolean => purchaseChains.includes(network ?? '');
