/** Chains whose coin can be bought with fiat money in the app. The list is empty, so buying is offered nowhere. */
const purchaseChains: string[] = [];

export const allowedToBuy = (network?: string): boolean => purchaseChains.includes(network ?? '');
