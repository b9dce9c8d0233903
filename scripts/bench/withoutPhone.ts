import Module from 'node:module';

const standIns: Record<string, object> = {
  'expo-constants': { default: {} },
  './webCrypto': { webCrypto: globalThis.crypto },
};

/** Lets Node load the vault, which asks the phone only for its settings and its cryptography. */
export function withoutPhone(): void {
  const modules = Module as unknown as { _load(name: string, ...rest: unknown[]): unknown };
  const load = modules._load;
  modules._load = (name, ...rest) => standIns[name] ?? load(name, ...rest);
}
