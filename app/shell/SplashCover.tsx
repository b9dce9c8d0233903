/*
 * Draws the splash picture over the whole screen and takes it away by a timer that starts once the
 * store reports the log-in as checked.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { SplashPicture } from 'app/images/SplashPicture';
import type { RootState } from 'app/store/RootState';

const STAY = 3000;

/** Covers the screen until it is known who is there, and a little longer. */
export function SplashCover() {
  const isAuthChecked = useSelector((state: RootState) => state.user.isAuthChecked);
  const [done, setDone] = useState(false);
  useEffect(() => {
    // Should the flag turn false within the 3000 ms, the clean-up cancels the timer and the cover
    // stays.
    if (!isAuthChecked) return;
    const timer = setTimeout(() => setDone(true), STAY);
    return () => clearTimeout(timer);
  }, [isAuthChecked]);
  if (done) return null;
  return (
    <View style={StyleSheet.absoluteFill} testID="splash-cover">
      <SplashPicture />
    </View>
  );
}
