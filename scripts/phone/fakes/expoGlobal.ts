/*
 * Builds the object that the script finds as `expo`, with a table of native modules that share the
 * network, disk and clipboard of the `FakePhone`. A module missing from the table is made when
 * first asked for and then kept, except for the names in `ABSENT`, which give `undefined`. Members
 * missing from a module made by `expoModule` are guessed by `memberNamed`. `Phone` is stricter:
 * its functions are read from the Kotlin source, so that file must exist when a phone is built.
 */
import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { FakePhone } from '../FakePhone';
import { Emitter } from './Emitter';
import { lenient } from './lenient';

/** Scripts ask for these to learn where they run. The phone's app has none of them. */
const ABSENT = ['ExpoUpdates', 'ExpoGo', 'ExpoDevLauncher', 'EXDevLauncher', 'ExpoObserve'];

const OUR_MODULE = path.join(
  __dirname,
  '../../../modules/phone/android/src/main/java/fi/tavrin/phone/PhoneModule.kt',
);

/** Guesses a member's kind from its name: a class, an async function, or a synchronous one. */
function memberNamed(name: string): unknown {
  // `FooView` would become a class, `requestPermissionsAsync` a function that resolves to a
  // granted permission, and `getName` one that returns nothing.
  if (/^[A-Z]/.test(name)) return class extends Emitter {};
  return /Async$|^(prevent|allow)/.test(name) ? async () => ({ granted: true }) : () => undefined;
}

/**
 * `lenient` asks `memberNamed` only for names not found on the object, so given members and those
 * of `Emitter` come first.
 */
const expoModule = (members: object = {}) => lenient(Object.assign(new Emitter(), members), memberNamed);

function fileSystem(files: Map<string, string>) {
  class Entry {
    constructor(uri: string) {
      // Set without `writable`, so `uri` stays as given for the life of the entry.
      Object.defineProperty(this, 'uri', { value: uri });
    }
    declare readonly uri: string;
    validatePath() {}
    create() {}
  }
  class FileSystemFile extends Entry {
    get exists() {
      return files.has(this.uri);
    }
    write(text: string) {
      files.set(this.uri, text);
    }
    async text() {
      return files.get(this.uri);
    }
    delete() {
      files.delete(this.uri);
    }
  }
  class FileSystemDirectory extends Entry {
    exists = true;
    listAsRecords() {
      // A directory is no more than a prefix here: files at any depth below it are listed, and
      // none as a directory.
      return [...files.keys()]
        .filter(uri => uri.startsWith(this.uri))
        .map(uri => ({ uri, isDirectory: false }));
    }
  }
  return {
    FileSystemFile,
    FileSystemDirectory,
    documentDirectory: 'file:///files/',
    cacheDirectory: 'file:///cache/',
  };
}

/** As on the phone, it must not be used after its release. */
class VideoPlayer extends Emitter {
  private isReleased = false;
  override release() {
    this.isReleased = true;
  }
  play() {
    if (this.isReleased) throw new Error('Cannot use shared object that was already released');
  }
  /**
   * The same function as `play`, so it too throws after the release.
   */
  pause = this.play;
  replace() {}
}

/** It has only the functions that the Kotlin file declares, so that a name which differs between the two fails. */
function ourModule(phone: FakePhone) {
  const { engine } = phone;
  const module = new Emitter();
  // From the script's own timer id to the one that the engine gave.
  const timers = new Map<number, number>();
  const faked: Record<string, unknown> = {
    startTimer: (id: number, ms: number) =>
      timers.set(
        id,
        engine.startTimer(() => module.emit('timer', { id }), ms),
      ),
    stopTimer: (id: number) => engine.clearTimer(timers.get(id)!),
    uptime: () => performance.now(),
    copySecret: async (text: string) => (phone.clipboard = { text, isSensitive: true }),
  };
  // The pattern also matches inside `AsyncFunction("copySecret")`. A declared function without a
  // fake resolves to nothing; a fake without a declaration is left out.
  for (const [, name] of readFileSync(OUR_MODULE, 'utf8').matchAll(/Function\("(\w+)"\)/g))
    Object.assign(module, { [name]: faked[name] ?? (async () => undefined) });
  return module;
}

/** The global `expo`, through which Expo's packages reach their native halves. */
export function expoGlobal(phone: FakePhone, settings: Record<string, string>): object {
  const modules = {
    Phone: ourModule(phone),
    ExponentConstants: expoModule({
      manifest: JSON.stringify({ name: 'Lumacor', extra: { buildNumber: 1, settings } }),
      executionEnvironment: 'bare',
    }),
    ExpoFetchModule: expoModule(phone.network.classes()),
    FileSystem: expoModule(fileSystem(phone.disk.files)),
    ExpoApplication: expoModule({
      applicationName: 'Lumacor',
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
    }),
    ExpoDevice: expoModule({ platformApiLevel: 35, osVersion: '15', modelName: 'Test' }),
    ExpoFontLoader: expoModule({ getLoadedFonts: () => [] }),
    ExpoAsset: expoModule({ downloadAsync: async () => 'file:///cache/asset' }),
    ExpoClipboard: expoModule({
      // Read from `phone` at each call, because copying puts a new object there.
      getStringAsync: async () => phone.clipboard.text,
      setStringAsync: async (text: string) => (phone.clipboard = { text, isSensitive: false }),
    }),
    ExpoVideo: expoModule({ VideoPlayer }),
    NotificationsServerRegistrationModule: expoModule({ getRegistrationInfoAsync: async () => null }),
  };
  return {
    EventEmitter: Emitter,
    NativeModule: class extends Emitter {},
    SharedObject: class extends Emitter {},
    SharedRef: class extends Emitter {},
    uuidv4: randomUUID,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    modules: lenient(modules, name => (ABSENT.includes(name) ? undefined : expoModule())),
  };
}
