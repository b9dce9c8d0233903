import { Share } from 'react-native';
import ShareFile from 'react-native-share';

export interface SharedText {
  title?: string;
  message?: string;
  url?: string;
}

export interface SharedFile {
  title?: string;
  subject?: string;
  /** A file, or a data URL of any size. */
  url: string;
  /** The kind of the file, as in "image/png". */
  type?: string;
  fileName?: string;
}

/** Opens the phone's share sheet. Closing it is no failure. */
export async function shareText({ title, message, url }: SharedText): Promise<void> {
  // The phone leaves out a link of its own, so it travels in the text.
  const text = [message, url].filter(part => part && !(part === url && message?.includes(url))).join('\n');
  await Share.share({ title, message: text }, { dialogTitle: title });
}

export async function shareFile({ title, subject, url, type, fileName }: SharedFile): Promise<void> {
  await ShareFile.open({
    title,
    subject,
    url,
    type,
    filename: fileName,
    failOnCancel: false,
    useInternalStorage: true,
  });
}
