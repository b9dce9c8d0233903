import { File, Paths } from 'expo-file-system';
import { requestPermissionsAsync, Asset } from 'expo-media-library';
import type { PickedFile } from './pickFiles';
import { requestPermission } from './permissions';

const nameOf = (url: string) => decodeURIComponent(url.split(/[?#]/)[0].split('/').at(-1)!) || 'file';

/** Gives the address of the downloaded file. The system may delete it when it needs room. */
export async function downloadToCache(url: string, fileName = nameOf(url)): Promise<string> {
  const target = new File(Paths.cache, fileName.replace(/[/\\]/g, '_'));
  const file = await File.downloadFileAsync(url, target, { idempotent: true });
  return file.uri;
}

/** Puts a picture or video, also one from the network, among the user's own. False when they refuse. */
export async function saveToLibrary(url: string, fileName?: string): Promise<boolean> {
  const allowed = (await requestPermission('writeStorage')) && (await requestPermissionsAsync(true)).granted;
  if (!allowed) return false;
  await Asset.create(/^https?:/i.test(url) ? await downloadToCache(url, fileName) : url);
  return true;
}

/** Adds a picked file to a form that is uploaded. Leave the request's content type to `fetch`. */
export async function appendFile(form: FormData, field: string, file: PickedFile): Promise<void> {
  const { uri, name, type } = file;
  // The phone's `fetch` refuses a part that only names a file: it asks for the bytes.
  form.append(field, { name, type, bytes: () => new File(uri).bytes() } as unknown as Blob);
}
