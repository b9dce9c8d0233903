/**
 * Type-checks our Kotlin module and the generated start of the app without Android's tools: React Native's version of
 * the compiler reads them together with the packages' sources and with stubs of Android's classes.
 */
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { findJava } from './java.mjs';
import { writeAndroidStubs } from './kotlin/writeAndroidStubs';
import { generateProject } from './phone/generateProject';

const root = path.join(__dirname, '..');
const work = path.join(root, '.build', 'kotlin');
const installed = (file: string) => path.join(root, 'node_modules', file);

/**
 * A module with one deliberate error. Finding exactly that error proves that the compiler ran and understood Expo's
 * sources.
 */
const PLANTED_FAULT = `import expo.modules.kotlin.modules.*
class Planted : Module() {
  override fun definition() = ModuleDefinition { Name(1) }
}`;

/** Classes that only a real build generates, or that Android's declarations lack. */
const GENERATED = {
  'android/R': 'class R { public static class string { public static int ok, cancel; } }',
  'fi/tavrin/app/R':
    'class R { public static class font { public static int xml_app_sans_regular, xml_app_sans_bold; } }',
  'fi/tavrin/app/BuildConfig':
    'class BuildConfig { public static boolean IS_NEW_ARCHITECTURE_ENABLED; public static String REACT_NATIVE_RELEASE_LEVEL; }',
  'android/webkit/ValueCallback': 'interface ValueCallback<T> { void onReceiveValue(T value); }',
  'androidx/webkit/WebViewFeature':
    'class WebViewFeature { public static final String WEB_MESSAGE_LISTENER = ""; public static boolean isFeatureSupported(String s) { return true; } }',
  'com/facebook/react/ReactNativeApplicationEntryPoint':
    'class ReactNativeApplicationEntryPoint { public static void loadReactNative(android.content.Context c) {} }',
  'com/facebook/react/PackageList':
    'class PackageList { public PackageList(android.app.Application a) {} public java.util.ArrayList<ReactPackage> getPackages() { return null; } }',
  'com/facebook/react/viewmanagers/RNCWebViewManagerInterface':
    'interface RNCWebViewManagerInterface<T extends android.view.View> {}',
  'com/reactnativecommunity/webview/NativeRNCWebViewModuleSpec':
    'abstract class NativeRNCWebViewModuleSpec extends com.facebook.react.bridge.ReactContextBaseJavaModule {}',
};

/** What our sources build on. */
const PACKAGES = [
  'react-native/ReactAndroid/src/main/java',
  ...['main/java', 'newarch'].map(part => `react-native-webview/android/src/${part}`),
  ...['main/java', 'withoutCompose'].map(part => `expo-modules-core/android/src/${part}`),
  ...['expo', 'expo-splash-screen', 'react-native-branch'].map(name => `${name}/android/src/main/java`),
];

/**
 * Installs the compiler tools and returns their folder. They are large and needed only here, so they are no dependency.
 */
function fetchTools(): string {
  const versions = readFileSync(installed('react-native/gradle/libs.versions.toml'), 'utf8');
  const kotlin = /^kotlin = "(.+)"/m.exec(versions)![1];
  const folder = path.join(root, '.build', 'cache', `kotlin-${kotlin}`);
  // npm writes this file last.
  if (!existsSync(path.join(folder, 'node_modules', '.package-lock.json'))) {
    mkdirSync(folder, { recursive: true });
    const dependencies = { 'kotlin-compiler': kotlin, '@nativescript/types-android': '9.1.1' };
    writeFileSync(path.join(folder, 'package.json'), JSON.stringify({ dependencies }));
    execFileSync('npm', ['install', '--ignore-scripts', '--no-audit', '--no-fund', '--loglevel=error'], {
      cwd: folder,
      stdio: 'inherit',
      shell: process.platform === 'win32',
    });
  }
  return path.join(folder, 'node_modules');
}

/** Gives what the compiler says. It always ends as a failure, since Expo's own files lack their dependencies here. */
function compile(java: string, compiler: string, sources: string[]): string {
  const jar = (name: string) => path.join(compiler, 'lib', `${name}.jar`);
  const libraries = ['kotlinx-coroutines-core-jvm', 'annotations-13.0'].map(jar).join(path.delimiter);
  const { stderr, error } = spawnSync(
    java,
    [
      // The run is too short to benefit from the JVM's optimising JIT tier.
      ...['-Xmx1500m', '-XX:TieredStopAtLevel=1', '-XX:+UseSerialGC'],
      ...['-cp', jar('kotlin-compiler'), 'org.jetbrains.kotlin.cli.jvm.K2JVMCompiler'],
      ...['-kotlin-home', compiler, '-jvm-target', '17', '-nowarn', '-cp', libraries],
      ...['-d', path.join(work, 'classes'), ...sources],
    ],
    { cwd: root, encoding: 'utf8', maxBuffer: 100_000_000 },
  );
  if (error) throw error;
  return stderr;
}

const java = findJava();
if (!java) throw new Error('Java is missing: install JDK 17, or set JAVA_HOME to where it lies.');
const tools = fetchTools();

const kotlinIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => /src[\\/]main[\\/].*\.kt$/.test(file))
    .map(file => path.join(folder, file));

rmSync(work, { recursive: true, force: true });
const project = path.join(work, 'project');
mkdirSync(project, { recursive: true });
generateProject(project, { LUMACOR_BRANCH_KEY: 'any' });
const ours = [path.join(root, 'modules'), path.join(project, 'android')].flatMap(kotlinIn);

const stubs = path.join(work, 'stubs');
writeAndroidStubs(path.join(tools, '@nativescript/types-android/lib/android'), ours, stubs);
for (const [name, source] of Object.entries(GENERATED)) {
  const file = path.join(stubs, `${name}.java`);
  mkdirSync(path.dirname(file), { recursive: true });
  writeFileSync(file, `package ${path.dirname(name).replaceAll('/', '.')}; public ${source}`);
}
const planted = path.join(work, 'Planted.kt');
writeFileSync(planted, PLANTED_FAULT);

const said = compile(java, path.join(tools, 'kotlin-compiler'), [
  ...[stubs, planted, ...PACKAGES.map(installed)],
  ...ours,
]);
const errorsIn = (file: string) =>
  said
    .split('\n')
    .filter(line => line.includes(`${path.relative(root, file)}:`) && line.includes(' error: '));

if (!/type mismatch/.test(errorsIn(planted).join()))
  throw new Error(
    `The compiler has not found the planted fault, so it has checked nothing:\n${said.slice(0, 3000)}`,
  );
const errors = ours.flatMap(errorsIn);
console.log(errors.join('\n') || `No error in ${ours.length} Kotlin files`);
process.exitCode = errors.length ? 1 : 0;
