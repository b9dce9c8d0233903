import { inFront } from './inFront';
import { phoneModule } from './phoneModule';

export interface AppPackage {
  url: string;
  fileName: string;
  /** Shown in the system's notice while the package comes. */
  description: string;
  headers?: Record<string, string>;
}

async function install({ url, fileName, description, headers }: AppPackage): Promise<void> {
  if (!phoneModule) throw new Error('This build cannot install updates');
  const path = await phoneModule.downloadPackage(url, fileName, description, headers ?? {});
  const trusted = await phoneModule.isThisApp(path).catch(() => false);
  if (!trusted) {
    await phoneModule.deletePackages();
    throw new Error('The package does not come from the makers of this app');
  }
  await inFront();
  await phoneModule.openInstaller(path);
}

let running: Promise<void> | undefined;

/**
 * Downloads a new version of the app and hands it to the phone's installer. A package of another name or signer is
 * deleted, and the promise rejects. A second call joins the first, whose download it would otherwise remove.
 */
export const installUpdate = (update: AppPackage): Promise<void> =>
  (running ??= install(update).finally(() => (running = undefined)));
