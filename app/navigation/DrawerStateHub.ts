type DrawerStatus = 'open' | 'closed';

const listeners = new Set<{ status: DrawerStatus; listener(): void }>();

/** Tells the screens under the side drawer when it opens and closes. */
export const DrawerStateHub = {
  setStatus(status: DrawerStatus): void {
    for (const entry of listeners) if (entry.status === status) entry.listener();
  },

  on(status: DrawerStatus, listener: () => void): () => void {
    const entry = { status, listener };
    listeners.add(entry);
    return () => void listeners.delete(entry);
  },
};
