/*
 * Draws four separate rounded corners as one stroked path, open between 60 and 190 on each side.
 */
import { Path, Svg } from 'react-native-svg';

/**
 * The stroke is 7 wide around a line at 4, so it covers 0.5 to 7.5 and isn't cut by the edge.
 */
interface ScanFramePictureProps {
  size?: number;
  color?: string;
}

/** Four corners between which a code is held. */
export const ScanFramePicture = ({ size = 250, color = '#FFFFFF' }: ScanFramePictureProps) => (
  <Svg width={size} height={size} viewBox="0 0 250 250">
    <Path
      d="M4 60V32A28 28 0 0 1 32 4H60M190 4H218A28 28 0 0 1 246 32V60M246 190V218A28 28 0 0 1 218 246H190M60 246H32A28 28 0 0 1 4 218V190"
      fill="none"
      stroke={color}
      strokeWidth={7}
      strokeLinecap="round"
    />
  </Svg>
);
