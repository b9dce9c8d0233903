import { EventTracking } from 'app/analytics/EventTracking';

const { ANALYTICS_EVENTS, trackEvent } = EventTracking;

type Step = { view: 'Enter password' | 'Hold to reveal' };
type Use = { action: 'viewed SRP' | 'viewed QR code' | 'copied to clipboard' };

export const trackRevealCancelled = (isPrivateKey: boolean, step: Step) =>
  trackEvent(
    isPrivateKey ? ANALYTICS_EVENTS.REVEAL_PRIVATE_KEY_CANCELLED : ANALYTICS_EVENTS.REVEAL_SRP_CANCELLED,
    step,
  );

export const trackRevealed = (isPrivateKey: boolean, use: Use) =>
  trackEvent(
    isPrivateKey ? ANALYTICS_EVENTS.REVEAL_PRIVATE_KEY_COMPLETED : ANALYTICS_EVENTS.REVEAL_SRP_COMPLETED,
    use,
  );
