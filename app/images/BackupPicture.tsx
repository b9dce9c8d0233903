/*
 * Paints a tilted sheet with a shield and a tick over its lower right corner, on 130 by 130. Width
 * and height may differ: the drawing then keeps its proportions and is centred in the space.
 */
import { Circle, G, Path, Rect, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';

/** Words on paper, kept safe. */
export function BackupPicture({ width = 130, height = 130 }: { width?: number; height?: number }) {
  const { colors, id } = usePicture();
  // The first dash is drawn twice, the second time in the warm colour over the grey one, so both
  // paths must stay alike. The shield mirrors about x 90, and the tint repeats its right half to
  // give it a fold.
  return (
    <Svg width={width} height={height} viewBox="0 0 130 130">
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Circle cx={65} cy={65} r={63} fill={colors.mist} />
      <G transform="rotate(-5 60 62)">
        <Rect x={28} y={20} width={64} height={86} rx={10} fill={colors.paper} />
        <G stroke={colors.rule} strokeWidth={6} strokeLinecap="round">
          <Path d="M40 38H53M67 38H80M40 54H53M67 54H80M40 70H53M67 70H80M40 86H53" />
        </G>
        <Path d="M40 38H53" stroke={colors.warm} strokeWidth={6} strokeLinecap="round" />
      </G>
      <Path
        d="M90 62C97 68 105 70 113 70V86C113 100 104 109 90 115C76 109 67 100 67 86V70C75 70 83 68 90 62z"
        fill={`url(#${id})`}
      />
      <Path d="M90 62C97 68 105 70 113 70V86C113 100 104 109 90 115z" fill={colors.water} opacity={0.3} />
      <Path
        d="M81 89L88 96L100 82"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
