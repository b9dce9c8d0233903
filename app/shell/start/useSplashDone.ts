import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';

const STAY = 3000;

let markSkipped: () => void;
const skipped = new Promise<void>(resolve => (markSkipped = resolve));

/** For the testers' doors: the picture goes as soon as it is known who is there. */
export const skipSplash = (): void => markSkipped();

/** The splash picture stays until it is known who is there, and a little longer. */
export function useSplashDone(): boolean {
  const isAuthChecked = useSelector((state: RootState) => state.user.isAuthChecked);
  const [done, setDone] = useState(false);
  useEffect(() => {
    if (!isAuthChecked) return undefined;
    const timer = setTimeout(() => setDone(true), STAY);
    void skipped.then(() => setDone(true));
    return () => clearTimeout(timer);
  }, [isAuthChecked]);
  return done;
}
