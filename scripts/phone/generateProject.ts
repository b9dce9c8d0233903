/*
 * Copies the app's sources into another folder, links the installed packages beside them and only
 * then lets Expo's `prebuild` generate the Android project from both.
 */
import { cpSync, existsSync, symlinkSync } from 'node:fs';
import path from 'node:path';
import { runTool } from './runTool';

const root = path.join(__dirname, '..', '..');
const sources = [
  ...['app.config.ts', 'package.json', 'tsconfig.json', 'react-native.config.js'],
  ...['app', 'assets', 'modules', 'plugins'],
];

export const LINK_HOST = 'links.check.test';
export const SIGNING_KEY = {
  LUMACOR_KEYSTORE: 'release.keystore',
  LUMACOR_KEYSTORE_PASSWORD: 'secret-of-the-store',
  LUMACOR_KEY_ALIAS: 'release',
  LUMACOR_KEY_PASSWORD: 'secret-of-the-key',
};

/** Generates the Android project of a release into `android/` in this folder, which may be empty. */
export function generateProject(folder: string, settings: Record<string, string> = {}): void {
  // A source that the root lacks is skipped.
  for (const source of sources)
    if (existsSync(path.join(root, source)))
      cpSync(path.join(root, source), path.join(folder, source), { recursive: true });
  const packages = path.join(folder, 'node_modules');
  // Linked instead of copied; an entry already there is kept. `junction` matters only on Windows.
  if (!existsSync(packages)) symlinkSync(path.join(root, 'node_modules'), packages, 'junction');
  // `settings` is spread last, so a caller can replace any of the values before it.
  runTool(folder, 'expo', ['prebuild', '--platform', 'android', '--no-install'], {
    LUMACOR_RELEASE: 'true',
    LUMACOR_LINK_HOST: LINK_HOST,
    LUMACOR_BRANCH_KEY: '',
    ...SIGNING_KEY,
    ...settings,
  });
}
