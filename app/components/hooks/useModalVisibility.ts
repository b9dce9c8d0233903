import { useCallback, useState } from 'react';

/** Returns `[visible, toggle, show, hide]`. The three functions are stable. */
export function useModalVisibility(initial = false) {
  const [visible, setVisible] = useState(initial);
  const toggle = useCallback(() => setVisible(was => !was), []);
  const show = useCallback(() => setVisible(true), []);
  const hide = useCallback(() => setVisible(false), []);
  return [visible, toggle, show, hide] as const;
}
