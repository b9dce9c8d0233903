import { copyText } from './clipboard.web';
import { download } from './download.web';
import type { SharedFile, SharedText } from './share';

export type { SharedFile, SharedText };

const isCancelled = (error: unknown) => (error as Error).name === 'AbortError';

/** Copies the text where the browser cannot share. */
export async function shareText({ title, message, url }: SharedText): Promise<void> {
  try {
    if (navigator.share) return await navigator.share({ title, text: message, url });
  } catch (error) {
    if (isCancelled(error)) return;
  }
  await copyText([message, url].filter(Boolean).join('\n'));
}

export const shareFile = ({ url, fileName, title }: SharedFile): Promise<void> =>
  download(url, fileName ?? title ?? 'lumacor');
