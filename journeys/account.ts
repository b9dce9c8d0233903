import { randomUUID } from 'node:crypto';
import type { Locator, Route } from '@playwright/test';
import { expect, PASSWORD, type AppPage } from './app';

/** The back end of a worker's world remembers the accounts of earlier tests. */
export const newEmail = () => `a+${randomUUID().slice(0, 8)}@example.org`;

/** One form to the back end's e-mail accounts, as another phone would send it. */
export async function askBackend({ world }: AppPage, operation: string, form: Record<string, string>) {
  const body = Object.entries(form)
    .map(pair => pair.join('='))
    .join('&');
  return (await fetch(`${world.url}/backend/user/auth/${operation}.json`, { method: 'POST', body })).json();
}

export const mailedCode = ({ world }: AppPage, email: string) =>
  world.mails.findLast(({ to }) => to === email)!.code;

/** An account that was made elsewhere; with an empty address it has no wallet yet. */
export async function makeAccount(app: AppPage, address: string, password = PASSWORD): Promise<string> {
  const email = newEmail();
  await askBackend(app, 'getCaptcha', { email });
  const reply = await askBackend(app, 'register', {
    email,
    address,
    password,
    captcha: mailedCode(app, email),
  });
  expect(reply.status).toBe(0);
  return email;
}

export async function enterEmail({ page }: AppPage, email: string): Promise<void> {
  await page.getByTestId('account-email').fill(email);
  await page.getByTestId('account-next').click();
  await expect(page.getByTestId('account-password')).toBeVisible();
}

/** From the first step of the e-mail screen. */
export async function signIn(app: AppPage, email: string, password = PASSWORD): Promise<void> {
  await enterEmail(app, email);
  await app.page.getByTestId('account-password').fill(password);
  await app.page.getByTestId('account-next').click();
}

/** Registers, on the form that follows a new e-mail address. */
export async function register({ page }: AppPage, code: string, password: string): Promise<void> {
  await page.getByTestId('account-verifyCode').fill(code);
  await page.getByTestId('account-password').fill(password);
  await page.getByTestId('account-rePassword').fill(password);
  await page.getByTestId('account-next').click();
}

export const expectHome = ({ page }: AppPage) =>
  expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();

/** The back end carries out the next matching request, but its response never reaches the app. */
export const loseAnswer = ({ page }: AppPage, path: RegExp) =>
  page.route(
    path,
    async route => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );

/** Runs `steps`, and kills and restarts the app once the back end has carried out the matching request. */
export async function killAfter(app: AppPage, path: RegExp, steps: () => Promise<void>): Promise<void> {
  let carriedOut = false;
  const keepAnswer = async (route: Route) => void (carriedOut = !!(await route.fetch()));
  await app.page.route(path, keepAnswer, { times: 1 });
  await steps();
  await expect.poll(() => carriedOut).toBe(true);
  await app.restart();
  await app.choose({ language: 'en' });
}

export async function wallet(app: AppPage) {
  const { KeyringController, PreferencesController } = (await app.state()).engine.backgroundState;
  return {
    vault: KeyringController.vault as string | undefined,
    accounts: KeyringController.keyrings.flatMap((keyring: any) => keyring.accounts) as string[],
    names: Object.values(PreferencesController.identities).map((identity: any) => identity.name as string),
    selected: PreferencesController.selectedAddress as string,
  };
}

export const openInSettings = (app: AppPage, screen: string, params?: object) =>
  app.open('SettingsView', { screen: 'SettingsFlow', params: { screen, params } });

export async function fillNewPassword({ page }: AppPage, password: string): Promise<void> {
  await page.getByTestId('create-password-first-input-field').fill(password);
  await page.getByTestId('create-password-second-input-field').fill(password);
}

/** Fills in the import form and hands it in. */
export async function importPhrase(app: AppPage, phrase: string, password = PASSWORD): Promise<void> {
  await app.page.getByTestId('input-seed-phrase').fill(phrase);
  await fillNewPassword(app, password);
  await app.page.getByTestId('submit').click();
}

export async function confirmPassword({ page }: AppPage, password: string): Promise<void> {
  await page.getByTestId('private-credential-password-input-field').fill(password);
  await page.getByTestId('submit-button').click();
}

/** Types the password on the screen that reveals a secret, and holds the button until `outcome` shows. */
export async function holdToReveal({ page }: AppPage, password: string, outcome: Locator): Promise<void> {
  await page.getByTestId('private-credential-password-text-input').fill(password);
  await page.getByRole('button', { name: 'Next' }).click();
  const button = page.getByRole('button', { name: 'Hold to reveal' });
  await button.hover();
  const pressed = Date.now();
  await page.mouse.down();
  await expect(button).toBeHidden();
  expect(Date.now() - pressed).toBeGreaterThan(1200);
  await page.mouse.up();
  await expect(outcome).toBeVisible();
}

/** All that the browser keeps for the app, as one text. */
const readStorage = ({ page }: AppPage): Promise<string> =>
  page.evaluate(`(async () => {
    const result = request => new Promise(resolve => (request.onsuccess = () => resolve(request.result)));
    const all = [{ ...localStorage }, { ...sessionStorage }, document.cookie, location.href, history.state];
    for (const { name } of await indexedDB.databases()) {
      const database = await result(indexedDB.open(name));
      for (const store of database.objectStoreNames)
        all.push(await result(database.transaction(store).objectStore(store).getAll()));
      database.close();
    }
    return JSON.stringify(all);
  })()`);

async function agreeToAnalytics(app: AppPage): Promise<void> {
  await app.open('OnboardingRootNav', { screen: 'OnboardingNav', params: { screen: 'OptinMetrics' } });
  await app.page.getByTestId('agree-button').click();
  await expect.poll(() => readStorage(app)).toContain('agreed');
  await app.restart();
  await app.choose({ language: 'en' });
}

/** Agrees to analytics. Returns a function that lists the events sent since, with their names and properties. */
export async function collectEvents(app: AppPage) {
  await agreeToAnalytics(app);
  const events: { type: string; event?: string; properties?: object }[] = [];
  app.page.on('request', request => {
    if (request.method() === 'POST' && request.url().endsWith('/events')) events.push(request.postDataJSON());
  });
  return (type: 'track' | 'anonymous', name: RegExp) =>
    events.filter(one => one.type === type && name.test(one.event!)).map(one => [one.event, one.properties]);
}

/**
 * Starts recording, with reports and analytics allowed. Returns a check that the secrets appear in no store, log,
 * report or request, apart from the back end's own password forms.
 */
export async function watchSecrets(app: AppPage) {
  const { page } = app;
  const told: string[] = [];
  page.on('console', message => told.push(message.text()));
  page.on('websocket', socket => socket.on('framesent', ({ payload }) => told.push(String(payload))));
  page.on('request', request => {
    if (!/\/backend\/(user\/auth\/(register|login)|userExtend\/updatePassword)/.test(request.url()))
      told.push(request.url(), JSON.stringify(request.headers()), request.postData() ?? '');
  });
  await agreeToAnalytics(app);

  return async (...secrets: string[]) => {
    const stored = await readStorage(app);
    expect(stored, 'the search reaches the saved vault').toContain('cipher');
    const all = [stored, JSON.stringify(await app.state()), ...told].join('\n').toLowerCase();
    // However the words of a secret were joined or encoded.
    const plain = (text: string) => text.toLowerCase().replace(/%20|[^a-z0-9]/g, '');
    expect(secrets.filter(secret => plain(all).includes(plain(secret.replace(/^0x/, ''))))).toEqual([]);
  };
}

/** Makes a new wallet whose password the phone keeps, so that the lock lifts by itself. */
export async function rememberPassword(app: AppPage): Promise<void> {
  const { page } = app;
  await app.open('OnboardingRootNav', { screen: 'OnboardingNav', params: { screen: 'ChoosePassword' } });
  await fillNewPassword(app, PASSWORD);
  await page.getByTestId('remember-me-toggle').click();
  await page.getByTestId('i-understand-text').click();
  await page.getByTestId('submit-button').click();
  await page.getByTestId('account-backup-step-1-screen').getByRole('button').click();
  await expect(page.getByTestId('manual_backup_step_1-screen')).toBeVisible();
}

/** Leaves the app for longer than the lock allows, and comes back. */
export async function stayAway(app: AppPage) {
  await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: 50 });
  await app.setVisible(false);
  await expect(app.page.getByTestId('lock-screen')).toBeVisible();
  expect(await app.call('KeyringController', 'isUnlocked')).toBe(false);
  await app.setVisible(true);
}
