import { phoneModule } from './phoneModule';

export interface AppPackage {
  url: string;
  fileName: string;
  /** Shown in the system's notice while the package comes. */
  description: string;
  headers?: Record<string, string>;
}

/**
 * Downloads a new version of the app and hands it to the phone's installer. A package by another signer is
 * deleted, and the promise rejects.
 */
export async function installUpdate({ url, fileName, description, headers }: AppPackage): Promise<void> {
  if (!phoneModule) throw new Error('This build cannot install updates');
  const path = await phoneModule.downloadPackage(url, fileName, description, headers ?? {});
  const trusted = await phoneModule.hasOwnSigner(path).catch(() => false);
  if (!trusted) {
    await phoneModule.deletePackage(path);
    throw new Error('The package does not come from the makers of this app');
  }
  await phoneModule.openInstaller(path);
}
