import type { Locator } from '@playwright/test';
import { expectHome } from './account';
import { expect, type AppPage } from './app';

export const controllers = async (app: AppPage) => (await app.state()).engine.backgroundState;

export const button = ({ page }: AppPage, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

export const longPress = (row: Locator) => row.click({ delay: 900 });

/** Opens the settings menu of a wallet that has got its first network. */
export async function openSettings(app: AppPage) {
  await expect(app.page.getByRole('tab', { name: 'Home', includeHidden: true })).toBeAttached();
  await expect
    .poll(async () => (await controllers(app)).PreferencesController.frequentRpcList)
    .not.toEqual([]);
  await app.open('SettingsView');
  await expect(app.page.getByTestId('settings-screen')).toBeVisible();
}

export const toggle = ({ page }: AppPage, name: string) => page.getByRole('switch', { name, exact: true });

/** Walks from the settings menu to one of its pages. */
export async function openSetting(app: AppPage, row: string) {
  await openSettings(app);
  await button(app, row).click();
  // A press could miss what is still sliding in.
  await expect(app.page.getByTestId('settings-screen')).toBeHidden();
}

/** Leaves a page of the settings and the menu below it, by their arrows. */
export async function leaveSettings({ page }: AppPage) {
  const back = page.getByRole('button', { name: 'Back', exact: true });
  await page.getByTestId('burger-menu-title-back-arrow-button').filter({ visible: true }).last().click();
  await expect(page.getByTestId(/^(general|advanced|security)-settings-/)).toHaveCount(0);
  await back.last().click();
  await expect(page.getByTestId('settings-screen')).toHaveCount(0);
}

/** Chooses from a drop-down list, and waits until it has closed. */
export async function pick(app: AppPage, list: string, name: string) {
  const options = app.page.getByRole('menuitem');
  const wanted = options.filter({ hasText: name });
  await button(app, list).click();
  await wanted.click();
  await expect(options).toHaveCount(0);
}

export async function restartAndLogIn(app: AppPage) {
  await app.leaveAndRestart();
  await app.logIn();
  await expectHome(app);
}
