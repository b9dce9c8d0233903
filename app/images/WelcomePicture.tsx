/*
 * Paints one of four shore scenes from a table that holds the light's place and the shore's shift.
 * The light comes first and the shores after it, so a low light is partly hidden and seems to rise
 * behind the land. The view box covers its place and is held at the bottom, so a wide place loses
 * sky and keeps the shore.
 */
import { Circle, G, Path, Rect, Svg, type NumberProp } from 'react-native-svg';
import { Shade, usePicture } from './drawing';
import { Reeds } from './things';

/**
 * Both shores run from -10 to 400, a little past the view box of 390, so no side edge shows inside
 * it.
 */
const shore = 'M-10 640C80 600 150 610 230 636C300 658 350 652 400 630V850H-10z';
/**
 * Lies lower than the far shore and is drawn after it, with the gradient.
 */
const nearShore = 'M-10 720C60 690 130 700 200 722C280 746 340 738 400 716V850H-10z';

/** Where the light stands, how large it is, and how far down the shore begins. */
const scenes = {
  dawn: { light: [195, 640, 130], down: 0 },
  reeds: { light: [300, 190, 56], down: 60 },
  water: { light: [90, 560, 90], down: -90 },
  night: { light: [300, 130, 50], down: 70 },
} as const;

/**
 * Follows the keys of the table, so a new scene becomes a valid name by itself.
 */
export type WelcomePictureName = keyof typeof scenes;

interface WelcomePictureProps {
  name: WelcomePictureName;
  width: NumberProp;
  height: NumberProp;
}

/** A quiet shore behind a screen's own content: no more than a tint, so that text stays readable on it. */
export function WelcomePicture({ name, width, height }: WelcomePictureProps) {
  const { colors, id } = usePicture();
  // The light is x, y and radius, with a halo 1.5 times as large: 130 gives 195. For night the
  // crescent has its own fixed path, so changing the table there moves the halo but not the moon.
  // A negative shift lifts the shore: -90 ends its paths at 760, and the rectangle below, moved to
  // 750 through 850, fills the rest down to 844.
  const { light, down } = scenes[name];
  return (
    <Svg width={width} height={height} viewBox="0 0 390 844" preserveAspectRatio="xMidYMax slice">
      <Shade id={id} from={colors.mistShade} to={colors.mist} down />
      <G opacity={0.55}>
        <Circle cx={light[0]} cy={light[1]} r={light[2] * 1.5} fill={colors.sunTint} opacity={0.35} />
        {name === 'night' ? (
          <Path d="M296 92A38 38 0 1 0 338 134A32 32 0 0 1 296 92z" fill={colors.sunTint} />
        ) : (
          <Circle cx={light[0]} cy={light[1]} r={light[2]} fill={colors.sunTint} />
        )}
        <G transform={`translate(0 ${down})`}>
          <Path d={shore} fill={colors.mist} />
          {name === 'reeds' && (
            <>
              <Reeds colors={colors} transform="translate(52 730) scale(2.200)" fill={colors.mistShade} />
              <Reeds
                colors={colors}
                transform="translate(346 740) scale(-1.600 1.600)"
                fill={colors.mistShade}
              />
            </>
          )}
          <Path d={nearShore} fill={`url(#${id})`} />
          <Rect x={-10} y={840} width={420} height={100} fill={colors.mist} />
        </G>
      </G>
    </Svg>
  );
}
