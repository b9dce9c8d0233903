/** Runs something after a while, without keeping a Node process alive for it. Returns the way to cancel it. */
export function later(run: () => void, milliseconds: number): () => void {
  const timer = setTimeout(run, milliseconds);
  (timer as { unref?(): void }).unref?.();
  return () => clearTimeout(timer);
}
