/*
 * Holds two drawings of fixed size that take their colours from the theme. The first lays two
 * coins over the sides of a phone, with arrows both ways on its screen. The second lets curves run
 * from a row of round badges down into one point.
 */
import { Circle, G, Path, Rect, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';
import { Coin, Spark } from './things';

/** Two coins change places on a phone. */
export function SwapPicture() {
  // The phone's frame is a gradient rectangle with a smaller paper one on top, which leaves a
  // border of 7 at the sides and 12 above and below. The coins come afterwards to overlap it: the
  // left one reaches 50 + 22 * 1.2 = 76.4, past the phone's edge at 62.
  const { colors, id } = usePicture();
  return (
    <Svg width={220} height={200} viewBox="0 0 220 200">
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Circle cx={110} cy={100} r={96} fill={colors.mist} />
      <Rect x={62} y={14} width={96} height={172} rx={18} fill={`url(#${id})`} />
      <Rect x={69} y={26} width={82} height={148} rx={11} fill={colors.paper} />
      <G fill="none" stroke={colors.warm} strokeWidth={5} strokeLinecap="round" strokeLinejoin="round">
        <Path d="M92 84H130M119 73L130 84L119 95M128 116H90M101 105L90 116L101 127" />
      </G>
      <Coin colors={colors} mark="gem" transform="translate(50 72) scale(1.2)" />
      <Coin colors={colors} mark="heart" transform="translate(170 128) scale(1.2)" />
      <Spark colors={colors} transform="translate(182 48)" />
    </Svg>
  );
}

/**
 * White signs drawn around 0,0, so that a plain translate centres them in their badge. The path
 * text is also the React key, so no two may be equal.
 */
const marks = ['M0 -9L9 7H-9z', 'M-8 -8H8V8H-8z', 'M0 -10L10 0L0 10L-10 0z', 'M-5 -9H5L10 0L5 9H-5L-10 0z'];

/** Several markets, whose offers flow into one. */
export function SourcesPicture() {
  const { colors } = usePicture();
  // Matched to the signs by index: a further sign needs a further tone here.
  const tones = [colors.skyShade, colors.warm, colors.teal, colors.reed];
  return (
    <Svg width={240} height={96} viewBox="0 0 240 96">
      {marks.map((mark, index) => {
        // Gives 24, 88, 152 and 216. With a radius of 21 the row spans 3 to 237 and just fits the
        // width of 240; a fifth badge would need a new spacing. The curves all end at 120,86,
        // under the dot that is drawn last and hides their ends.
        const x = 24 + index * 64;
        return (
          <G key={mark}>
            <Path d={`M${x} 40C${x} 72 120 56 120 86`} fill="none" stroke={colors.rule} strokeWidth={2} />
            <Circle cx={x} cy={22} r={21} fill={tones[index]} />
            <Path d={mark} transform={`translate(${x} 22)`} fill="#FFFFFF" />
          </G>
        );
      })}
      <Circle cx={120} cy={87} r={8} fill={colors.sun} />
    </Svg>
  );
}
