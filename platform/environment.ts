import Constants from 'expo-constants';

type Settings = Record<string, string | undefined>;

/**
 * A setting of this build, or of the server that serves it to a browser, or of the process that runs a test.
 * The build keeps the environment variable `LUMACOR_<NAME>` of every setting that it knows.
 */
export function environment(name: string): string | undefined {
  const served = (globalThis as { lumacorSettings?: Settings }).lumacorSettings?.[name];
  const built = (Constants.expoConfig?.extra?.settings as Settings | undefined)?.[name];
  return served ?? built ?? process.env?.[`LUMACOR_${name}`];
}
