import { useCallback, useState } from 'react';

/** Whether one modal is shown, and then how to toggle, show and hide it. Those three never change. */
export function useModalVisibility(initial = false) {
  const [visible, setVisible] = useState(initial);
  const toggle = useCallback(() => setVisible(was => !was), []);
  const show = useCallback(() => setVisible(true), []);
  const hide = useCallback(() => setVisible(false), []);
  return [visible, toggle, show, hide] as const;
}
