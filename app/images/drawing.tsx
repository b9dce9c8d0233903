import { useId } from 'react';
import { Defs, LinearGradient, Stop } from 'react-native-svg';
import { useTheme } from 'app/theme/theme';
import { darkPicture, lightPicture, type PictureColors } from './colors';

/** The colours that all pictures share, and an id for gradients that no other picture on the screen has. */
export function usePicture(): { colors: PictureColors; id: string } {
  const { themeAppearance } = useTheme();
  return { colors: themeAppearance === 'dark' ? darkPicture : lightPicture, id: useId() };
}

interface ShadeProps {
  id: string;
  from: string;
  to: string;
  /** From top to bottom in place of across. */
  down?: boolean;
}

/** A gentle change from one colour to another, for `fill="url(#id)"`. */
export const Shade = ({ id, from, to, down }: ShadeProps) => (
  <Defs>
    <LinearGradient id={id} x1="0" y1="0" x2={down ? '0' : '1'} y2="1">
      <Stop offset="0" stopColor={from} />
      <Stop offset="1" stopColor={to} />
    </LinearGradient>
  </Defs>
);
