import { useEffect, useRef } from 'react';
import { afterInteractions } from 'app/navigation/afterInteractions';
import { onBackButton } from 'platform/backButton';

const PRESS_PAUSE = 300;

interface HardwareBackHandlerProps {
  navigation?: { goBack(): void };
  /** In place of going back. */
  customBackPress?: () => void;
}

/**
 * Handles the hardware back button, treating a quick double press as one, and lets other handlers run too. Renders
 * nothing.
 */
export function HardwareBackHandler(props: HardwareBackHandlerProps) {
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  useEffect(() => {
    let pause: ReturnType<typeof setTimeout> | undefined;
    const press = () => {
      if (pause) return false;
      pause = setTimeout(() => (pause = undefined), PRESS_PAUSE);
      const { navigation, customBackPress } = latest.current;
      if (customBackPress) customBackPress();
      else navigation?.goBack();
      return false;
    };
    let stop: (() => void) | undefined;
    const callOff = afterInteractions(() => (stop = onBackButton(press)));
    return () => {
      clearTimeout(pause);
      callOff();
      if (stop) afterInteractions(stop);
    };
  }, []);
  return null;
}
