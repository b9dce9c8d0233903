import { StyleSheet, useWindowDimensions } from 'react-native';
import { radius, space } from 'app/theme/scale';

/** The width at which two tiles fill a row of a page. In a strip it is a little less, so that the next one shows. */
export const useTileWidth = (inStrip = false) =>
  Math.floor((useWindowDimensions().width - 2 * space.l - space.m) / 2) - (inStrip ? space.s : 0);

export const tileLook = StyleSheet.create({
  /** Tiles in rows of two. */
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  /** For a `Card` whose picture reaches its edges. */
  tile: { padding: 0, gap: 0, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  /** Takes the room that its row has left. */
  rest: { flex: 1 },
  words: { padding: space.s + space.xxs, gap: space.xs },
  /** A label in the upper corner of a picture. */
  tag: {
    position: 'absolute',
    top: space.s,
    left: space.s,
    maxWidth: '88%',
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderRadius: radius.s,
    fontWeight: '600',
  },
});
