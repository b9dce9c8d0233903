/** Ignores the rejection of a polling controller's work, since the next poll tries again. */
export function ignoreFailure(work: unknown): void {
  Promise.resolve(work).catch(() => undefined);
}
