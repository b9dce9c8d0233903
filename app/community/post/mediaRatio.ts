export interface Size {
  width: number;
  height: number;
}

/** Width over height of the room for a post's pictures: that of the tallest, but never so tall as to fill the screen. */
export function mediaRatio(pictures: Size[], screen: Size): number {
  const tallest = pictures.reduce((best, one) => (one.height > best.height ? one : best), {
    width: 0,
    height: 0,
  });
  return Math.max(screen.width / screen.height + 0.2, tallest.height ? tallest.width / tallest.height : 1);
}
