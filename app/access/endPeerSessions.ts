let end = async (): Promise<void> => {};

/**
 * Sets the function that ends all WalletConnect sessions when the wallet is replaced. This folder may not import that
 * code, so the shell injects it.
 */
export function setEndPeerSessions(handedIn: () => Promise<void>): void {
  end = handedIn;
}

export const endPeerSessions = (): Promise<void> => end();
