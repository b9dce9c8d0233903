import type { IncomingLink } from './deferredLinks';
import { initialUrl } from './links';

export type { IncomingLink };

/** A browser has no link service: there is only the link that the page was opened with. */
export function subscribeDeferredLinks(listener: (link: IncomingLink) => void): () => void {
  void initialUrl().then(uri => uri && listener({ uri }));
  return () => {};
}
