const drawers = new Set<() => void>();

/** Each mounted drawer leaves the way to dismiss it here. Returns how to take it back. */
export function onCloseDrawer(dismiss: () => void): () => void {
  drawers.add(dismiss);
  return () => void drawers.delete(dismiss);
}

/** Closes whichever drawer is open, for the modals that stand outside all of them. */
export function closeDrawer(): void {
  for (const dismiss of drawers) dismiss();
}
