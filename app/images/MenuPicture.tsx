/*
 * Holds the signs of the menu as path data and draws the one that is named. The table is the
 * single source: the type of names and the list of names are both taken from it, and the component
 * only picks a drawing and its colours and leaves the painting to DuotonePicture.
 */
import { useTheme } from 'app/theme/theme';
import { usePicture } from './drawing';
import { DuotonePicture, type Duotone } from './DuotonePicture';

/**
 * A circle of radius 3.7 around 10, 7.7, for a head. Shoulders belong with the open lines, as they
 * must not be filled.
 */
const person = 'M10 11.400a3.700 3.700 0 1 0 0-7.400a3.700 3.700 0 0 0 0 7.400z';

/**
 * The first string of a pair is tinted and outlined, the second only outlined. Both are joined
 * into one path for the outline, so the second has to begin with its own M. Very short lines such
 * as V8.100 after M12 8 become dots through the round caps. Using satisfies checks each pair and
 * still keeps the exact names, which a plain Record<string, Duotone> type would widen to string.
 */
const drawings = {
  general: [
    'M15 9.200a2.200 2.200 0 1 0 0-4.400a2.200 2.200 0 0 0 0 4.400zM9 19.200a2.200 2.200 0 1 0 0-4.400a2.200 2.200 0 0 0 0 4.400z',
    'M4 7H12.800M17.200 7H20M4 17H6.800M11.200 17H20',
  ],
  security: [
    'M12 3.200L19 5.800V11.200C19 15.800 16.100 19 12 20.800C7.900 19 5 15.800 5 11.200V5.800z',
    'M9 11.800L11.200 14L15.200 9.800',
  ],
  createAccount: [
    person,
    'M3.500 20C3.800 16.800 6.400 15 10 15C10.900 15 11.800 15.100 12.600 15.400M18 13.500V20.500M14.500 17H21.500',
  ],
  switchAccount: ['', 'M4 8.500H19.500L15.800 4.800M20 15.500H4.500L8.200 19.200'],
  importAccount: [
    'M4.500 13V17.500a2.500 2.500 0 0 0 2.500 2.500H17a2.500 2.500 0 0 0 2.500-2.500V13H16L14.500 15.500H9.500L8 13z',
    'M12 3.500V10.500M9 7.800L12 10.800L15 7.800',
  ],
  contacts: [
    'M8 3.500H17a2.500 2.500 0 0 1 2.500 2.500V18a2.500 2.500 0 0 1-2.500 2.500H8A2.500 2.500 0 0 1 5.500 18V6A2.500 2.500 0 0 1 8 3.500z',
    'M12.500 11.400a2.100 2.100 0 1 0 0-4.200a2.100 2.100 0 0 0 0 4.200zM9.200 16.500C9.500 14.700 10.800 13.900 12.500 13.900S15.500 14.700 15.800 16.500M3.500 8.500H5.500M3.500 15.500H5.500',
  ],
  activity: ['M12 20.500a8.500 8.500 0 1 0 0-17a8.500 8.500 0 0 0 0 17z', 'M12 7.500V12.200L15 14'],
  explorer: ['M10.500 17.500a7 7 0 1 0 0-14a7 7 0 0 0 0 14z', 'M15.600 15.600L20.500 20.500'],
  advanced: [
    'M6 4.500H18A2.500 2.500 0 0 1 20.500 7V17A2.500 2.500 0 0 1 18 19.500H6A2.500 2.500 0 0 1 3.500 17V7A2.500 2.500 0 0 1 6 4.500z',
    'M7.500 9.500L10 12L7.500 14.500M12.500 15H16.500',
  ],
  networks: [
    'M12 8.300a2.400 2.400 0 1 0 0-4.800a2.400 2.400 0 0 0 0 4.800zM5.800 20a2.400 2.400 0 1 0 0-4.800a2.400 2.400 0 0 0 0 4.800zM18.200 20a2.400 2.400 0 1 0 0-4.800a2.400 2.400 0 0 0 0 4.800z',
    'M10.900 7.900L7 15.500M13.100 7.900L17 15.500M8.300 17.600H15.700',
  ],
  lock: [
    'M7 10.500H17A2.500 2.500 0 0 1 19.500 13V18A2.500 2.500 0 0 1 17 20.500H7A2.500 2.500 0 0 1 4.500 18V13A2.500 2.500 0 0 1 7 10.500z',
    'M8 10.500V7.800A4 4 0 0 1 16 7.800V10.500M12 14.500V16.500',
  ],
  about: ['M12 20.500a8.500 8.500 0 1 0 0-17a8.500 8.500 0 0 0 0 17z', 'M12 11.500V16M12 8V8.100'],
  receive: ['M12 20.500a8.500 8.500 0 1 0 0-17a8.500 8.500 0 0 0 0 17z', 'M15 9L9 15M14 15H9V10'],
  transfer: ['M12 20.500a8.500 8.500 0 1 0 0-17a8.500 8.500 0 0 0 0 17z', 'M9 15L15 9M10 9H15V14'],
  wallet: [
    'M6 7.500H18A2.500 2.500 0 0 1 20.500 10V17.500A2.500 2.500 0 0 1 18 20H6A2.500 2.500 0 0 1 3.500 17.500V10A2.500 2.500 0 0 1 6 7.500z',
    'M3.500 10V7A2.500 2.500 0 0 1 6 4.500H17M16.300 13.800V13.900',
  ],
  messages: [
    'M6 5H18A2.500 2.500 0 0 1 20.500 7.500V16.500A2.500 2.500 0 0 1 18 19H6A2.500 2.500 0 0 1 3.500 16.500V7.500A2.500 2.500 0 0 1 6 5z',
    'M4.200 7.500L12 13L19.800 7.500',
  ],
} satisfies Record<string, Duotone>;

export type MenuPictureName = keyof typeof drawings;

/**
 * Object.keys returns plain strings, so the cast restores the names; it holds because the table is
 * a literal with no other keys. They come in the order written above.
 */
export const menuPictureNames = Object.keys(drawings) as MenuPictureName[];

interface MenuPictureProps {
  name: MenuPictureName;
  /**
   * The signs are drawn on 24 by 24, so at 22 a line of 1.8 comes out 1.65 thick.
   */
  size?: number;
  /** Of the lines; a chosen row may have another. */
  color?: string;
}

/** What a row of a menu leads to. */
export function MenuPicture({ name, size = 22, color }: MenuPictureProps) {
  const theme = useTheme();
  // Only the colours are needed: these signs have no gradient and so no id.
  const { colors } = usePicture();
  // A given color replaces both the lines and the tint, which stays faint at 0.3. Without one, the
  // lines take the theme's text colour and the tint is sky.
  return (
    <DuotonePicture
      drawing={drawings[name]}
      size={size}
      ink={color ?? theme.colors.text.default}
      fill={color ?? colors.sky}
      fillOpacity={0.3}
    />
  );
}
