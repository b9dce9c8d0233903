import type { IncomingLink } from './deferredLinks';

export type { IncomingLink };

export const subscribeDeferredLinks =
  (_listener: (link: IncomingLink) => void): (() => void) =>
  () => {};
