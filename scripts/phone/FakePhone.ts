import { randomBytes } from 'node:crypto';
import { setTimeout as pause } from 'node:timers/promises';
import { Disk } from './fakes/Disk';
import { Display, type NativeView } from './fakes/Display';
import { expoGlobal } from './fakes/expoGlobal';
import { Network } from './fakes/Network';
import { reactNativeModules } from './fakes/reactNativeModules';
import { ScriptEngine } from './ScriptEngine';

const TIMEOUT = 60_000;
const LEVEL_OF_ERRORS = 3;

interface Options {
  /** Given to the app as the setting `WORLD_URL`. Without it the phone has no network. */
  worldUrl?: string;
  /** That of an earlier phone, for a second start of the app. */
  disk?: Disk;
}

/**
 * Runs an Android bundle. All of its script is the real one, that of React Native and of the native packages too;
 * only what lies below the script is faked. Nothing is drawn or measured.
 */
export class FakePhone {
  /** What was thrown and not caught, or logged as an error. */
  readonly faults: string[] = [];
  readonly noteFault = (error: unknown): void => {
    const lines = String((error as Error | undefined)?.stack ?? error).split('\n');
    this.faults.push(
      lines
        .slice(0, 8)
        .map(line => line.slice(0, 200))
        .join('\n'),
    );
  };
  readonly engine = new ScriptEngine(this.noteFault);
  readonly display = new Display(this.engine);
  readonly network: Network;
  readonly disk: Disk;
  clipboard = { text: '', isSensitive: false };

  constructor(bundle: string, { worldUrl, disk = new Disk() }: Options = {}) {
    this.disk = disk;
    this.network = new Network(this.engine, worldUrl);
    Object.assign(this.engine.global, {
      RN$Bridgeless: true,
      RN$registerCallableModule() {},
      RN$LegacyInterop_UIManager_getConstants: () => ({ ViewManagerNames: [], genericDirectEventTypes: {} }),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
      __nativeComponentRegistry__hasComponent: () => true,
      nativeLoggingHook: (text: string, level: number) => level >= LEVEL_OF_ERRORS && this.noteFault(text),
      nativeFabricUIManager: this.display.uiManager,
      nativeModuleProxy: reactNativeModules(this),
      expo: expoGlobal(this, worldUrl ? { WORLD_URL: worldUrl } : {}),
    });
    process.on('unhandledRejection', this.noteFault);
    this.engine.run(bundle);
  }

  /** Does what the main activity does. */
  launch(name = 'TAVRIN'): void {
    const registry = this.engine.global.RN$AppRegistry as {
      runApplication(name: string, options: object): void;
    };
    const initialProps = { heronCode: randomBytes(32).toString('hex') };
    registry.runApplication(name, { rootTag: 11, initialProps, fabric: true });
  }

  moveApp(state: 'active' | 'background'): void {
    const events = this.engine.global.__rctDeviceEventEmitter as { emit(event: string, data: object): void };
    events.emit('appStateDidChange', { app_state: state });
  }

  /** Waits until `look` finds something. A fault of the app ends the wait at once. */
  async until<Found>(what: string, look: () => Found): Promise<NonNullable<Found>> {
    const end = Date.now() + TIMEOUT;
    for (;;) {
      if (this.faults.length) throw new Error(`Waiting for ${what}:\n${this.faults.splice(0).join('\n')}`);
      const found = look();
      if (found) return found;
      if (Date.now() > end) throw new Error(`Waited in vain for ${what}`);
      await pause(5);
    }
  }

  untilShown = (testID: string): Promise<NativeView> => this.until(testID, () => this.display.find(testID));

  /** Waits until the app has its answers and has had some moments without asking for more. */
  async settle(): Promise<void> {
    let calmLooks = 0;
    await this.until(
      'the end of its requests',
      () => (calmLooks = this.network.open ? 0 : calmLooks + 1) > 8,
    );
  }

  switchOff(): void {
    this.engine.stop();
    process.off('unhandledRejection', this.noteFault);
  }
}
