import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';
import { startPause } from './startPause';

const STAY = 3000;

/** The splash stays until the authentication check has finished, and a little longer. */
export function useSplashDone(): boolean {
  const isAuthChecked = useSelector((state: RootState) => state.user.isAuthChecked);
  const [done, setDone] = useState(false);
  useEffect(() => (isAuthChecked ? startPause(STAY, () => setDone(true)) : undefined), [isAuthChecked]);
  return done;
}
