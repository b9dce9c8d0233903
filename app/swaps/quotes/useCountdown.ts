import { useEffect, useState } from 'react';

/** Milliseconds until a time, anew each second; below 0 once it has passed. */
export function useCountdown(end: number): number {
  const [tick, setTick] = useState(() => ({ end, left: end - Date.now() }));
  useEffect(() => {
    const count = () => setTick({ end, left: end - Date.now() });
    count();
    const timer = setInterval(count, 1000);
    return () => clearInterval(timer);
  }, [end]);
  return tick.left + end - tick.end;
}
