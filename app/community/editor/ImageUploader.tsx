import { Strip } from 'app/components/shop/Strip';
import { strings } from 'app/i18n/strings';
import { UploadSlot } from 'app/service/uploads/UploadSlot';
import type { Uploads } from 'app/service/uploads/useUploads';

export const THUMBNAIL = 90;

/** The pictures of a post in a row, and a tile for more. A press on a picture replaces it. */
export const ImageUploader = ({
  uploads: { slots, add },
  maxImages,
}: {
  uploads: Uploads;
  maxImages: number;
}) => (
  <Strip>
    {slots.map((slot, index) => (
      <UploadSlot
        key={slot.upload.key}
        testID="thumbnail"
        slot={slot}
        label={`${strings('shequ.picture')} ${index + 1}`}
        width={THUMBNAIL}
      />
    ))}
    {slots.length < maxImages ? (
      <UploadSlot slot={{ pick: () => add(maxImages) }} label={strings('shequ.edit1')} width={THUMBNAIL} />
    ) : null}
  </Strip>
);
