const drawers = new Set<() => void>();

/** Registers a mounted drawer's dismiss function. Returns a function that unregisters it. */
export function onCloseDrawer(dismiss: () => void): () => void {
  drawers.add(dismiss);
  return () => void drawers.delete(dismiss);
}

/** Closes whichever drawer is open, for the modals that stand outside all of them. */
export function closeDrawer(): void {
  for (const dismiss of drawers) dismiss();
}
