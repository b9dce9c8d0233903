/** The page's globals, as far as scripts use what the app's `openTestDoors` puts there. */
export type WithTestDoors = typeof globalThis & {
  lumacor: {
    ready: Promise<void>;
    skipSplash(): Promise<void>;
    open(route: string, params?: object): void;
    choose(choices: { theme?: string; language?: string }): Promise<void>;
    makeWallet(phrase: string, password: string): Promise<void>;
    controllers(): Record<string, { update(state: object): void }>;
  };
};
