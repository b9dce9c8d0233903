// Plain JavaScript without packages, since on a fresh clone there are none yet.
import { spawn } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { setTimeout as pause } from 'node:timers/promises';

/**
 * @typedef {object} Step
 * @property {string} name
 * @property {string[]} command An installed tool and its arguments.
 * @property {number} cores How many it keeps busy.
 * @property {number} minutes After these it is taken to hang.
 * @property {string} [needs] An earlier step that must have passed.
 * @property {(output: string) => string} [progress] How far it is, told from what it has printed.
 * @property {RegExp} [summary] The lines that are shown even when it passes.
 */

const PROGRESS_EVERY = 30_000;
/** How long a step that is told to stop has for saying where it stood. */
const GRACE = 5000;
const isWindows = process.platform === 'win32';

const secondsSince = time => Math.round((Date.now() - time) / 1000);

/** Starts a step in a process group of its own, so that its workers and nodes can be ended with it. */
function start(step) {
  const started = Date.now();
  const child = spawn('npx', ['--no-install', ...step.command], {
    env: { ...process.env, CI: 'true', FORCE_COLOR: '0' },
    stdio: ['ignore', 'pipe', 'pipe'],
    detached: !isWindows,
    shell: isWindows,
  });
  const streams = [child.stdout, child.stderr];
  let output = '';
  for (const stream of streams) stream.setEncoding('utf8').on('data', text => (output += text));

  function signalGroup(signal) {
    try {
      process.kill(isWindows ? child.pid : -child.pid, signal);
    } catch {
      // The process group has already exited.
    }
  }

  let stoppedFor;
  let finishOff;
  function stop(reason) {
    stoppedFor ??= reason;
    signalGroup('SIGINT');
    finishOff ??= setTimeout(signalGroup, GRACE, 'SIGKILL');
  }

  async function finish() {
    const limit = setTimeout(stop, step.minutes * 60_000, `over its limit of ${step.minutes} min`);
    const closed = new Promise(resolve => child.once('close', resolve));
    const status = await new Promise(resolve => child.once('exit', resolve).once('error', resolve));
    if (status instanceof Error) output += status.message;
    clearTimeout(limit);
    // The last output comes after the exit, but a process that was left behind would hold the pipes for ever.
    await Promise.race([closed, pause(GRACE, undefined, { ref: false })]);
    clearTimeout(finishOff);
    signalGroup('SIGKILL');
    for (const stream of streams) stream.destroy();

    const passed = status === 0 && !stoppedFor;
    const notes = [`${secondsSince(started)} s`, stoppedFor].filter(Boolean).join(', ');
    console.log(`${passed ? 'ok    ' : 'FAILED'} ${step.name} (${notes})`);
    const lines = output.trim().split('\n');
    for (const line of lines) if (!passed || step.summary?.test(line)) console.log(line);
    return passed;
  }

  const describe = () => {
    const notes = [`${secondsSince(started)} s`, step.progress?.(output)].filter(Boolean).join(', ');
    return `${step.name} (${notes})`;
  };
  return { step, stop, describe, passed: finish() };
}

/**
 * Starts the steps in their order, each as soon as enough cores are free for it: tests that wait for a screen fail
 * on a machine that has too much to do.
 *
 * @param {Step[]} steps
 * @returns {Promise<Map<string, boolean>>} Whether each has passed. One that could not start has not.
 */
export async function runSteps(steps) {
  const results = new Map();
  const running = new Set();
  const busyCores = () => [...running].reduce((sum, { step }) => sum + step.cores, 0);
  const nextEnd = () => Promise.race([...running].map(run => run.passed));

  // Ctrl-C does not reach other process groups by itself.
  let interrupted = false;
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'])
    process.on(signal, () => {
      interrupted = true;
      for (const run of running) run.stop('interrupted');
    });

  const progress = setInterval(
    () => console.log(`…      ${[...running].map(run => run.describe()).join(', ')}`),
    PROGRESS_EVERY,
  );
  for (const step of steps) {
    const mustWait = () =>
      (step.needs && !results.has(step.needs)) || busyCores() + step.cores > availableParallelism();
    while (running.size && mustWait()) await nextEnd();

    if (interrupted || (step.needs && !results.get(step.needs))) {
      console.log(
        `FAILED ${step.name} (not started: ${interrupted ? 'interrupted' : `${step.needs} failed`})`,
      );
      results.set(step.name, false);
      continue;
    }
    console.log(`start  ${step.name}`);
    const run = start(step);
    running.add(run);
    void run.passed.then(passed => {
      results.set(step.name, passed);
      running.delete(run);
    });
  }
  while (running.size) await nextEnd();
  clearInterval(progress);
  return results;
}
