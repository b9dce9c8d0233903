/*
 * Paints a device whose screen shows a square code, with four camera corners around it. The size
 * is fixed and equals the view box, so one unit of the drawing is one unit of layout.
 */
import { Circle, Path, Rect, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';

/** A device that shows a code, and the corners of the camera that reads it. */
export function HardwareWalletPicture() {
  const { colors, id } = usePicture();
  // The three squares of the code are outlines, so the paper shows inside them. With a stroke of
  // 4, the first reaches from 75 to 93; the loose pieces start at 97, which keeps a gap of 4.
  return (
    <Svg width={200} height={180} viewBox="0 0 200 180">
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Circle cx={100} cy={90} r={86} fill={colors.mist} />
      <Rect x={56} y={20} width={88} height={140} rx={16} fill={`url(#${id})`} />
      <Rect x={64} y={34} width={72} height={102} rx={8} fill={colors.paper} />
      <Circle cx={100} cy={148} r={4.5} fill={colors.sun} />
      <Path
        d="M77 55h14v14H77zM109 55h14v14h-14zM77 87h14v14H77z"
        fill="none"
        stroke={colors.crest}
        strokeWidth={4}
      />
      <Path
        d="M97 53h6v12h-6zM75 75h12v6H75zM97 75h6v6h-6zM113 75h12v6h-12zM97 91h6v12h-6zM107 85h6v6h-6zM113 97h12v6h-12zM119 85h6v6h-6z"
        fill={colors.crest}
      />
      <Path d="M80 115H120M88 125H112" stroke={colors.rule} strokeWidth={4} strokeLinecap="round" />
      <Path
        d="M38 58V46a8 8 0 0 1 8-8M162 58V46a8 8 0 0 0-8-8M38 100v12a8 8 0 0 0 8 8M162 100v12a8 8 0 0 1-8 8"
        fill="none"
        stroke={colors.warm}
        strokeWidth={4}
        strokeLinecap="round"
      />
    </Svg>
  );
}
