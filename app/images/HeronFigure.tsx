/*
 * Gives the whole standing bird as a group, to be placed in a larger picture. Legs come first, so
 * that the body covers their tops, and the wing lies over the body with a darker lower edge.
 */
import { Circle, G, Path } from 'react-native-svg';
import type { PictureColors } from './colors';

/**
 * A negative first scale turns the bird to the left. In the invitation, translate(322 40)
 * scale(-0.560 0.560) takes the tip of the beak from x 171 to about 226, while the other bird's,
 * at 26 and 0.620, comes to about 132: they face each other. Their feet end near y 184 and 186,
 * under the water painted later.
 */
interface HeronFigureProps {
  /**
   * Colours the body, beak, legs and crest; only the wing has a fill of its own.
   */
  colors: PictureColors;
  /** Fill of the wing, as a rule a gradient of the picture. */
  wing: string;
  /** Where in the picture it stands, in the words of an SVG transform. */
  transform?: string;
}

/** The mascot from crest to toe, on 200 by 270, looking to the right. */
export const HeronFigure = ({ colors, wing, transform }: HeronFigureProps) => (
  <G transform={transform}>
    <G fill="none" strokeWidth={4} strokeLinecap="round" strokeLinejoin="round">
      <Path d="M108 170L123 193L103 203" stroke={colors.warmShade} />
      <Path d="M94 176V258M82 261L94 258H109" stroke={colors.warm} />
    </G>
    <Path
      d="M131 24C125 15.500 113 13.500 104 19C92 26 90 42 97 55C104 67 110 76 106 87C102 98 82 106 66 121C45 141 30 162 14 192C50 192 88 188 110 174C134 158 141 131 130 108C122 92 112 80 109.500 63C108 49 114 39.500 124 38.800L131 38z"
      fill={colors.paper}
    />
    <Path
      d="M104 19C92 26 90 42 97 55C104 67 110 76 106 87L101 101C113 95 116 84 110 72C103 58 98 52 98 39C98 30 101 23 107 17.500z"
      fill={colors.paperShade}
    />
    <Path d="M101 99C78 105 46 134 11 194C50 190 90 178 104 152C112 135 111 113 101 99z" fill={wing} />
    <Path d="M104 152C90 178 50 190 11 194C38 176 66 167 104 152z" fill={colors.water} opacity={0.6} />
    <Path
      d="M129.500 22.500C142 25 157 30 171 36.500C158 38.500 142 39.500 129.500 39.300C131.500 33 131.500 28 129.500 22.500z"
      fill={colors.warm}
    />
    <Path
      d="M131 32C144 32.800 158 34.500 171 36.500C158 38.500 142 39.500 129.500 39.300C130.500 36.800 131 34.500 131 32z"
      fill={colors.warmShade}
    />
    <Path
      d="M115 15.500C100 10 82 17 67 33.500C80 25.500 91 23 100 23C92.500 27 86 34.500 81.500 44.500C92 34.500 100 29.500 108 25.500C114.500 22.500 119 18 115 15.500z"
      fill={colors.crest}
    />
    <Circle cx={123} cy={28.3} r={3.2} fill="#073042" />
    <Circle cx={124.1} cy={27.2} r={1} fill="#FFFFFF" />
  </G>
);
