/** For work of a controller that polls: what fails now comes with its next round. */
export function ignoreFailure(work: unknown): void {
  Promise.resolve(work).catch(() => undefined);
}
