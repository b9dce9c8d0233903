import { AppLogger } from 'app/engine/AppLogger';
import { openUrl } from 'platform/links';

/** A page that calls without being asked must leave its user the time to close it. */
const PAUSE = 5000;

let lastOpened = 0;

/** Hands a page's telephone numbers and e-mail addresses to the phone. Does nothing for any other address. */
export function openContactLink(url: string): void {
  if (!/^(tel|mailto):/i.test(url) || Date.now() - lastOpened < PAUSE) return;
  lastOpened = Date.now();
  openUrl(url).catch(error => AppLogger.log('Browser: no app for a contact link', error));
}
