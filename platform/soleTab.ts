/**
 * Who may use the saved state. On a phone that is the one process of the app; in a browser it is one tab at a time,
 * since each tab would save its whole state over the others'.
 */
export const soleTab = {
  /** Resolves when the saved state is this app's to read and write. */
  isOurs: Promise.resolve(),
  /** Whether another tab has it at present. */
  isElsewhere: () => false,
  /** Tells when that changes. Returns a function that unsubscribes. */
  subscribe: (_listener: () => void) => () => {},
  /** Takes it away from the other tab. */
  takeOver: () => {},
};
