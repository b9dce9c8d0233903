import { useEffect } from 'react';

/** Colours the browser's own parts (scroll bars, form controls) like the screen. */
export function AppStatusBar({ dark }: { dark: boolean }) {
  useEffect(() => {
    document.documentElement.style.colorScheme = dark ? 'dark' : 'light';
  }, [dark]);
  return null;
}
