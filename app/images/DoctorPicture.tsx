/*
 * Builds a portrait from one shared body and a row of a table that sets skin, hair, fringe and
 * glasses. Everything lies on 80 by 80 and is painted from back to front: disc, back hair, coat,
 * face, fringe, then eyes, mouth and glasses.
 */
import { Circle, ClipPath, Defs, Ellipse, G, Path, Svg } from 'react-native-svg';
import { usePicture } from './drawing';

/**
 * Fringes are closed paths laid over the top of the face, so they must fit the ellipse around 40,
 * 35.
 */
const SHORT =
  'M27 33C24 19 32 15 41 15C51 15 56 22 53 33C52 28 50 25 47 24C42 27 33 26 31 25C28 27 28 30 27 33z';
const PARTED = 'M26 36C24 20 32 15 40 15S56 20 54 36C49 32 45 28 43 23C39 29 32 33 26 36z';

/**
 * Only some rows have back hair or glasses; where they are left out, the value is undefined and
 * nothing is drawn.
 */
const portraits = [
  { skin: '#F0C9A6', hair: '#4A5259', fringe: SHORT, hasGlasses: true },
  { skin: '#F6D5B8', hair: '#2E2626', fringe: PARTED, back: 'M25 32C25 12 55 12 55 32L57 52H23z' },
  { skin: '#F8DAC4', hair: '#A8713F', fringe: PARTED, back: 'M33 13a7 7 0 0 1 14 0v6H33z', hasGlasses: true },
  { skin: '#E8BC96', hair: '#22262B', fringe: SHORT },
];

/** One of four doctors in a white coat, counted from 1. */
export function DoctorPicture({ portrait = 1, size = 64 }: { portrait?: number; size?: number }) {
  const { colors, id } = usePicture();
  // Portrait 4 reads index 3. A number outside 1 to 4, such as 0 or 5, finds no row and falls back
  // to the first.
  const { skin, hair, fringe, back, hasGlasses } = portraits[portrait - 1] ?? portraits[0];
  // The coat runs down to y 82 and past the disc at its corners, hence the clip. Hair and face
  // stay within the disc and need none.
  return (
    <Svg width={size} height={size} viewBox="0 0 80 80">
      <Defs>
        <ClipPath id={id}>
          <Circle cx={40} cy={40} r={40} />
        </ClipPath>
      </Defs>
      <Circle cx={40} cy={40} r={40} fill={colors.mistShade} />
      {back ? <Path d={back} fill={hair} /> : null}
      <G clipPath={`url(#${id})`}>
        <Path d="M11 82C11 63 22 57 33 54H47C58 57 69 63 69 82z" fill={colors.paper} />
        <Path d="M32 54H48L40 76z" fill={colors.reed} />
        <Path d="M35 45H45V55L40 61L35 55z" fill={skin} />
        <Path
          d="M29 56C24 62 24 66 26 70M51 56C55 60 56 63 55 66"
          stroke={colors.water}
          strokeWidth={1.6}
          fill="none"
        />
        <Circle cx={54.5} cy={68} r={2.6} fill={colors.water} />
      </G>
      <Ellipse cx={40} cy={35} rx={12.5} ry={14.5} fill={skin} />
      <Path d={fringe} fill={hair} />
      <G stroke="#3B3230" strokeLinecap="round" fill="none">
        <Path d="M35 35.500v1M45 35.500v1" strokeWidth={2.2} />
        <Path d="M36.500 42.500Q40 45.500 43.500 42.500" strokeWidth={1.2} />
        {hasGlasses ? (
          <Path d="M39 36a4 4 0 1 0-8 0a4 4 0 1 0 8 0h2a4 4 0 1 0 8 0a4 4 0 1 0-8 0" strokeWidth={0.9} />
        ) : null}
      </G>
    </Svg>
  );
}
