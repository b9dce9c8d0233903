import { download } from './download.web';
import type { PickedFile } from './pickFiles';

const nameOf = (url: string) => decodeURIComponent(url.split(/[?#]/)[0].split('/').at(-1)!) || 'file';

async function blobOf(url: string) {
  const reply = await fetch(url);
  if (!reply.ok) throw new Error(`The download failed: ${reply.status}`);
  return reply.blob();
}

export const downloadToCache = async (url: string, _fileName?: string): Promise<string> =>
  URL.createObjectURL(await blobOf(url));

export async function saveToLibrary(url: string, fileName = nameOf(url)): Promise<boolean> {
  // Whatever else a server answers with is an error page, and must not be saved as a picture.
  const blob = await blobOf(url);
  if (!/^(image|video)\//.test(blob.type)) throw new Error('The download is no picture or video');
  const copy = URL.createObjectURL(blob);
  await download(copy, fileName).finally(() => URL.revokeObjectURL(copy));
  return true;
}

export async function appendFile(form: FormData, field: string, file: PickedFile): Promise<void> {
  form.append(field, await blobOf(file.uri), file.name);
}
