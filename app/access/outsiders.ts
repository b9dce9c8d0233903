let dismiss = async (): Promise<void> => {};

/** Those who were let in to the wallet are known to a room above this one, so the shell hands in how they leave. */
export function setDismissOutsiders(handedIn: () => Promise<void>): void {
  dismiss = handedIn;
}

export const dismissOutsiders = (): Promise<void> => dismiss();
