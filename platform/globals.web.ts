// A browser has everything.
export {};
