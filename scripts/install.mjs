// Plain JavaScript without packages, since on a fresh clone there are none yet.
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';

const packages = file => JSON.parse(readFileSync(file, 'utf8')).packages;

/** Whether `node_modules` holds what the lock file names. Optional ones are for other machines. */
function isInstalled() {
  try {
    const there = packages('node_modules/.package-lock.json');
    return Object.entries(packages('package-lock.json')).every(
      ([name, { version, optional, devOptional, peer }]) =>
        !name || optional || devOptional || peer || there[name]?.version === version,
    );
  } catch {
    return false;
  }
}

/** Run from the project's folder: installs the packages when they are missing or other than the lock file says. */
export function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(`Lumacor needs Node 20.19 or newer, and this is ${process.versions.node}.`);
    process.exit(1);
  }
  if (isInstalled()) return;
  console.log('Installing the packages (a minute or two) …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: ['ignore', 'ignore', 'inherit'],
    shell: process.platform === 'win32',
  });
  if (status === 0) return;
  console.error('The packages could not be installed: see the message above, then run the command again.');
  process.exit(1);
}
