import { useUploads, type Slot, type UploadFolder, type UploadOptions } from './useUploads';

export interface SingleUpload extends Slot {
  /** Empty until the picture has arrived. */
  url: string;
  hasFailed: boolean;
  isUploading: boolean;
}

/**
 * One picture of a form. It is picked once; only after a failed upload can it be sent again or taken away.
 *
 * @example
 * const logo = useUpload('/jigou');
 * <UploadSlot slot={logo} label="Logo" round />
 */
export function useUpload(folder: UploadFolder, options?: UploadOptions): SingleUpload {
  const { slots, urls, isUploading, hasFailed, pickOnly } = useUploads(folder, options);
  const slot = slots.at(0);
  return {
    upload: slot?.upload,
    pick: !slot || hasFailed ? pickOnly : undefined,
    retry: slot?.retry,
    remove: hasFailed ? slot?.remove : undefined,
    url: urls[0] ?? '',
    hasFailed,
    isUploading,
  };
}
