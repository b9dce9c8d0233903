/*
 * Gives the script the native modules it looks up by name, in three groups: React Native's own,
 * storage, and those of other packages. They work on the phone they are made for: timers run on
 * its `ScriptEngine`, and stored values live in its `Disk`. Some put an object among the context's
 * globals when the script calls their install method, so that object does not exist before. Names
 * in `ABSENT` give `null`, and any other unknown name gives a module of functions that do nothing.
 */
import type { FakePhone } from '../FakePhone';
import { FRAME, INSETS } from './Display';
import { lenient } from './lenient';
import { nativeCrypto } from './nativeCrypto';

type Done = (error: null, result?: unknown) => void;
type Service = { service: string };

/** Scripts ask for these to learn where they run. The phone's app has none of them. */
const ABSENT = [
  ...['UIManager', 'NativePerformanceCxx', 'NativeIntersectionObserverCxx', 'NativeMutationObserverCxx'],
  ...['PlatformLocalStorage', 'RNC_AsyncSQLiteDBStorage', 'NativeUnimoduleProxy', 'RNBranch'],
  ...['EXDevLauncher', 'ExpoUpdates', 'ExpoGo', 'ExpoObserve'],
];

/**
 * Constants can be read both through `getConstants()` and as members. A method of the same name
 * would win, since it is spread last.
 */
const nativeModule = (methods: object = {}, constants: object = {}) =>
  lenient({ getConstants: () => constants, ...constants, ...methods });

/** A module whose one job is to put an object among the globals. */
const installing = (method: string, install: () => unknown) =>
  nativeModule({ [method]: () => Boolean(install()) });

function coreModules({ engine, noteFault }: FakePhone) {
  // The scale and the density agree: Android counts 160 dots per inch as scale 1, so 320 is scale
  // 2.
  const size = { ...FRAME, scale: 2, fontScale: 1, densityDpi: 320 };
  // Work that asks how long it may go on hears 50 ms each time, so it finds no reason to stop
  // early.
  const idle = { didTimeout: false, timeRemaining: () => 50 };
  // A microtask runs through `engine.call`, so an error in it is noted as a fault, and after
  // `stop` it is skipped.
  return {
    NativeMicrotasksCxx: { queueMicrotask: (work: () => void) => queueMicrotask(() => engine.call(work)) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (work: (deadline: object) => void) => engine.startTimer(() => work(idle), 0),
      cancelIdleCallback: engine.clearTimer,
    },
    NativeAnimatedModule: nativeModule({
      // Whatever waits for the end of an animation gets it soon, unless the animation repeats for ever.
      startAnimatingNode(
        _id: number,
        _node: number,
        { iterations }: { iterations?: number },
        end: (result: object) => void,
      ) {
        // Without `iterations` the value is `undefined`, which counts as an animation that ends:
        // `end` is called after 20 ms, whatever its real length.
        if (iterations !== -1) engine.startTimer(() => end({ finished: true }), 20);
      },
    }),
    NativeDOMCxx: lenient({ linkRootNode: () => ({}) }),
    ExceptionsManager: nativeModule({ reportException: ({ message }: Error) => noteFault(message) }),
    PlatformConstants: nativeModule(
      {},
      { Version: 35, Release: '15', uiMode: 'normal', reactNativeVersion: { major: 0, minor: 86, patch: 3 } },
    ),
    DeviceInfo: nativeModule({}, { Dimensions: { window: size, screen: size }, isEdgeToEdge: true }),
    SourceCode: nativeModule({}, { scriptURL: 'assets://index.android.bundle' }),
    I18nManager: nativeModule({}, { isRTL: false, localeIdentifier: 'en_US' }),
    AppState: nativeModule({}, { initialAppState: 'active' }),
    StatusBarManager: nativeModule({}, { HEIGHT: INSETS.top }),
    Appearance: nativeModule({ getColorScheme: () => 'light' }),
    BlobModule: nativeModule({}, { BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: null }),
    ImageLoader: nativeModule({ getSize: async () => ({ width: 100, height: 100 }) }),
    IntentAndroid: nativeModule({ getInitialURL: async () => null, canOpenURL: async () => true }),
    PermissionsAndroid: nativeModule({
      checkPermission: async () => true,
      requestPermission: async () => 'granted',
      shouldShowRequestPermissionRationale: async () => false,
    }),
  };
}

/**
 * These are the maps of the `Disk` itself, so a later phone given the same `Disk` finds what this
 * one stored.
 */
function storageModules({ disk: { values, keychain } }: FakePhone) {
  return {
    RNCAsyncStorage: nativeModule({
      // With only `a` stored as `1`, asking for `a` and `b` gives `[['a', '1'], ['b', null]]`.
      multiGet: (keys: string[], done: Done) =>
        done(
          null,
          keys.map(key => [key, values.get(key) ?? null]),
        ),
      multiSet(pairs: [string, string][], done: Done) {
        for (const [key, value] of pairs) {
          // The map would take any value, so text is checked here. Pairs earlier in the list are
          // stored by then, and `done` is not called.
          if (typeof value !== 'string') throw new TypeError(`The value of ${key} is no text`);
          values.set(key, value);
        }
        done(null);
      },
      multiRemove(keys: string[], done: Done) {
        for (const key of keys) values.delete(key);
        done(null);
      },
      getAllKeys: (done: Done) => done(null, [...values.keys()]),
    }),
    RNKeychainManager: nativeModule({
      // `set` returns the map, which is truthy, so the result is `{ service }`. A second password
      // for a service replaces the first.
      setGenericPasswordForOptions: async ({ service }: Service, username: string, password: string) =>
        keychain.set(service, { service, username, password }) && { service },
      // `false` stands for no entry.
      getGenericPasswordForOptions: async ({ service }: Service) => keychain.get(service) ?? false,
      resetGenericPasswordForOptions: async ({ service }: Service) => keychain.delete(service),
      getSupportedBiometryType: async () => null,
      getSecurityLevel: async () => null,
      isPasscodeAuthAvailable: async () => true,
    }),
  };
}

function packageModules({ engine }: FakePhone) {
  const { global } = engine;
  const cryptoObjects = nativeCrypto(engine);
  return {
    RNCNetInfo: nativeModule({
      getCurrentState: async () => ({
        type: 'wifi',
        isConnected: true,
        isInternetReachable: true,
        details: {},
      }),
    }),
    RNCSafeAreaContext: nativeModule({}, { initialWindowMetrics: { frame: FRAME, insets: INSETS } }),
    RNGestureHandlerModule: nativeModule({ install: () => true }),
    NitroModules: nativeModule({
      install() {
        global.NitroModulesProxy = {
          version: require('react-native-nitro-modules/package.json').version,
          // Each call makes a new object, so two hashes do not share state. A name without a
          // factory gets an object whose functions do nothing.
          createHybridObject: (name: string) => cryptoObjects[name]?.() ?? lenient(),
        };
      },
    }),
    // No worklet runs here. With these two answers, a shared value keeps its first value without asking for more.
    WorkletsModule: installing(
      'installTurboModule',
      () =>
        (global.__workletsModuleProxy = lenient(
          { synchronizableGetBlocking: () => false, getStaticFeatureFlag: () => false },
          () => () => new global.Object(),
        )),
    ),
    ReanimatedModule: installing(
      'installTurboModule',
      () =>
        (global.__reanimatedModuleProxy = lenient({
          getStaticFeatureFlag: (name: string) => name === 'USE_SYNCHRONIZABLE_FOR_MUTABLES',
        })),
    ),
  };
}

/** The native modules that React Native hands out by name. One that is not named here does nothing. */
export const reactNativeModules = (phone: FakePhone): object =>
  lenient({ ...coreModules(phone), ...storageModules(phone), ...packageModules(phone) }, name =>
    ABSENT.includes(name) ? null : nativeModule(),
  );
