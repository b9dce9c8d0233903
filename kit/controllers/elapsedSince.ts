/**
 * Milliseconds since a moment that was noted earlier. It may lie in the future when the phone's clock was set back: that
 * is as long ago as it seems to be ahead, so that nothing waits until the clock is there again.
 */
export const elapsedSince = (moment: number): number => Math.abs(Date.now() - moment);
