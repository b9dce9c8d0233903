/**
 * In the browser, animations are driven from JavaScript instead.
 */
export const nativeDriver = false;
