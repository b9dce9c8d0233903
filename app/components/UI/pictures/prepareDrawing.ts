/** On the phone the typeface is part of the package (see the plugins in `app.config.ts`). */
export const prepareDrawing = () => undefined;
