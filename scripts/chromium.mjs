import { accessSync, constants } from 'node:fs';
import path from 'node:path';
import { installFromDebian } from './installFromDebian.mjs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** The browser named by `CHROMIUM_PATH`, or the first one on the PATH. */
export function findChromium() {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const candidates = [
    process.env.CHROMIUM_PATH,
    ...NAMES.flatMap(name => folders.map(folder => path.join(folder, name))),
  ];
  return candidates.find(file => {
    try {
      accessSync(file, constants.X_OK);
      return true;
    } catch {
      return false;
    }
  });
}

/** Finds a browser for the journeys, and installs Debian's where that is possible. */
export function needChromium() {
  const found = findChromium();
  if (found) return found;
  installFromDebian('a browser for the journeys', ['chromium', 'fonts-noto-cjk']);
  const installed = findChromium();
  if (!installed)
    throw new Error('No Chromium found. Install it, or set CHROMIUM_PATH to the browser to use.');
  return installed;
}
