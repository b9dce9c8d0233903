import { useSyncExternalStore } from 'react';
import { currentLocale, onLocaleChange } from './strings';

/** The current language; the component draws again when it changes. */
export const useLocale = () => useSyncExternalStore(onLocaleChange, currentLocale, currentLocale);
