/** Cameras see the same code many times a second: one that stays in view is told once a second. */
export function oncePerSecond(tell: (code: string) => void): (code: string) => void {
  let last = { code: '', time: 0 };
  return code => {
    const time = Date.now();
    if (code === last.code && time - last.time < 1000) return;
    last = { code, time };
    tell(code);
  };
}
