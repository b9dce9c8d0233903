import { phoneModule } from './phoneModule';

/**
 * Timers that also fire while the app is in the background, where the script's own ones stand still.
 * The system may suspend them too: whoever must be exact compares `steadyNow` when the app returns.
 */
export function backgroundTimeout(work: () => void, milliseconds: number): () => void {
  if (!phoneModule) {
    const timer = setTimeout(work, milliseconds);
    return () => clearTimeout(timer);
  }
  const id = ++lastId;
  listen();
  pending.set(id, work);
  phoneModule.startTimer(id, milliseconds);
  return () => {
    if (pending.delete(id)) phoneModule?.stopTimer(id);
  };
}

/** Milliseconds on a clock that nobody can set, to measure an absence with. A browser has only the usual clock. */
export const steadyNow = (): number => phoneModule?.uptime() ?? Date.now();

/** Repeats until it is stopped; the first time after one interval. */
export function startBackgroundTimer(work: () => void, milliseconds: number): () => void {
  let stop: () => void;
  const next = () => {
    stop = backgroundTimeout(() => {
      next();
      work();
    }, milliseconds);
  };
  next();
  return () => stop();
}

let lastId = 0;
let listening = false;
const pending = new Map<number, () => void>();

function listen() {
  if (listening) return;
  listening = true;
  phoneModule?.addListener('timer', ({ id }) => {
    const work = pending.get(id);
    pending.delete(id);
    work?.();
  });
}
