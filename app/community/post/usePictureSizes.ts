import { Image } from 'react-native';
import { useRemote } from 'app/service/remote/useRemote';
import { isVideo } from 'app/service/texts/isVideo';
import type { Size } from './mediaRatio';

const measure = (uri: string) =>
  new Promise<Size>(
    (resolve, reject) => void Image.getSize(uri, (width, height) => resolve({ width, height }), reject),
  );

/** The sizes of the pictures among a post's files; none until all of them are known. */
export const usePictureSizes = (files: string[]): Size[] =>
  useRemote(['pictureSizes', files], () => Promise.all(files.filter(uri => !isVideo(uri)).map(measure)))
    .data ?? [];
