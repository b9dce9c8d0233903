import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'app/theme/theme';

/** The full bar stays this long, so that a quick load is seen to end. */
const LINGER = 300;

/** A thin line over the top of a web page that shows how far it has loaded, from 0 to 1. */
export function PageLoadProgressBar({ progress }: { progress: number }) {
  const { colors } = useTheme();
  const isDone = progress >= 1;
  const [isGone, setGone] = useState(false);
  if (isGone && !isDone) setGone(false);
  useEffect(() => {
    if (!isDone) return;
    const timer = setTimeout(() => setGone(true), LINGER);
    return () => clearTimeout(timer);
  }, [isDone]);

  if (isGone) return null;
  const percent = Math.round(progress * 100);
  return (
    <View
      role="progressbar"
      aria-valuenow={percent}
      style={[styles.bar, { width: `${percent}%`, backgroundColor: colors.primary.default }]}
    />
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, height: 3, pointerEvents: 'none' },
});
