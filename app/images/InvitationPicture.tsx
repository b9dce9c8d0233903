/*
 * Frames the invitation scene with rounded corners: the clip cuts both the ground and the scene's
 * water, which reaches the edges.
 */
import { ClipPath, Defs, G, Rect, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';
import { InvitationScene } from './InvitationScene';

/** Heads the pages about inviting others. */
export function InvitationPicture({ width = 350, height = 200 }: { width?: number; height?: number }) {
  const { colors, id } = usePicture();
  // In a narrower parent the width shrinks while the height stays; the drawing keeps its
  // proportions and is centred. The clip's id has an ending to differ from the gradient's.
  return (
    <Svg width={width} height={height} viewBox="0 0 350 200" style={{ maxWidth: '100%' }}>
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Defs>
        <ClipPath id={`${id}frame`}>
          <Rect width={350} height={200} rx={18} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${id}frame)`}>
        <Rect width={350} height={200} fill={colors.mistShade} />
        <InvitationScene colors={colors} water={`url(#${id})`} />
      </G>
    </Svg>
  );
}
