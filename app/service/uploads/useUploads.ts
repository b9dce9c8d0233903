import { useRef, useState } from 'react';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { pickImages, pickVideo, shrinkImage, type PickedFile } from 'platform/pickFiles';
import { ServiceApi } from '../ServiceApi';
import { isVideo } from '../texts/isVideo';
import { failureToast } from '../texts/notices';

/** Where the back end keeps a file: posts and portraits, products, the papers of institutions. */
export type UploadFolder = '/post' | '/product' | '/jigou';

/** A picked file, and how far it has come on its way to the back end. */
interface Upload {
  /** Stays the same while files before it are removed. A replacement gets a new one. */
  key: number;
  file: PickedFile;
  state: 'sending' | 'stored' | 'failed';
  url?: string;
}

/** What an `UploadSlot` shows, and what a press on it can do. */
export interface Slot {
  upload?: Upload;
  pick?(): void;
  retry?(): void;
  remove?(): void;
}

export interface UploadOptions {
  kind?: 'photo' | 'video';
  /** How little a picture is compressed, from 0 to 1. */
  quality?: number;
  /** In pixels. A larger picture is shrunk before it is sent. */
  longestSide?: number;
}

async function pickFiles(options: UploadOptions, limit: number): Promise<PickedFile[]> {
  const { kind, quality = 0.5, longestSide = Infinity } = options;
  if (kind !== 'video') {
    const pictures = await pickImages(limit, quality);
    return Promise.all(pictures.map(picture => shrinkImage(picture, longestSide, quality)));
  }
  const video = await pickVideo();
  if (!video) return [];
  // Videos are recognised only by their file extension, which a name from the phone's library may lack.
  return [isVideo(video.name) ? video : { ...video, name: `${video.name}.mp4` }];
}

const store = (file: PickedFile, folder: UploadFolder) =>
  ServiceApi.uploadFile(file, folder).then(
    reply => (reply.success ? reply.data : undefined),
    () => undefined,
  );

const sayFailed = () => failureToast(strings('shequ.upload_failed'));

/**
 * The files of a form, each uploaded as soon as it is picked. A file and its address are one entry, so the addresses
 * are always those of the files on show, in their order, however late or out of turn the answers come.
 */
export function useUploads(folder: UploadFolder, options: UploadOptions = {}) {
  const [uploads, setUploads] = useState<Upload[]>([]);
  const lastKey = useRef(0);

  const change = (key: number, changes: Partial<Upload>) =>
    setUploads(all => all.map(one => (one.key === key ? { ...one, ...changes } : one)));

  async function send({ key, file }: Upload) {
    change(key, { state: 'sending' });
    const url = await store(file, folder);
    change(key, { state: url ? 'stored' : 'failed', url });
    if (!url) sayFailed();
  }

  function pickAndSend(limit: number, place: (all: Upload[], picked: Upload[]) => Upload[]) {
    pickFiles(options, limit).then(
      files => {
        if (!files.length) return;
        const picked = files.map((file): Upload => ({ key: ++lastKey.current, file, state: 'sending' }));
        setUploads(all => place(all, picked));
        for (const upload of picked) void send(upload);
      },
      error => {
        AppLogger.error(error);
        sayFailed();
      },
    );
  }

  const slots = uploads.map((upload): Required<Slot> => ({
    upload,
    pick: () => pickAndSend(1, (all, [picked]) => all.map(one => (one.key === upload.key ? picked : one))),
    retry: () => void send(upload),
    remove: () => setUploads(all => all.filter(one => one.key !== upload.key)),
  }));

  return {
    slots,
    /** The addresses of the files that have arrived. */
    urls: uploads.flatMap(({ url }) => url ?? []),
    isUploading: uploads.some(({ state }) => state === 'sending'),
    hasFailed: uploads.some(({ state }) => state === 'failed'),
    /** Lets the user pick up to `limit` files more. */
    add: (limit: number) => pickAndSend(limit, (all, picked) => [...all, ...picked]),
    /** Lets the user pick one file in place of all others. */
    pickOnly: () => pickAndSend(1, (_all, picked) => picked),
    clear: () => setUploads([]),
  };
}

export type Uploads = ReturnType<typeof useUploads>;
