import { expect, test } from './app';
import { Browser } from './Browser';
import { button, controllers, restartAndLogIn } from './settingsSteps';

const stepTo = (step: number) => ({ type: 'SET_ONBOARDING_WIZARD_STEP', step });

test('the tour walks over the card into the drawer, and does not start again once it is skipped', async ({
  app,
  page,
}) => {
  await app.withWallet();
  await app.open('GuidedTour');
  await expect(page.getByTestId('tour-preview')).toBeInViewport({ ratio: 0.99 });
  await app.dispatch(stepTo(1));
  await button(app, 'Take the tour').click();
  await expect(page.getByTestId('step2-title')).toBeInViewport();
  await button(app, 'Got it!').click();

  const copy = page.getByTestId('account-label');
  await copy.getByTestId('edit-account-label').click({ delay: 900 });
  await copy.getByTestId('account-label-text-input').fill('Savings');
  await page.keyboard.press('Enter');
  const { identities, selectedAddress } = (await controllers(app)).PreferencesController;
  expect(identities[selectedAddress].name).toBe('Savings');
  await button(app, 'Got it!').click();

  await page.getByTestId('hamburger-menu-button-wallet-fake').click();
  await expect(page.getByTestId('drawer-screen')).toBeInViewport();
  await button(app, 'Skip Tutorial').click();
  await expect(page.getByTestId('guided-tour')).toHaveCount(0);
  await expect(page.getByTestId('drawer-screen')).toHaveCount(0);
  await restartAndLogIn(app);
  expect((await app.state()).wizard.step).toBe(0);
});

test('the last step shows above the browser', async ({ app, page }) => {
  await Browser.open(app);
  await app.dispatch(stepTo(6));
  await expect(page.getByTestId('step6-title')).toBeVisible();
  await button(app, 'Got it!').click();
  await expect(page.getByTestId('guided-tour')).toHaveCount(0);
});

test('the news of an update wait for the wallet, lead to their feature and count as seen', async ({
  app,
  page,
}) => {
  await app.withWallet();
  await page.evaluate(`lumacor.values.setItem('@Lumacor:CurrentAppVersion', '1.0.7')`);
  await app.open('WhatsNewModal');
  await expect.poll(async () => (await app.state()).navigation.currentRoute).toBe('WhatsNewModal');
  await app.open('WalletView');
  await button(app, 'View in Settings').click();
  await expect(page.getByTestId('whats-new-modal')).toHaveCount(0);
  await expect(page.getByTestId('auto-lock-section')).toBeVisible();
  expect(await page.evaluate(`lumacor.values.getItem('@Lumacor:WhatsNewAppVersionSeen')`)).toBe('1.0.7');
});
