import { strings } from 'app/i18n/strings';
import type { Uploads } from 'app/service/uploads/useUploads';

interface Draft {
  title: string;
  content: string;
  /** The files that the editor shows. */
  media: Pick<Uploads, 'urls' | 'isUploading' | 'hasFailed'>;
  /** The user has taken their video away again. */
  isCleared: boolean;
}

/** Why a post cannot be published yet. Every file that the editor shows must have finished uploading. */
export function findDraftFault({ title, content, media, isCleared }: Draft): string | undefined {
  if (!title.trim() || !content.trim() || isCleared) return strings('shequ.detail1');
  if (media.isUploading) return strings('shequ.uploading');
  if (media.hasFailed) return strings('shequ.upload_failed');
  return media.urls.length ? undefined : strings('shequ.media_missing');
}
