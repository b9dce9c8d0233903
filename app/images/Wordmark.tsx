import { Path } from 'react-native-svg';

const letters = [
  'M7 13V93H44',
  'M68 43V68a25 25 0 0 0 50 0V43',
  'M149 93V64a21 21 0 0 1 42 0V93M191 64a21 21 0 0 1 42 0V93',
  'M310 93V68a25 25 0 1 0-50 0a25 25 0 0 0 50 0',
  'M379.700 50.300a25 25 0 1 0 0 35.400',
  'M452 68a25 25 0 1 0-50 0a25 25 0 0 0 50 0',
  'M480 93V68q0-25 21-25',
].join('');

/** The product's name, drawn with one line: 508 wide, and 94 high from 6 on. */
export const Wordmark = ({ color }: { color: string }) => (
  <Path
    d={letters}
    fill="none"
    stroke={color}
    strokeWidth={13}
    strokeLinecap="round"
    strokeLinejoin="round"
  />
);
