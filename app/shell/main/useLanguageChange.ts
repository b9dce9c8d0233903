import { useEffect, useState } from 'react';
import { currentLocale, onLocaleChange } from 'app/i18n/strings';

const PAUSE = 1000;

/** True for a moment after a change of language, so that all screens are mounted afresh with the new labels. */
export function useLanguageChange(): boolean {
  const [changing, setChanging] = useState(false);
  useEffect(() => {
    let seen = currentLocale();
    let timer: ReturnType<typeof setTimeout>;
    const unsubscribe = onLocaleChange(() => {
      if (currentLocale() === seen) return;
      seen = currentLocale();
      setChanging(true);
      clearTimeout(timer);
      timer = setTimeout(() => setChanging(false), PAUSE);
    });
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  }, []);
  return changing;
}
