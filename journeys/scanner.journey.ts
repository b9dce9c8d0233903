import { expect, test, type AppPage } from './app';

/** Opens the scanner as a screen would, and gives the first thing that it tells. */
const scan = ({ page }: AppPage) =>
  page.evaluate(
    () =>
      new Promise(resolve =>
        (globalThis as any).lumacor.open('QRScanner', {
          onScanSuccess: (result: unknown) => resolve(result),
          onScanError: resolve,
        }),
      ),
  );

test('the scanner reads what the camera sees, and can be closed when it sees nothing', async ({ app }) => {
  const { page, world } = app;
  await app.withWallet();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  const { address, privateKey } = world.chains[56].accounts[1];

  await app.showToCamera(address);
  expect(await scan(app)).toMatchObject({ target_address: address, action: 'send-eth' });
  await expect(page.getByTestId('qr-scanner')).toBeHidden();

  await app.showToCamera(privateKey);
  expect(await scan(app)).toEqual({ private_key: privateKey.slice(2) });
  await expect(page.getByTestId('qr-scanner')).toBeHidden();

  await app.showToCamera();
  const told = scan(app);
  await page.getByTestId('qr-scanner').getByRole('button', { name: 'Close' }).click();
  expect(await told).toBe('USER_CANCELLED');
});
