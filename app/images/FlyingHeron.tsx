/*
 * Gives the shapes of the bird in flight as a group, without an Svg of its own, so that a picture
 * can place it among other things. Parts are painted from back to front: legs, far wing, body,
 * near wing, then beak, crest and eye.
 */
import { Circle, G, Path } from 'react-native-svg';
import type { PictureColors } from './colors';

/**
 * The near wing takes the wing fill, while the far one is plain water colour. If the fill is a url
 * reference, its gradient must be declared in the Svg around this group.
 */
interface FlyingHeronProps {
  colors: PictureColors;
  /** Fill of the wings, as a rule a gradient of the picture. */
  wing: string;
  /**
   * Without it the bird stays at its own coordinates, the tip of the beak at 216, 75.
   */
  transform?: string;
}

/** The mascot on its way, on 220 by 150, to the right. */
export const FlyingHeron = ({ colors, wing, transform }: FlyingHeronProps) => (
  <G transform={transform}>
    <Path d="M62 104L8 118M58 110L14 127" stroke={colors.warm} strokeWidth={4} strokeLinecap="round" />
    <Path d="M106 86C112 60 132 34 168 22C166 52 150 78 126 92z" fill={colors.water} />
    <Path
      d="M46 108C66 92 92 82 118 82C134 82 142 90 150 88C158 86 156 76 162 69C167 63 175 62 181 66V79C176 78 173 80 171 85C166 99 152 108 134 112C104 119 72 118 46 108z"
      fill={colors.paper}
    />
    <Path
      d="M46 108C72 112 104 112 130 102C144 97 152 92 158 82C160 92 154 103 134 112C104 119 72 118 46 108z"
      fill={colors.paperShade}
    />
    <Path d="M128 90C112 66 84 34 36 8C38 48 62 86 96 100C110 105 124 102 128 90z" fill={wing} />
    <Path
      d="M128 90C124 102 110 105 96 100C62 86 38 48 36 8C56 48 88 82 128 90z"
      fill={colors.water}
      opacity={0.5}
    />
    <Path d="M180 65.500C192 67.500 204 70.500 216 75C204 77.500 192 79 180 79z" fill={colors.warm} />
    <Path d="M181 72.500C193 73 205 74 216 75C204 77.500 192 79 180 79z" fill={colors.warmShade} />
    <Path
      d="M170 63.500C160 58 147 60 136 70C145 66.500 152 66 158 67C153 69.500 149 73.500 146 79C153 74 159 72 164 71C169 70 173 66.500 170 63.500z"
      fill={colors.crest}
    />
    <Circle cx={175} cy={70} r={2.6} fill="#073042" />
    <Circle cx={175.9} cy={69.1} r={0.8} fill="#FFFFFF" />
  </G>
);
