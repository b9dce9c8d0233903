/** Excludes the bottom safe-area inset. The bar overlays the tabs' pages, which leave this much room for it. */
export const TAB_BAR_HEIGHT = 62;
