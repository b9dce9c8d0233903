// A browser has every global that the app needs.
export {};

// Refuses to run in a frame: another site could use it for clickjacking, and a page in a tab could load a second copy.
// This runs before any saved state is read.
if (window.top !== window) throw new Error('Lumacor does not run inside a frame');
