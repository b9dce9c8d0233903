/** Holds the text that gives a page its provider. It is loaded apart, so that the first screen does not carry it. */
export const ProviderScriptLoader = {
  entryScriptWeb3: null as string | null,

  async init(): Promise<string> {
    const { InpageProvider } = await import('./InpageProvider');
    return (ProviderScriptLoader.entryScriptWeb3 = InpageProvider);
  },

  async get(): Promise<string> {
    return ProviderScriptLoader.entryScriptWeb3 ?? ProviderScriptLoader.init();
  },
};
