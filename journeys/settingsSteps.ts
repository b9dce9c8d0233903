import type { Locator } from '@playwright/test';
import { expect, type AppPage } from './app';

export const controllers = async (app: AppPage) => (await app.state()).engine.backgroundState;

export const button = ({ page }: AppPage, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

export const longPress = (row: Locator) => row.click({ delay: 900 });

/** Opens the settings menu of a wallet that has got its first network. */
export async function openSettings(app: AppPage) {
  await expect(app.page.getByRole('tablist')).toBeVisible();
  await expect
    .poll(async () => (await controllers(app)).PreferencesController.frequentRpcList)
    .not.toEqual([]);
  await app.open('SettingsView');
  await expect(app.page.getByTestId('settings-screen')).toBeVisible();
}
