import { setLocale, strings } from 'app/i18n/strings';
import { showToast } from './UI/sheets/Toast';

/** Asks for patience while the texts load, and no longer: it would stand there in the language before. */
export function chooseLanguage(locale: string): void {
  const hide = showToast(strings('notes.waiting'), { duration: 4000 });
  void setLocale(locale).then(hide);
}
