import { useRef } from 'react';

/** Ignores a second tap while the modal is still sliding in. */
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
