/*
 * Times a returning user's way into the app over five reloads: page ready, password field built,
 * field uncovered, then the tap until the home tab shows. The moments up to the uncovering are
 * noted by scripts that run in the page as it loads, the two durations by texts evaluated there
 * afterwards. All are read from the page's own clock, so the driver's round trips do not count.
 * Each figure has as its floor an earlier moment or a bare piece of the same work.
 */
import type { Figure } from './Figure';
import { byTestId, frame, noteFirst } from './inPage';
import { median } from './median';
import { PASSWORD, withApp } from './withApp';

const ROUNDS = 5;
const FIELD = byTestId('login-password-input');
const SPLASH = byTestId('splash-cover');

/** Milliseconds from the tap until the home tab is drawn. */
const LOG_IN = `(async () => {
  const start = performance.now();
  ${byTestId('log-in-button')}.querySelector('[role="button"]').click();
  do await ${frame}; while (!${byTestId('home-tab')});
  await ${frame};
  return performance.now() - start;
})()`;

/** The vault's key derivation, asked of the browser directly, and then one frame. */
const DERIVE = `(async () => {
  const start = performance.now();
  const bytes = new TextEncoder().encode('${PASSWORD}');
  const key = await crypto.subtle.importKey('raw', bytes, 'PBKDF2', false, ['deriveBits']);
  await crypto.subtle.deriveBits({ name: 'PBKDF2', hash: 'SHA-512', salt: bytes, iterations: 5000 }, key, 256);
  await ${frame};
  return performance.now() - start;
})()`;

/** Somebody who has a wallet opens the app again and logs in. */
export const benchLogIn = (): Promise<Figure[]> =>
  withApp(async (page): Promise<Figure[]> => {
    await page.getByTestId('home-tab').waitFor();
    // An init script runs on later navigations, not on the page already open, so both are
    // registered once before the first reload. Each reload brings a new global object, and
    // `firstSeen` starts afresh with it.
    await page.addInitScript(noteFirst('field', FIELD));
    await page.addInitScript(noteFirst('uncovered', `${FIELD} && !${SPLASH}`));
    const rounds: Record<'page' | 'field' | 'uncovered' | 'logIn' | 'derive', number>[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      await page.evaluate('lumacor.flush()');
      await page.reload();
      await page.waitForFunction('globalThis.firstSeen?.uncovered');
      await page.getByTestId('login-password-input').fill(PASSWORD);
      // The properties are evaluated in order. The derivation is timed while the log-in screen
      // still stands, and the tap comes last because it leaves that screen.
      rounds.push({
        ...(await page.evaluate<{ field: number; uncovered: number }>('firstSeen')),
        page: await page.evaluate(`performance.getEntriesByType('navigation')[0].domInteractive`),
        derive: await page.evaluate(DERIVE),
        logIn: await page.evaluate(LOG_IN),
      });
    }
    // Each moment gets a median of its own, the third of five sorted times, so two figures may
    // stem from different rounds.
    const of = (moment: keyof (typeof rounds)[0]) => median(rounds.map(round => round[moment]));
    return [
      {
        name: 'Log-in screen is built',
        includes:
          'a start with a warm cache and the reading of the saved state; the splash picture still covers it',
        value: of('field'),
        unit: 'ms',
        floors: { 'the bare page, before any script of ours': of('page') },
      },
      {
        name: 'The password can be typed',
        includes: 'all of that, the 3 s that the splash picture stays by design, and its fading',
        value: of('uncovered'),
        unit: 'ms',
        floors: { 'the log-in screen without a splash picture': of('field') },
      },
      {
        name: 'From the tap on "log in" to the home tab',
        includes: "unlocking, loading and drawing the main screen; not the back end's banners and prices",
        value: of('logIn'),
        unit: 'ms',
        floors: { 'the key derivation and one frame': of('derive') },
      },
    ];
  });
