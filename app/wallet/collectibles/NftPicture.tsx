import type { StyleProp, ViewStyle } from 'react-native';
import { RemoteImage } from 'app/components/UI/TokenLogos/RemoteImage';
import { CollectiblePicture } from 'app/images/CollectiblePicture';

interface NftPictureProps {
  uri?: string | false;
  size: number;
  /** Round when left out. */
  cornerRadius?: number;
  style?: StyleProp<ViewStyle>;
}

/** A picture from outside, or our own where there is none. */
export function NftPicture({ uri, size, cornerRadius = size / 2, style }: NftPictureProps) {
  return (
    <RemoteImage
      fadeIn
      source={{ uri: uri || undefined }}
      fallback={<CollectiblePicture width={size} height={size} />}
      style={[{ width: size, height: size, borderRadius: cornerRadius }, style]}
    />
  );
}
