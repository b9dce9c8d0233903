import { environment } from './environment';
import { initialUrl } from './links';

export interface IncomingLink {
  error?: unknown;
  uri?: string;
  params?: { '+non_branch_link'?: string } & Record<string, unknown>;
}

/**
 * Tells the link that started the app. With the key of a link service, also links that were followed before
 * the app was installed; without one that service is not even loaded.
 */
export function subscribeDeferredLinks(listener: (link: IncomingLink) => void): () => void {
  if (environment('BRANCH_KEY')) {
    const { default: branch } = require('react-native-branch') as typeof import('react-native-branch');
    return branch.subscribe(({ error, params, uri }) =>
      listener({ error: error ?? undefined, params: params as IncomingLink['params'], uri }),
    );
  }
  let listening = true;
  void initialUrl().then(uri => {
    if (uri && listening) listener({ uri });
  });
  return () => {
    listening = false;
  };
}
