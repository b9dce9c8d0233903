/** A page has no back button of its own: Escape closes what lies on top. */
export const onBackButton =
  (_handler: () => boolean): (() => void) =>
  () => {};

export const sendToBackground = (): void => {};
