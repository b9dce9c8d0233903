import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { stripVTControlCharacters } from 'node:util';
import { SPA_urlChangeListener } from '../app/browser/tab/pageScripts';
import { InpageProvider } from '../app/dapp/inpage/InpageProvider';
import { frameScript } from '../platform/frameScript';
import settingsOfBuild from '../plugins/settingsOfBuild';
import { writeLicences } from '../plugins/withLicences';

const root = path.join(__dirname, '..');
const output = path.join(root, '.build', 'web');
const lock = `${output}.lock`;
/** The file that holds the fingerprint of the sources that the build was made from. */
const STAMP = '.fingerprint';
const stamp = path.join(output, STAMP);
const SOURCES = [
  ...['app', 'kit', 'platform', 'modules', 'public', 'plugins'],
  ...['app.config.ts', 'babel.config.js', 'metro.config.js', 'package-lock.json', 'tsconfig.json'],
];

/** A hash of everything that goes into the build: the sources and the build settings. */
function fingerprint(): string {
  const hash = createHash('sha256');
  const add = (file: string) => {
    hash.update(`\n${path.relative(root, file)}\n`);
    hash.update(readFileSync(file));
  };
  for (const source of SOURCES.map(name => path.join(root, name))) {
    if (!existsSync(source)) continue;
    if (path.extname(source)) add(source);
    else
      for (const entry of readdirSync(source, { recursive: true, withFileTypes: true }).sort((a, b) =>
        path.join(a.parentPath, a.name) < path.join(b.parentPath, b.name) ? -1 : 1,
      ))
        if (entry.isFile() && !/\.test\.tsx?$/.test(entry.name)) add(path.join(entry.parentPath, entry.name));
  }
  hash.update(JSON.stringify(settingsOfBuild()));
  return hash.digest('hex');
}

const isBuilt = (print: string) =>
  existsSync(path.join(output, 'index.html')) && existsSync(stamp) && readFileSync(stamp, 'utf8') === print;

/** Waits its turn, so that several commands started together build once. False when stopped meanwhile. */
async function takeLock(print: string, signal: AbortSignal): Promise<boolean> {
  while (!signal.aborted && !isBuilt(print)) {
    try {
      mkdirSync(path.dirname(lock), { recursive: true });
      writeFileSync(lock, String(process.pid), { flag: 'wx' });
      return true;
    } catch {
      if (!isAlive()) rmSync(lock, { force: true });
      else await new Promise(resolve => setTimeout(resolve, 300));
    }
  }
  return false;
}

/** Whether the process that holds the lock still runs. */
function isAlive(): boolean {
  try {
    return process.kill(Number(readFileSync(lock, 'utf8')), 0);
  } catch {
    return false;
  }
}

/** Bundles a project, ours unless another is named, into a folder inside it. */
export async function exportApp(
  platform: 'web' | 'android',
  folder: string,
  { project = root, signal }: { project?: string; signal?: AbortSignal } = {},
): Promise<void> {
  const cli = require.resolve('expo/bin/cli', { paths: [root] });
  const args = [cli, 'export', '--platform', platform, '--output-dir', path.relative(project, folder)];
  const env = { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' };
  const child = spawn(process.execPath, args, { cwd: project, env, stdio: ['ignore', 'pipe', 'pipe'] });
  const stop = () => child.kill();
  signal?.addEventListener('abort', stop);
  let text = '';
  for (const stream of [child.stdout, child.stderr])
    stream.on('data', chunk => (text = (text + chunk).slice(-4000)));
  const code = await new Promise((resolve, reject) => child.once('error', reject).once('close', resolve));
  signal?.removeEventListener('abort', stop);
  if (code !== 0) throw new Error(`The app could not be built:\n${stripVTControlCharacters(text).trim()}`);
}

async function build(print: string, signal: AbortSignal): Promise<string> {
  if (!(await takeLock(print, signal))) return output;
  // Built aside and put in place at the end, so that a build that fails or is stopped leaves the old one.
  const aside = `${output}-new`;
  try {
    rmSync(aside, { recursive: true, force: true });
    await exportApp('web', aside, { signal });
    // Nothing can be injected into a foreign frame, so pages load their provider from the app.
    writeFileSync(
      path.join(aside, 'inpage-provider.js'),
      InpageProvider + frameScript + SPA_urlChangeListener,
    );
    writeLicences(aside);
    writeFileSync(path.join(aside, STAMP), print);
    rmSync(output, { recursive: true, force: true });
    renameSync(aside, output);
    return output;
  } finally {
    for (const left of [aside, lock]) rmSync(left, { recursive: true, force: true });
  }
}

export interface AppBuild {
  /** The folder of the browser build; rejects when the build fails. */
  done: Promise<string>;
  /** False when nothing has changed since the last build. */
  needed: boolean;
  cancel(): Promise<unknown>;
}

/** Builds the app for browsers into `.build/web`, unless it already lies there as it should be. */
export function buildApp(): AppBuild {
  const { isRelease, lacking } = settingsOfBuild();
  // The bundler says so too, but what it prints is shown only when it fails.
  if (isRelease && lacking.length) console.warn(`This release lacks the settings ${lacking.join(', ')}.`);
  const print = fingerprint();
  const needed = !isBuilt(print);
  const stop = new AbortController();
  const done = build(print, stop.signal);
  const cancel = () => {
    stop.abort();
    return done.catch(() => undefined);
  };
  return { done, needed, cancel };
}

if (require.main === module)
  buildApp().done.catch(error => {
    console.error(error.message);
    process.exit(1);
  });
