/** The longest wait, in case an animation never reports its end. */
const longest = 1500;

let running = 0;
let waiting: (() => void)[] = [];

function settle() {
  if (running) return;
  const ready = waiting;
  waiting = [];
  for (const run of ready) run();
}

/** Navigators and animations call this when they start, and call the returned function when they finish. */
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

/** Runs `task` once no animation is running, so that it causes no stutter. Returns a function that cancels it. */
export function afterInteractions(task: () => void): () => void {
  waiting.push(task);
  if (!running) setTimeout(settle, 0);
  return () => {
    waiting = waiting.filter(other => other !== task);
  };
}
