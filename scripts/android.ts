/** `npm run android`: builds the app and starts it on a connected phone or emulator. */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import path from 'node:path';
import { findJava } from './java.mjs';

const root = path.join(__dirname, '..');
/**
 * On Windows `npx` is a command script, which `spawnSync` can't start without a shell.
 */
const shell = process.platform === 'win32';

function fail(line: string): never {
  console.error(line);
  process.exit(1);
}

/**
 * Gives both output streams as one text, or undefined if the tool failed or could not be started.
 */
const answer = (tool: string, args: string[]) => {
  const { status, stdout, stderr } = spawnSync(tool, args, { encoding: 'utf8', shell });
  return status === 0 ? `${stdout}${stderr}` : undefined;
};

const usual = {
  linux: 'Android/Sdk',
  darwin: 'Library/Android/sdk',
  win32: 'AppData/Local/Android/Sdk',
}[process.platform as string];
/**
 * The first folder that really holds `platform-tools` wins, so a stale variable falls through to
 * the next candidate.
 */
const sdk = [
  process.env.ANDROID_HOME,
  process.env.ANDROID_SDK_ROOT,
  usual && path.join(homedir(), usual),
].find(folder => folder && existsSync(path.join(folder, 'platform-tools')));

if (!sdk)
  fail('The Android tools are missing: install Android Studio, or set ANDROID_HOME to where its SDK lies.');
if (!findJava()) fail('Java is missing: install JDK 17, or set JAVA_HOME to the one inside Android Studio.');
const adb = path.join(sdk, 'platform-tools', 'adb');
const devices = answer(adb, ['devices']) ?? '';
// `adb` lists a serial, a tab and a state. The tab keeps the heading from matching, and phones
// that are `offline` or `unauthorized` don't count.
if (!/\tdevice\b/.test(devices))
  fail('No phone is connected: plug one in with USB debugging on, or start an emulator.');

// `LUMACOR_RELEASE` and the `release` variant imply each other.
const options = process.argv.slice(2);
/**
 * Takes both spellings, `--variant release` and `--variant=release`.
 */
const variant = /--variant[ =](\S+)/.exec(options.join(' '))?.[1];
const isRelease = process.env.LUMACOR_RELEASE === 'true' || variant === 'release';
if (isRelease && !variant) options.push('--variant', 'release');
else if (isRelease && variant !== 'release') fail(`A release cannot be built as the variant ${variant}.`);

/**
 * The decision is handed on as `true` or `false`, so the children also learn of a release that was
 * asked for by the variant alone. A child killed by a signal has no status and counts as 1.
 */
const run = (args: string[]) => {
  const { status } = spawnSync('npx', ['--no-install', 'expo', ...args], {
    cwd: root,
    env: { ...process.env, ANDROID_HOME: sdk, EXPO_NO_TELEMETRY: '1', LUMACOR_RELEASE: String(isRelease) },
    stdio: 'inherit',
    shell,
  });
  if (status !== 0) process.exit(status ?? 1);
};

// The phone finds the world of `npm start` at its own address.
if (!isRelease) answer(adb, ['reverse', 'tcp:4400', 'tcp:4400']);
// The native project has to be generated before it can be built, and the user's options go to the
// build alone.
run(['prebuild', '--platform', 'android', '--no-install']);
run(['run:android', ...options]);
