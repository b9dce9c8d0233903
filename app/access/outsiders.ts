let dismiss = async (): Promise<void> => {};

/**
 * Sets the function that ends all WalletConnect sessions when the wallet is replaced. This folder may not import that
 * code, so the shell injects it.
 */
export function setDismissOutsiders(handedIn: () => Promise<void>): void {
  dismiss = handedIn;
}

export const dismissOutsiders = (): Promise<void> => dismiss();
