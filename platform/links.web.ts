const opensInBrowser = (url: string) => /^(https?|mailto|tel|blob):/i.test(url);

/** Opens a new tab that knows nothing of this one. */
export async function openUrl(url: string): Promise<void> {
  if (!opensInBrowser(url)) throw new Error(`A browser cannot open ${url.split(':')[0]} links`);
  window.open(url, '_blank', 'noopener,noreferrer');
}

export const canOpenUrl = async (url: string): Promise<boolean> => opensInBrowser(url);

export const openAppSettings = async (): Promise<void> => {};

export const initialUrl = async (): Promise<string | null> => null;

export const onUrl =
  (_listener: (url: string) => void): (() => void) =>
  () => {};
