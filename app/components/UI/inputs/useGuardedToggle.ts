import { useRef } from 'react';

/** A modal that slides in is not toggled back by a second tap. */
export function useGuardedToggle(toggle: () => void) {
  const animating = useRef(false);
  return () => {
    if (animating.current) return;
    animating.current = true;
    toggle();
    setTimeout(() => {
      animating.current = false;
    }, 500);
  };
}
