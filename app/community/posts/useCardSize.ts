import { useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import { space, typography } from 'app/theme/scale';

/** How far the texts of a card grow with the phone's setting. */
export const LARGEST_FONT_SCALE = 1.5;
export const AUTHOR_ROW = 40;

export interface CardSize {
  width: number;
  cover: number;
  title: number;
  height: number;
}

/** All cards are of one size, whatever they hold: so no picture moves the grid, and no row needs measuring. */
export function useCardSize(): CardSize {
  const { width: screen, fontScale } = useWindowDimensions();
  return useMemo(() => {
    const width = Math.floor((screen - 2 * space.l - space.s) / 2);
    const cover = width + 5;
    const title =
      space.s + Math.ceil(2 * typography.small.lineHeight * Math.min(fontScale, LARGEST_FONT_SCALE));
    return { width, cover, title, height: cover + title + AUTHOR_ROW };
  }, [screen, fontScale]);
}
