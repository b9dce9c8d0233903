/**
 * `npm test`: everything that must hold, on a fresh clone too. Name steps to run only those. What follows a step's
 * name, files or options, goes to its tool:
 *
 *   npm test -- types lint app/send units app/fees
 *   npm test -- journeys journeys/send.journey.ts --repeat-each 5
 */
import { availableParallelism } from 'node:os';
import { needChromium } from './chromium.mjs';
import { installPackages } from './install.mjs';
import { findOrInstallJava } from './java.mjs';
import { runSteps } from './runSteps.mjs';

process.chdir(new URL('..', import.meta.url).pathname);

/** A whole run takes a share of the cores. A run of a few files leaves the machine to whoever else works on it. */
const workers = (given, share) =>
  given.length ? 2 : Math.max(1, Math.floor(availableParallelism() * share));
const orEverything = given => (given.length ? given : ['.']);
const count = (text, pattern) => text.match(pattern)?.length ?? 0;

/**
 * The steps in the order in which they start. Those that are functions take what follows their name. The journeys
 * come when the first bundlers, which take every core they find, are done. The release finds their work in the cache.
 */
const STEPS = {
  browser: { command: ['tsx', 'scripts/buildApp.ts'], cores: 2, minutes: 15 },
  types: { command: ['tsc', '--noEmit'], cores: 1, minutes: 15 },
  lint: given => ({ command: ['eslint', ...orEverything(given)], cores: 1, minutes: 20 }),
  format: given => ({
    command: [
      ...['prettier', '--check', '--log-level', 'warn'],
      ...['--cache', '--cache-location', '.build/cache/prettier.json', ...orEverything(given)],
    ],
    cores: 1,
    minutes: 10,
  }),
  units: given => {
    const cores = workers(given, 3 / 8);
    // A worker grows with every file that it has run, and a large one ends too slowly for Jest: it is replaced.
    const rest = given.length ? given : ['--workerIdleMemoryLimit=400MB'];
    return {
      command: ['jest', `--maxWorkers=${cores}`, ...rest],
      cores,
      minutes: 45,
      progress: output => `${count(output, /^PASS /gm)} files passed, ${count(output, /^FAIL /gm)} failed`,
      summary: /^(Test Suites|Tests):|failed to exit gracefully/,
    };
  },
  android: { command: ['tsx', 'scripts/checkAndroid.ts'], cores: 2, minutes: 15, summary: /^The bundle/ },
  journeys: given => {
    const cores = workers(given, 1 / 2);
    return {
      command: ['playwright', 'test', `--workers=${cores}`, ...given],
      cores,
      minutes: 55,
      needs: 'browser',
      progress: output => {
        const all = /^Running (\d+) test/m.exec(output)?.[1] ?? '?';
        return `${count(output, /^ +✓ /gm)} of ${all} passed, ${count(output, /^ +✘ /gm)} failed`;
      },
      summary: /^ +\d+ (passed|skipped)/,
    };
  },
  kotlin: { command: ['tsx', 'scripts/checkKotlin.ts'], cores: 1, minutes: 10 },
  release: { command: ['tsx', 'scripts/checkRelease.ts'], cores: 2, minutes: 15 },
};

/** The steps that the command line names, each with the words that follow it. */
function readWanted(words) {
  const wanted = new Map();
  let step;
  for (const word of words.length ? words : Object.keys(STEPS)) {
    if (Object.hasOwn(STEPS, word)) {
      step = word;
      wanted.set(step, wanted.get(step) ?? []);
    } else if (typeof STEPS[step] === 'function') wanted.get(step).push(word);
    else {
      const why = step ? `, and ${step} takes no files` : '';
      console.error(`"${word}" is no step${why}. The steps: ${Object.keys(STEPS).join(', ')}.`);
      process.exit(2);
    }
  }
  return wanted;
}

const wanted = readWanted(process.argv.slice(2));
installPackages();
if (wanted.has('journeys')) {
  // The journeys need the browser build. That step is quick if nothing has changed since the last build.
  wanted.set('browser', []);
  process.env.CHROMIUM_PATH = needChromium();
}
// In CI the step runs all the same, and fails.
if (wanted.has('kotlin') && !findOrInstallJava() && !process.env.CI) {
  console.log('skipped kotlin (Java is missing: install JDK 17, or set JAVA_HOME)');
  wanted.delete('kotlin');
}

const results = await runSteps(
  Object.entries(STEPS)
    .filter(([name]) => wanted.has(name))
    .map(([name, step]) => ({ name, ...(typeof step === 'function' ? step(wanted.get(name)) : step) })),
);
const passed = [...results.values()].filter(Boolean).length;
console.log(`\n${passed} passed, ${results.size - passed} failed`);
process.exitCode = passed === results.size ? 0 : 1;
