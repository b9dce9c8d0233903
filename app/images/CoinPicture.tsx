/*
 * Draws coins in two ways. Most are data: a ground colour and white paths on 50 by 50, which one
 * loop paints over a disc. LMR has no entry in that table, and goes to a component of its own that
 * puts the heron in a ring of gradient. Both ways take one size and give a square picture.
 */
import { Circle, ClipPath, Defs, G, Path, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';
import { HeronBust } from './HeronBust';

/** The white shapes of a coin, each with its strength. */
const coins = {
  ETH: {
    ground: '#627EEA',
    shapes: [
      ['M25 8L14.500 25.300L25 20.600zM25 42V33.500L14.500 27.300z', 1],
      ['M25 8V20.600L35.500 25.300zM14.500 25.300L25 31.500V20.600zM25 42V33.500L35.500 27.300z', 0.6],
      ['M25 31.500L35.500 25.300L25 20.600z', 0.25],
    ],
  },
  BNB: {
    ground: '#F0B90B',
    shapes: [
      [
        'M25 7L36.300 18.300L32.100 22.500L25 15.400L17.900 22.500L13.700 18.300zM25 43L36.300 31.700L32.100 27.500L25 34.600L17.900 27.500L13.700 31.700zM25 20.800L29.200 25L25 29.200L20.800 25zM13.700 20.800L17.900 25L13.700 29.200L9.500 25zM36.300 20.800L40.500 25L36.300 29.200L32.100 25z',
        1,
      ],
    ],
  },
  USDT: {
    ground: '#26A17B',
    shapes: [
      ['M13 13H37V19H28.200V40H21.800V19H13z', 1],
      [
        'M10 25a15 3.600 0 0 0 30 0a15 3.600 0 0 0-30 0zM12.500 24.600a12.500 2 0 0 1 25 0a12.500 2 0 0 1-25 0z',
        0.85,
      ],
    ],
  },
  BUSD: {
    ground: '#E0A90A',
    shapes: [
      [
        'M25 8L29.200 12.200L18.500 22.900L14.300 18.700zM31.400 14.400L35.600 18.600L18.500 35.700L14.300 31.500zM37.800 20.800L42 25L25 42L20.800 37.800zM12.200 20.800L16.400 25L12.200 29.200L8 25z',
        1,
      ],
    ],
  },
} as const;

/**
 * The names come from the table, so a new entry there is accepted here at once. LMR is added by
 * hand.
 */
export type CoinPictureName = keyof typeof coins | 'LMR';

/** The coins that the app knows from the start. */
export function CoinPicture({ name, size = 50 }: { name: CoinPictureName; size?: number }) {
  // Must come before the lookup: it leaves only names that are keys of the table, without which
  // the next line would not compile.
  if (name === 'LMR') return <LmrPicture size={size} />;
  const { ground, shapes } = coins[name];
  // The path itself is the key, so no two shapes of one coin may be equal. An opacity of 0.6 lets
  // 40 percent of the ground shine through.
  return (
    <Svg width={size} height={size} viewBox="0 0 50 50">
      <Circle cx={25} cy={25} r={25} fill={ground} />
      {shapes.map(([d, opacity]) => (
        <Path key={d} d={d} fill="#FFFFFF" opacity={opacity} />
      ))}
    </Svg>
  );
}

/** The app's own coin is its logo within a golden rim. */
function LmrPicture({ size }: { size: number }) {
  const { colors, id } = usePicture();
  // The box starts at -7 and is 110 wide, so its centre is 48, that of the bust, and the disc of
  // radius 55 just touches the edges. The sky of radius 47 leaves a rim of 8. The clip keeps the
  // bust's wide water off that rim.
  return (
    <Svg width={size} height={size} viewBox="-7 -7 110 110">
      <Shade id={`${id}rim`} from={colors.sun} to={colors.sunShade} />
      <Shade id={`${id}sky`} from={colors.sky} to={colors.skyShade} />
      <Defs>
        <ClipPath id={`${id}edge`}>
          <Circle cx={48} cy={48} r={47} />
        </ClipPath>
      </Defs>
      <Circle cx={48} cy={48} r={55} fill={`url(#${id}rim)`} />
      <Circle cx={48} cy={48} r={47} fill={`url(#${id}sky)`} />
      <G clipPath={`url(#${id}edge)`}>
        <HeronBust colors={colors} fine={size >= 40} />
      </G>
    </Svg>
  );
}
