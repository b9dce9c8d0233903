/** Position of a cell, x and y from 0 to 7. */
type Cell = readonly [x: number, y: number];

interface Blockie {
  background: string;
  color: string;
  spot: string;
  colorCells: Cell[];
  spotCells: Cell[];
}

const size = 8;

/**
 * The well-known 8 by 8 picture of an address, the same that other wallets draw, so that people recognise
 * their account. Every step of the number generator counts: do not tidy its arithmetic.
 */
export function blockie(address: string): Blockie {
  const seed = [0, 0, 0, 0];
  Array.from(address.toLowerCase()).forEach((letter, index) => {
    const slot = index % 4;
    seed[slot] = (seed[slot] << 5) - seed[slot] + letter.charCodeAt(0);
  });
  const random = () => {
    const t = seed[0] ^ (seed[0] << 11);
    seed.shift();
    seed.push(seed[2] ^ (seed[2] >> 19) ^ t ^ (t >> 8));
    return (seed[3] >>> 0) / 2 ** 31;
  };
  const randomColor = () => {
    const hue = Math.floor(random() * 360);
    const saturation = random() * 60 + 40;
    const lightness = (random() + random() + random() + random()) * 25;
    return `hsl(${hue}, ${saturation}%, ${lightness}%)`;
  };

  const color = randomColor();
  const background = randomColor();
  const spot = randomColor();
  const cells: Cell[][] = [[], [], []];
  for (let y = 0; y < size; y++)
    for (let x = 0; x < size / 2; x++) cells[Math.floor(random() * 2.3)].push([x, y], [size - 1 - x, y]);
  return { background, color, spot, colorCells: cells[1], spotCells: cells[2] };
}
