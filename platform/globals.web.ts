// A browser has every global that the app needs.
export {};

// Another site could lay the wallet under its own buttons, and a page in a tab could load it beside itself.
// This runs before anything saved is read.
if (window.top !== window) throw new Error('Lumacor does not run inside a frame');
