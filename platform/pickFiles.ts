import type { ImagePickerAsset, MediaType } from 'expo-image-picker';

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

const described = ({ uri, fileName, mimeType, fileSize, width, height, type }: ImagePickerAsset) => {
  const kind = mimeType ?? (type === 'video' ? 'video/mp4' : 'image/jpeg');
  const name = fileName ?? `${type ?? 'image'}.${kind.split('/')[1]}`;
  return { uri, name, type: kind, size: fileSize, width, height };
};

async function pick(mediaTypes: MediaType, limit: number, quality = 0.8): Promise<PickedFile[]> {
  const { launchImageLibraryAsync } = await import('expo-image-picker');
  const { assets } = await launchImageLibraryAsync({
    mediaTypes,
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    quality,
  });
  return (assets ?? []).slice(0, limit).map(described);
}

/** An empty list when the user turns away. Needs no permission: the system shows its own picker. */
export const pickImages = (limit = 1, quality?: number): Promise<PickedFile[]> =>
  pick('images', limit, quality);

export const pickVideo = async (): Promise<PickedFile | null> => (await pick('videos', 1))[0] ?? null;
