/** A browser needs to be told what to draw Japanese, Korean and Chinese with; it picks by the page's language. */
const system = 'system-ui, -apple-system, "Segoe UI", "Noto Sans", sans-serif';

export const fontFamilies = {
  regular: `AppSans-Regular, ${system}`,
  bold: `AppSans-Bold, ${system}`,
};
