/*
 * Supplies small drawings that larger pictures put inside their own Svg. They ask no hook for the
 * theme: the caller hands in its palette, so all parts of a picture agree. A fill given as a url
 * must name a gradient which that same picture defines.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';
import type { PictureColors } from './colors';

interface ThingProps {
  /**
   * The whole palette is passed, and the piece picks its own tones from it.
   */
  colors: PictureColors;
  /**
   * Applied to the whole piece. Coin, Spark and Reeds are drawn around 0,0, so a translate sets
   * their middle or foot; Wallet starts at its upper left corner.
   */
  transform?: string;
}

/** On 126 by 88. `fill` is as a rule the picture's own gradient. */
export const Wallet = ({ colors, transform, fill }: ThingProps & { fill: string }) => (
  <G transform={transform}>
    <Rect x={7} width={100} height={40} rx={11} fill={colors.water} />
    <Rect y={10} width={120} height={78} rx={16} fill={fill} />
    <Path
      d="M0 58C40 74 84 70 120 44V72a16 16 0 0 1-16 16H16A16 16 0 0 1 0 72z"
      fill={colors.water}
      opacity={0.3}
    />
    <Rect x={80} y={35} width={46} height={27} rx={13.5} fill={colors.paper} />
    <Circle cx={94} cy={48.5} r={5} fill={colors.warm} />
  </G>
);

/**
 * Drawn around 0,0 and small enough for the coin's inner circle of radius 16: the gem reaches 11
 * up and down. The keys are the values that Coin accepts as its mark. That inner circle also
 * covers the middle of the shaded half, which leaves the shade on the rim alone.
 */
const marks = {
  gem: 'M0 -11L8 0.500L0 11L-8 0.500z',
  heart:
    'M0 9.500C-6.500 5-10 1-10-3a5.200 5.200 0 0 1 10-2.300A5.200 5.200 0 0 1 10-3C10 1 6.500 5 0 9.500z',
};

/** Around its own middle, 44 across. */
export const Coin = ({ colors, transform, mark }: ThingProps & { mark: keyof typeof marks }) => (
  <G transform={transform}>
    <Circle r={22} fill={colors.sun} />
    <Path d="M15.600-15.600A22 22 0 0 1-15.600 15.600z" fill={colors.sunShade} />
    <Circle r={16} fill={colors.sun} />
    <Path d={marks[mark]} fill="#FFFFFF" />
  </G>
);

/** Blades that grow upwards from the middle of their foot. */
export const Reeds = ({ colors, transform, fill }: ThingProps & { fill?: string }) => (
  <G transform={transform} fill={fill ?? colors.reed}>
    <Path d="M-3 0C-4-30-8-52-20-72C-6-58 2-34 3 0z" />
    <Path d="M1 0C0-42 2-72 12-100C12-72 8-38 7 0z" />
    <Path d="M6 0C8-22 14-40 28-54C20-38 13-20 12 0z" />
  </G>
);

/** A light that twinkles, around its own middle, 20 across. */
export const Spark = ({ colors, transform }: ThingProps) => (
  <Path
    transform={transform}
    d="M0-10C1-3 3-1 10 0C3 1 1 3 0 10C-1 3-3 1-10 0C-3-1-1-3 0-10z"
    fill={colors.sun}
  />
);
