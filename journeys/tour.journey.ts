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
  await expect
    .poll(async () => Object.values((await controllers(app)).PreferencesController.identities))
    .toMatchObject([{ name: 'Savings' }]);
  await button(app, 'Got it!').click();

  await page.getByTestId('hamburger-menu-button-wallet-fake').click();
  await expect(page.getByTestId('drawer-screen')).toBeInViewport();
  await button(app, 'Skip Tutorial').click();
  await expect(page.getByTestId('guided-tour')).toHaveCount(0);
  await expect(page.getByTestId('drawer-screen')).toHaveCount(0);
  await restartAndLogIn(app);
  expect((await app.state()).wizard.step).toBe(0);
});

test('the last step shows above the browser, whose page it loads again once', async ({ app, page }) => {
  const browser = await Browser.open(app);
  const heading = browser.page.getByRole('heading', { level: 1 });
  const scribble = () => heading.evaluate(element => void (element.textContent = 'Used'));
  await scribble();
  await app.dispatch(stepTo(6));
  await expect(page.getByTestId('step6-title')).toBeVisible();
  await expect(heading).toHaveText('Lumacor');

  await scribble();
  await button(app, 'Back').last().click();
  await expect(page.getByTestId('step6-title')).toHaveCount(0);
  await app.dispatch(stepTo(6));
  await expect(page.getByTestId('step6-title')).toBeVisible();
  await expect(heading).toHaveText('Used');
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
  await expect
    .poll(() => page.evaluate(`lumacor.values.getItem('@Lumacor:WhatsNewAppVersionSeen')`))
    .toBe('1.0.7');
});
