import { getUrlObj } from 'app/engine/browserInput';
import { strings } from 'app/i18n/strings';
import { downloadToCache } from 'platform/files';
import { shareFile } from 'platform/share';

/** The phone's web view does not report downloads, so they are known by their ending. */
export const isDownload = (url: string): boolean =>
  /\.(pdf|zip|csv|docx?|xlsx?|pptx?)$/i.test(getUrlObj(url).pathname);

/** Offers a file from the web in the share sheet. Fails when it cannot be downloaded. */
export async function fetchAndShareFile(url: string): Promise<{ success: boolean; message: string }> {
  const file = await downloadToCache(url);
  try {
    await shareFile({ url: file, fileName: getUrlObj(url).pathname.split('/').pop() });
    return { success: true, message: '' };
  } catch (error) {
    const message = error instanceof Error ? error.message : strings('download_files.message');
    return { success: false, message };
  }
}
