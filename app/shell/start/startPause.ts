let markSkipped: () => void;
const skipped = new Promise<void>(resolve => (markSkipped = resolve));

/** For the testers' doors: ends the pauses of the start at once, which every journey would otherwise wait out. */
export const skipStartPauses = (): void => markSkipped();

/** Runs `then` once after `ms`. Gives the function that calls it off. */
export function startPause(ms: number, then: () => void): () => void {
  let waiting = true;
  const callOff = () => {
    waiting = false;
    clearTimeout(timer);
  };
  const end = () => {
    if (!waiting) return;
    callOff();
    then();
  };
  const timer = setTimeout(end, ms);
  void skipped.then(end);
  return callOff;
}
