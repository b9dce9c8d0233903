/*
 * Reports a reveal that was given up or carried out; the kind of secret picks the event name, and
 * the step or use goes with it.
 */
import { track } from 'app/analytics/track';

type Step = { view: 'Enter password' | 'Hold to reveal' };
type Use = { action: 'viewed SRP' | 'viewed QR code' | 'copied to clipboard' };

export const trackRevealCancelled = (isPrivateKey: boolean, step: Step) =>
  track(isPrivateKey ? 'REVEAL_PRIVATE_KEY_CANCELLED' : 'REVEAL_SRP_CANCELLED', step);

export const trackRevealed = (isPrivateKey: boolean, use: Use) =>
  track(isPrivateKey ? 'REVEAL_PRIVATE_KEY_COMPLETED' : 'REVEAL_SRP_COMPLETED', use);
