/**
 * What can be proven of the phone's app without Android's tools: the generated project holds what the app needs
 * of the system, and the bundle compiles to byte code.
 */
import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

const root = path.join(__dirname, '..');
const sources = [
  ...['app.config.ts', 'package.json', 'tsconfig.json', 'react-native.config.js'],
  ...['app', 'assets', 'modules', 'plugins'],
];
const linkHost = 'links.check.test';

function npx(folder: string, tool: string, args: string[], env: Record<string, string> = {}): string {
  const { status, stdout, stderr } = spawnSync('npx', ['--no-install', tool, ...args], {
    cwd: folder,
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env },
    encoding: 'utf8',
    maxBuffer: 100_000_000,
    shell: process.platform === 'win32',
  });
  if (status !== 0) throw new Error(`${tool} ${args[0]} failed:\n${stdout}\n${stderr}`);
  return stdout;
}

function checkProject(folder: string) {
  const main = path.join(folder, 'android', 'app', 'src', 'main');
  const manifest = readFileSync(path.join(main, 'AndroidManifest.xml'), 'utf8');
  const has = (text: string) => assert.ok(manifest.includes(text), `The manifest lacks ${text}`);

  const permissions = [
    ...['CAMERA', 'INTERNET', 'VIBRATE', 'POST_NOTIFICATIONS', 'REQUEST_INSTALL_PACKAGES', 'USE_BIOMETRIC'],
    ...['READ_MEDIA_IMAGES', 'READ_MEDIA_VIDEO', 'WRITE_EXTERNAL_STORAGE'],
  ];
  permissions.forEach(name => has(`<uses-permission android:name="android.permission.${name}"`));
  for (const name of ['RECORD_AUDIO', 'SYSTEM_ALERT_WINDOW'])
    has(`<uses-permission android:name="android.permission.${name}" tools:node="remove"/>`);
  ['wc', 'ethereum', 'dapp', 'vexel'].forEach(scheme => has(`<data android:scheme="${scheme}"/>`));
  has(`<data android:scheme="https" android:host="${linkHost}"/>`);
  has('android:autoVerify="true"');
  has('android:usesCleartextTraffic="true"');
  has('android:allowBackup="false"');
  has('expo.modules.notifications.default_notification_icon');
  has('android:value="lumacor"');

  const activity = readFileSync(path.join(main, 'java', 'fi', 'tavrin', 'app', 'MainActivity.kt'), 'utf8');
  assert.match(activity, /getMainComponentName\(\): String = "TAVRIN"/);
  assert.match(activity, /getLaunchOptions\(\): Bundle = .*putString\("heronCode", heronCode\)/);

  const modules = npx(folder, 'expo-modules-autolinking', ['resolve', '--platform', 'android', '--json']);
  assert.match(modules, /fi\.tavrin\.phone\.PhoneModule/, 'Our own module is not linked');
  const packages = npx(folder, 'expo-modules-autolinking', [
    ...['react-native-config', '--platform', 'android', '--json'],
  ]);
  assert.ok(packages.includes('react-native-keychain'));
  assert.ok(!/"react-native-branch":\s*\{/.test(packages), 'Deferred links must stay out without their key');
}

function checkBundle() {
  const output = path.join(root, '.build', 'android');
  rmSync(output, { recursive: true, force: true });
  npx(root, 'expo', ['export', '--platform', 'android', '--output-dir', output]);
  const files = readdirSync(output, { recursive: true, encoding: 'utf8' });
  const bundle = files.find(file => file.endsWith('.hbc'));
  assert.ok(bundle, 'The bundle was not compiled to byte code');
  // The first bytes of all byte code of this engine.
  const magic = readFileSync(path.join(output, bundle)).subarray(0, 8).toString('hex');
  assert.equal(magic, 'c61fbc03c103191f');
}

const folder = mkdtempSync(path.join(tmpdir(), 'lumacor-android-'));
try {
  for (const source of sources)
    if (existsSync(path.join(root, source)))
      cpSync(path.join(root, source), path.join(folder, source), { recursive: true });
  symlinkSync(path.join(root, 'node_modules'), path.join(folder, 'node_modules'), 'junction');
  npx(folder, 'expo', ['prebuild', '--platform', 'android', '--no-install'], {
    LUMACOR_LINK_HOST: linkHost,
    LUMACOR_BRANCH_KEY: '',
  });
  checkProject(folder);
  console.log('The Android project holds what the app needs');
  checkBundle();
  console.log('The Android bundle compiles to byte code');
} finally {
  rmSync(folder, { recursive: true, force: true });
}
