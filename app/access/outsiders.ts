let dismiss = async (): Promise<void> => {};

/** A new wallet ends the WalletConnect sessions. This folder may not import them, so the shell hands in the function. */
export function setDismissOutsiders(handedIn: () => Promise<void>): void {
  dismiss = handedIn;
}

export const dismissOutsiders = (): Promise<void> => dismiss();
