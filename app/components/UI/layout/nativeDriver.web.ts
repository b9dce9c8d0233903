/**
 * Animations in the browser run in JavaScript, without a native driver.
 */
export const nativeDriver = false;
