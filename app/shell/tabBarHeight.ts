/** Without the phone's own lower edge. The bar lies over the tabs' pages, which leave this much room for it. */
export const TAB_BAR_HEIGHT = 62;
