import { requireOptionalNativeModule } from 'expo';

interface PhoneEvents {
  timer(event: { id: number }): void;
}

/** Our own Kotlin module, `modules/phone`. The only secrets that pass through it are those copied to the clipboard. */
export interface PhoneModule {
  addListener<Name extends keyof PhoneEvents>(event: Name, listener: PhoneEvents[Name]): { remove(): void };
  /** Waits until a file has really reached the disk. */
  syncFile(uri: string): Promise<void>;
  /** Timers that go on while the app is in the background. Each fires once, as an event `timer`. */
  startTimer(id: number, milliseconds: number): void;
  stopTimer(id: number): void;
  /** Milliseconds since the phone was switched on, its sleep included. */
  uptime(): number;
  /** Puts the app into the background, as the home button does. */
  moveToBack(): void;
  /** Copies a text that is marked as sensitive, which Expo's clipboard cannot do. */
  copySecret(text: string): Promise<void>;
  /** Downloads a file in place of all earlier ones, and gives its path. Fails after two minutes without a byte. */
  downloadPackage(
    url: string,
    fileName: string,
    description: string,
    headers: Record<string, string>,
  ): Promise<string>;
  /** Whether a package has the name and the signer of this app. */
  isThisApp(path: string): Promise<boolean>;
  openInstaller(path: string): Promise<void>;
  deletePackages(): Promise<void>;
}

/** Missing in the browser and in unit tests. */
export const phoneModule = requireOptionalNativeModule<PhoneModule>('Phone');
