const opensInBrowser = (url: string) => /^(https?|mailto|tel|blob):/i.test(url);

/** Opens a new tab that knows nothing of this one. */
export async function openUrl(url: string): Promise<void> {
  if (!opensInBrowser(url)) throw new Error(`A browser cannot open ${url.split(':')[0]} links`);
  window.open(url, '_blank', 'noopener,noreferrer');
}

export const openAppSettings = async (): Promise<void> => {};

/** A page has no schemes of its own, so links come in its address: `#link=` and the link, percent-encoded. */
function takeLink(): string | null {
  const link = new URLSearchParams(location.hash.slice(1)).get('link');
  // A reload must not open it again.
  if (link) history.replaceState(history.state, '', location.pathname + location.search);
  return link;
}

export const initialUrl = async (): Promise<string | null> => takeLink();

export function onUrl(listener: (url: string) => void): () => void {
  const tell = () => {
    const link = takeLink();
    if (link) listener(link);
  };
  window.addEventListener('hashchange', tell);
  return () => window.removeEventListener('hashchange', tell);
}
