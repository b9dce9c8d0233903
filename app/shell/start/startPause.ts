let markSkipped: () => void;
const skipped = new Promise<void>(resolve => (markSkipped = resolve));

/** For tests (see testDoors.ts): ends the start-up delays at once, so that no journey has to wait for them. */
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
