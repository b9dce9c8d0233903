import { expect, test } from './app';

/** The code that each catalogue gives itself, as it stands in a script. */
const CATALOGUE = /\bkelda:\{lang:['"](\w+)['"]/g;

for (const [language, loaded, greeting] of [
  ['ja', ['ja'], 'おかえりなさい'],
  ['ko', ['ja', 'ko'], '다시 만나서 반가워요!'],
  ['zh_CN', ['ja', 'zh_CN'], '欢迎回来！'],
  ['zh_TW', ['ja', 'zh_TW'], '歡迎回來！'],
  ['ug', ['en', 'ja', 'ug'], 'Welcome Back!'],
] as const)
  test(`a start in ${language} speaks it and loads only ${loaded.join(', ')}`, async ({ app, page }) => {
    await app.withWallet();
    await page.evaluate(chosen => (globalThis as any).lumacor.choose({ language: chosen }), language);
    await app.restart();
    await expect(page.getByText(greeting)).toBeVisible();

    const scripts = await page.evaluate(() =>
      Promise.all(
        performance
          .getEntriesByType('resource')
          .filter(({ name }) => name.endsWith('.js'))
          .map(async ({ name }) => (await fetch(name)).text()),
      ),
    );
    expect([...scripts.join().matchAll(CATALOGUE)].map(match => match[1]).sort()).toEqual(loaded);
  });

test('whoever has chosen no language stays in the one of the first start', async ({ app, page }) => {
  const networks = async () =>
    (await app.state()).engine.backgroundState.PreferencesController.frequentRpcList;
  await expect.poll(async () => (await networks()).length).toBeGreaterThan(0);
  await page.evaluate(() => (globalThis as any).lumacor.values.removeItem('@Lumacor:language'));
  await app.leaveAndRestart();
  await page.getByRole('button', { name: '見てまわる' }).click();
  await expect(page.getByRole('tab', { name: 'ホーム' })).toBeVisible();
});

test('a language that was chosen before there is a wallet stays', async ({ app, page }) => {
  await page.getByTestId('onboarding-screen').getByText('English').click();
  await page.getByRole('menuitem', { name: '한국어' }).click();
  await app.restart();
  await expect(page.getByRole('button', { name: '둘러보기' })).toBeVisible();
});
