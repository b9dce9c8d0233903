/** On the phone a face without a glyph hands over to the system's own by itself. */
export const fontFamilies = { regular: 'AppSans-Regular', bold: 'AppSans-Bold' };
