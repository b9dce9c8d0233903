import { requireOptionalNativeModule } from 'expo';

interface PhoneEvents {
  timer(event: { id: number }): void;
}

/** Our own Kotlin module, `modules/phone`. No key and no password ever passes through it. */
export interface PhoneModule {
  addListener<Name extends keyof PhoneEvents>(event: Name, listener: PhoneEvents[Name]): { remove(): void };
  /** Waits until a file has really reached the disk. */
  syncFile(uri: string): Promise<void>;
  /** Timers that go on while the app is in the background. Each fires once, as an event `timer`. */
  startTimer(id: number, milliseconds: number): void;
  stopTimer(id: number): void;
  /** Puts the app into the background, as the home button does. */
  moveToBack(): void;
  /** Downloads a file with a notice of the system, and gives its path. */
  downloadPackage(
    url: string,
    fileName: string,
    description: string,
    headers: Record<string, string>,
  ): Promise<string>;
  /** Whether a package carries the signer of this app. */
  hasOwnSigner(path: string): Promise<boolean>;
  openInstaller(path: string): Promise<void>;
  deletePackage(path: string): Promise<void>;
}

/** Missing in the browser and in unit tests. */
export const phoneModule = requireOptionalNativeModule<PhoneModule>('Phone');
