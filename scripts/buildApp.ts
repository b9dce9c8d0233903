import { spawn, type ChildProcess } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';

const root = path.join(__dirname, '..');
const output = path.join(root, '.build', 'web');
const SOURCES = [
  ...['app', 'kit', 'platform', 'modules', 'public', 'plugins'],
  ...['app.config.ts', 'babel.config.js', 'metro.config.js', 'package-lock.json', 'tsconfig.json'],
];

/** One text for everything that goes into the build: the sources and the settings that it keeps. */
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
  for (const name of Object.keys(process.env).sort())
    if (name.startsWith('LUMACOR_')) hash.update(`${name}=${process.env[name]}\n`);
  return hash.digest('hex');
}

export interface AppBuild {
  /** The folder of the browser build; rejects when the build fails. */
  done: Promise<string>;
  /** False when nothing has changed since the last build. */
  needed: boolean;
  cancel(): Promise<void>;
}

/** Builds the app for browsers into `.build/web`, unless it already lies there as it should be. */
export function buildApp(): AppBuild {
  const stamp = path.join(output, '.fingerprint');
  const print = fingerprint();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === print)
    return { done: Promise.resolve(output), needed: false, cancel: async () => undefined };

  // Built aside and put in place at the end, so that a build that fails or is stopped leaves the old one.
  const aside = `${output}-${process.pid}`;
  let child: ChildProcess | undefined;
  const done = new Promise<string>((resolve, reject) => {
    const cli = require.resolve('expo/bin/cli', { paths: [root] });
    const args = [cli, 'export', '--platform', 'web', '--output-dir', path.relative(root, aside)];
    const env = { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', NO_COLOR: '1' };
    child = spawn(process.execPath, args, { cwd: root, env, stdio: ['ignore', 'pipe', 'pipe'] });
    let text = '';
    const listen = (chunk: Buffer) => (text = (text + chunk).slice(-4000));
    child.stdout!.on('data', listen);
    child.stderr!.on('data', listen);
    child.once('error', reject);
    child.once('exit', code => {
      if (code !== 0) {
        rmSync(aside, { recursive: true, force: true });
        reject(new Error(`The app could not be built:\n${text.trim()}`));
        return;
      }
      writeFileSync(path.join(aside, '.fingerprint'), print);
      const old = `${aside}-old`;
      if (existsSync(output)) renameSync(output, old);
      try {
        renameSync(aside, output);
      } catch {
        // Another process has just put its own build there.
      }
      for (const left of [aside, old]) rmSync(left, { recursive: true, force: true });
      resolve(output);
    });
  });
  const cancel = async () => {
    child?.kill();
    await done.catch(() => undefined);
  };
  return { done, needed: true, cancel };
}

if (require.main === module)
  buildApp().done.catch(error => {
    console.error(error.message);
    process.exit(1);
  });
