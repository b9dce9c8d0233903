import { expect, test } from './app';

test('the controls can be used with the keyboard alone', async ({ app }) => {
  const { page } = app;
  await app.open('Showcase');
  const first = (role: 'checkbox' | 'radio' | 'switch' | 'button', name: string | RegExp) =>
    page.getByRole(role, { name, exact: true }).first();

  const checkbox = first('checkbox', /I understand/);
  await checkbox.press('Space');
  await expect(checkbox).not.toBeChecked();
  await first('switch', 'Detect tokens').press('Space');
  await expect(checkbox).toBeChecked();
  await first('radio', 'Ethereum Main Network').press('Enter');
  await expect(first('radio', 'Ethereum Main Network')).toBeChecked();

  // A sheet holds the focus while it is open, and gives it back.
  for (const name of ['BottomSheet', 'SearchSheet', 'InfoSheet', 'ActionSheet']) {
    const opener = first('button', name);
    const sheet = page.getByRole('dialog');
    await opener.press('Enter');
    await expect(sheet).toBeVisible();
    for (let press = 0; press < 9; press++) await page.keyboard.press('Tab');
    await expect(sheet.locator(':focus')).toHaveCount(1);
    await page.keyboard.press('Escape');
    await expect(sheet).toHaveCount(0);
    await expect(opener).toBeFocused();
  }
});
