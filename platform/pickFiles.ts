import type { ImagePickerAsset, MediaType } from 'expo-image-picker';
import { inSystemDialog } from './systemDialog';

export interface PickedFile {
  /** A file of the phone; a blob or data address in the browser. */
  uri: string;
  name: string;
  /** As in "image/png". */
  type: string;
  size?: number;
  width: number;
  height: number;
}

const inFormat = (name: string, format: string) => ({
  name: `${name.replace(/\.\w+$/, '')}.${format}`,
  type: `image/${format}`,
});

const described = ({ uri, fileName, mimeType, fileSize, width, height, type }: ImagePickerAsset) => {
  const kind = mimeType ?? (type === 'video' ? 'video/mp4' : 'image/jpeg');
  const name = fileName ?? `${type ?? 'image'}.${kind.split('/')[1]}`;
  const file = { uri, name, type: kind, size: fileSize, width, height };
  // The phone makes a JPEG of a camera's HEIC picture, but reports the name and the kind of the original.
  return uri.endsWith('.jpeg') && kind !== 'image/jpeg' ? { ...file, ...inFormat(name, 'jpeg') } : file;
};

async function pick(mediaTypes: MediaType, limit: number, quality = 0.8): Promise<PickedFile[]> {
  const { launchImageLibraryAsync } = await import('expo-image-picker');
  const { assets } = await inSystemDialog(() =>
    launchImageLibraryAsync({
      mediaTypes,
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
      quality,
    }),
  );
  return (assets ?? []).slice(0, limit).map(described);
}

/** An empty list if the user cancels. Needs no permission, since the system shows its own picker. */
export const pickImages = (limit = 1, quality?: number): Promise<PickedFile[]> =>
  pick('images', limit, quality);

export const pickVideo = async (): Promise<PickedFile | null> => (await pick('videos', 1))[0] ?? null;

/** A copy of the picture that is no wider and no higher than `longestSide`. One that fits is given as it is. */
export async function shrinkImage(
  file: PickedFile,
  longestSide: number,
  quality: number,
): Promise<PickedFile> {
  if (Math.max(file.width, file.height) <= longestSide) return file;
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  // A PNG may be transparent in places, which would turn black in a JPEG.
  const format = file.type === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG;
  const image = await ImageManipulator.manipulate(file.uri)
    .resize(file.width > file.height ? { width: longestSide } : { height: longestSide })
    .renderAsync();
  const { uri, width, height } = await image.saveAsync({ format, compress: quality });
  return { uri, width, height, ...inFormat(file.name, format) };
}
