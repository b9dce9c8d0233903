/*
 * Gives the head and neck of the heron rising from water, as bare shapes for an Svg that the
 * caller provides. The sun comes first and the water last, so the body hides part of the one and
 * sinks into the other. The water runs from x -60 to 156 and down to 160, far past the 96 units,
 * so callers clip it to their own outline.
 */
import { Circle, Path } from 'react-native-svg';
import type { PictureColors } from './colors';

/**
 * Without fine, the sun, the shading and the glint in the eye are gone, and the eye grows from 2.4
 * to 2.8 to stay visible.
 */
interface HeronBustProps {
  colors: PictureColors;
  /** Small pictures leave out what would only blur. */
  fine?: boolean;
}

/** The heron in the water at sunrise, on 96 by 96: heart of the logo, the app's icon and the first screen. */
export const HeronBust = ({ colors, fine = true }: HeronBustProps) => (
  <>
    {fine && <Circle cx={66} cy={72.5} r={16} fill={colors.sun} />}
    <Path
      d="M62 24C56 17 46 16 39.500 20.500C31 26.500 30.500 38 36.500 46C40.500 51.500 43.500 56 42 62C39.500 71 28 72 16 82L40 87L71.500 88C73.500 81 71 74 65.500 66C59 57 49.500 52 48 44.500C47 38.500 51.500 35.700 57 35H62z"
      fill="#FFFFFF"
    />
    {fine && (
      <Path
        d="M39.500 20.500C31 26.500 30.500 38 36.500 46C40.500 51.500 43.500 56 42 62C39.500 71 28 72 16 82L40 87C49 77 51.500 68 47.500 60C44 52 38 47 37 38C36.300 31 38 25 42 21z"
        fill="#DDF3F6"
      />
    )}
    <Path
      d="M59.500 22.500C69 24.500 80.500 28.400 90 33C81 34.500 69 35.300 59.500 35.200C61.800 31 61.800 26.500 59.500 22.500z"
      fill={colors.warm}
    />
    {fine && (
      <Path
        d="M61.200 29.500C71 30.200 81 31.500 90 33C81 34.500 69 35.300 59.500 35.200C60.600 33.300 61.100 31.400 61.200 29.500z"
        fill={colors.warmShade}
      />
    )}
    <Path
      d="M47.500 17.400C36 13.500 23 18.500 12.500 30.500C22.500 25 30 23.200 36 23.200C30.500 26 26 31 22.500 38C30 31 36 27.500 42 25C47 23 50.500 19 47.500 17.400z"
      fill={colors.crest}
    />
    <Circle cx={54.3} cy={27} r={fine ? 2.4 : 2.8} fill={colors.crest} />
    {fine && <Circle cx={55.1} cy={26.2} r={0.75} fill="#FFFFFF" />}
    <Path
      d="M-60 88C-40 94 -16 91 -2 84C12 77 26 78 42 83C60 88.500 78 88 100 79C111 74.500 130 74 156 80V160H-60z"
      fill={colors.water}
    />
  </>
);
