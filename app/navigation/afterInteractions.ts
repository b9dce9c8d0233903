/** An animation that never reports its end holds nobody up for longer than this. */
const longest = 1500;

let running = 0;
let waiting: (() => void)[] = [];

function settle() {
  if (running) return;
  const ready = waiting;
  waiting = [];
  for (const run of ready) run();
}

/** Navigators and animations call this when they begin to move, and its result when they have come to rest. */
export function beginInteraction(): () => void {
  running++;
  let over = false;
  const end = () => {
    if (over) return;
    over = true;
    clearTimeout(timer);
    running--;
    if (!running) setTimeout(settle, 0);
  };
  const timer = setTimeout(end, longest);
  return end;
}

/** Runs `task` once nothing moves on the screen, so that it does not make the movement stutter. Returns how to call it off. */
export function afterInteractions(task: () => void): () => void {
  waiting.push(task);
  if (!running) setTimeout(settle, 0);
  return () => {
    waiting = waiting.filter(other => other !== task);
  };
}
