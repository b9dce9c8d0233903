/**
 * `npm test`: everything that must hold, on a fresh clone too. Name steps to run only those: `npm test -- types lint`.
 */
import { spawn } from 'node:child_process';
import { needChromium } from './chromium.mjs';
import { installPackages } from './install.mjs';

process.chdir(new URL('..', import.meta.url).pathname);

/** Steps of one row run side by side. */
const rows = [
  {
    types: ['tsc', '--noEmit'],
    lint: ['eslint', '.'],
    format: ['prettier', '--check', '--log-level', 'warn', '.'],
  },
  { units: ['jest'] },
  { browser: ['tsx', 'scripts/buildApp.ts'] },
  { android: ['tsx', 'scripts/checkAndroid.ts'] },
  { journeys: ['playwright', 'test'] },
];

function run(name, [tool, ...args]) {
  const started = Date.now();
  return new Promise(resolve => {
    const output = [];
    const child = spawn('npx', ['--no-install', tool, ...args], {
      env: { ...process.env, CI: 'true', FORCE_COLOR: '0' },
      stdio: ['ignore', 'pipe', 'pipe'],
      shell: process.platform === 'win32',
    });
    for (const stream of [child.stdout, child.stderr]) stream.on('data', data => output.push(data));
    child.on('close', status => {
      const seconds = ((Date.now() - started) / 1000).toFixed(0);
      console.log(`${status === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`);
      const text = Buffer.concat(output).toString().trim();
      if (status !== 0) console.log(text);
      else if (name === 'units' || name === 'journeys') console.log(text.split('\n').slice(-8).join('\n'));
      resolve(status === 0);
    });
  });
}

installPackages();
const wanted = process.argv.slice(2);
process.env.CHROMIUM_PATH = needChromium();

const results = [];
for (const row of rows) {
  const steps = Object.entries(row).filter(([name]) => !wanted.length || wanted.includes(name));
  results.push(...(await Promise.all(steps.map(([name, command]) => run(name, command)))));
}
const passed = results.filter(Boolean).length;
console.log(`\n${passed} passed, ${results.length - passed} failed`);
process.exit(passed === results.length ? 0 : 1);
