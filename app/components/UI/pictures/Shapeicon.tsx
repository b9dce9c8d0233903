/*
 * An address seeds a small number generator, whose draws choose the ground colour, then the place,
 * colour and turn of three squares. The order of the draws is part of the result: moving one
 * changes the pictures.
 */
import { Circle, ClipPath, Defs, G, Rect, Svg } from 'react-native-svg';

const hues = [
  '#FB6B4B',
  '#F5A623',
  '#0DC5D1',
  '#1E88E5',
  '#1B998B',
  '#E84A7A',
  '#7A5CDB',
  '#F7D046',
  '#12475C',
];

/** Turned squares of colour in a circle, always the same for one address. */
export function Shapeicon({ address, size }: { address: string; size: number }) {
  // A xorshift generator never leaves zero, so a zero seed, and NaN from unreadable digits, become
  // 1.
  let seed = parseInt(address.toLowerCase().replace(/^0x/, '').slice(0, 8), 16) || 1;
  const random = () => {
    seed ^= seed << 13;
    seed ^= seed >>> 17;
    seed ^= seed << 5;
    return (seed >>> 0) / 2 ** 32;
  };
  // A colour leaves the list once drawn, so the four differ and `fill` can serve as a key.
  const left = [...hues];
  const nextColor = () => left.splice(Math.floor(random() * left.length), 1)[0];
  const ground = nextColor();
  const squares = [0, 1, 2].map(index => {
    const angle = random() * 2 * Math.PI;
    // The ranges step outwards from the centre: 22 to 38, 40 to 56, 58 to 74.
    const distance = 22 + index * 18 + random() * 16;
    return {
      fill: nextColor(),
      x: 50 + Math.cos(angle) * distance,
      y: 50 + Math.sin(angle) * distance,
      turn: random() * 360,
    };
  });
  const clip = `round-${address}`;

  return (
    <Svg width={size} height={size} viewBox="0 0 100 100">
      <Defs>
        <ClipPath id={clip}>
          <Circle cx={50} cy={50} r={50} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${clip})`}>
        <Rect width={100} height={100} fill={ground} />
        {squares.map(({ fill, x, y, turn }) => (
          <Rect
            key={fill}
            x={x - 50}
            y={y - 50}
            width={100}
            height={100}
            fill={fill}
            transform={`rotate(${turn} ${x} ${y})`}
          />
        ))}
      </G>
    </Svg>
  );
}
