/**
 * What can be proven of the phone's app without Android's tools: the generated project holds what the app needs
 * of the system, and the bundle runs.
 */
import assert from 'node:assert/strict';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { dependencies } from '../package.json';
import { startWorld } from 'sandbox/startWorld';
import { bundleForPhone } from './phone/bundleForPhone';
import { generateProject, LINK_HOST } from './phone/generateProject';
import { runTool } from './phone/runTool';
import { walkThroughApp } from './phone/walkThroughApp';

const root = path.join(__dirname, '..');

function checkProject(folder: string) {
  const main = path.join(folder, 'android', 'app', 'src', 'main');
  const manifest = readFileSync(path.join(main, 'AndroidManifest.xml'), 'utf8');
  const has = (text: string) => assert.ok(manifest.includes(text), `The manifest lacks ${text}`);

  const permissions = [
    ...['CAMERA', 'INTERNET', 'VIBRATE', 'POST_NOTIFICATIONS', 'REQUEST_INSTALL_PACKAGES', 'USE_BIOMETRIC'],
    ...['READ_MEDIA_IMAGES', 'READ_MEDIA_VIDEO', 'WRITE_EXTERNAL_STORAGE'],
  ];
  permissions.forEach(name => has(`<uses-permission android:name="android.permission.${name}"`));
  has('<uses-permission android:name="android.permission.READ_MEDIA_IMAGES" tools:node="replace"/>');
  for (const name of ['RECORD_AUDIO', 'SYSTEM_ALERT_WINDOW'])
    has(`<uses-permission android:name="android.permission.${name}" tools:node="remove"/>`);
  ['wc', 'ethereum', 'dapp', 'vexel'].forEach(scheme => has(`<data android:scheme="${scheme}"/>`));
  has(`<data android:scheme="https" android:host="${LINK_HOST}"/>`);
  has('android:autoVerify="true"');
  has('android:usesCleartextTraffic="true"');
  has('android:allowBackup="false"');
  has('expo.modules.notifications.default_notification_icon');
  has('android:value="lumacor"');
  assert.match(manifest, /<activity android:name=".MainActivity"[^>]* android:taskAffinity=""/);
  has('android:dataExtractionRules="@xml/data_extraction_rules"');
  const rules = readFileSync(path.join(main, 'res', 'xml', 'data_extraction_rules.xml'), 'utf8');
  assert.match(rules, /<device-transfer>.*<exclude domain="file" path="\." \/>.*<\/device-transfer>/s);

  const gradle = readFileSync(path.join(folder, 'android', 'app', 'build.gradle'), 'utf8');
  assert.deepEqual(
    gradle.match(/\w+(?= \{[^{}]*signingConfigs\.debug)/g),
    ['debug'],
    'The debug key signs more',
  );
  assert.match(gradle, /buildTypes\.release\.signingConfig = android\.signingConfigs\.release/);
  assert.doesNotMatch(gradle, /secret-of/);

  const activity = readFileSync(path.join(main, 'java', 'fi', 'tavrin', 'app', 'MainActivity.kt'), 'utf8');
  assert.match(activity, /getMainComponentName\(\): String = "TAVRIN"/);
  assert.match(activity, /getLaunchOptions\(\): Bundle = .*putString\("heronCode", heronCode\)/);

  const licences = readFileSync(path.join(main, 'assets', 'licences.txt'), 'utf8');
  assert.match(licences, /SIL OPEN FONT LICENSE/);
  for (const name of Object.keys(dependencies))
    assert.ok(licences.includes(`${name} `), `The licence of ${name} is missing`);

  const modules = runTool(folder, 'expo-modules-autolinking', ['resolve', '--platform', 'android', '--json']);
  assert.match(modules, /fi\.tavrin\.phone\.PhoneModule/, 'Our own module is not linked');
  const packages = runTool(folder, 'expo-modules-autolinking', [
    ...['react-native-config', '--platform', 'android', '--json'],
  ]);
  assert.ok(packages.includes('react-native-keychain'));
  assert.ok(!/"react-native-branch":\s*\{/.test(packages), 'Deferred links must stay out without their key');
}

async function main() {
  const folder = mkdtempSync(path.join(tmpdir(), 'lumacor-android-'));
  try {
    assert.throws(
      () => generateProject(folder, { LUMACOR_KEYSTORE: '' }),
      /signing key\. Set LUMACOR_KEYSTORE\./,
    );
    generateProject(folder);
    checkProject(folder);
    console.log('The Android project holds what the app needs');
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }

  const { file } = bundleForPhone(root, 'app/shell/testing/phoneEntry.ts', 'tests');
  const world = await startWorld();
  await walkThroughApp(file, world).finally(world.stop);
}

main().catch(error => {
  console.error(error.message);
  process.exit(1);
});
