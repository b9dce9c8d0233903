import {
  ADDRESS,
  expectTogether,
  fullPhone,
  importPhrase,
  logIn,
  opens,
  OTHER,
  PASSWORD,
  register,
  type Phone,
} from '../testing/owner';
import { startPhone, type Remains } from '../testing/startPhone';

jest.setTimeout(240_000);

/**
 * Runs `task` on a disk that takes no write, then one, and so on, until it has room for all. `check` gets the phone with
 * room again, and whether the task said that it had succeeded.
 */
async function fillDisk(
  remains: Remains,
  task: (app: Phone) => Promise<unknown>,
  check: (app: Phone, succeeded: boolean) => Promise<void>,
): Promise<void> {
  const outcomes: boolean[] = [];
  for (let room = 0, isEnough = false; !isEnough; room++) {
    const app = await startPhone(remains);
    app.disk.room = room;
    const succeeded = await task(app).then(
      () => true,
      () => false,
    );
    isEnough = app.disk.room > 0;
    app.disk.room = Infinity;
    outcomes.push(succeeded);
    await check(app, succeeded);
  }
  expect(outcomes).toContain(false);
  expect(outcomes.at(-1)).toBe(true);
}

test('a registration that a full disk turns away can be repeated, and one that succeeded is told so', async () => {
  await fillDisk({ files: [], values: [] }, register, async (app, succeeded) => {
    if (!succeeded) await (app.now().account ? logIn(app) : register(app));
    await expectTogether(app);
    const next = await startPhone(app.now());
    await next.unlock(PASSWORD);
    await expectTogether(next);
  });
});

test('an import that a full disk turns away leaves the old wallet, and can be repeated', async () => {
  const { app: before, accounts } = await fullPhone();
  await fillDisk(
    before.now(),
    app => importPhrase(app, OTHER),
    async (app, succeeded) => {
      const next = await startPhone(app.now());
      expect(await opens(next, succeeded ? OTHER : PASSWORD)).toBe(true);
      expect(await next.KeyringController.getAccounts()).toEqual(succeeded ? accounts.slice(0, 3) : accounts);
      if (!succeeded) await importPhrase(next, OTHER);
      await expectTogether(next, OTHER);
    },
  );
});

test('a change of password that a full disk turns away leaves the old one everywhere', async () => {
  const { app: before, accounts } = await fullPhone();
  await fillDisk(
    before.now(),
    app => app.changePassword(PASSWORD, OTHER),
    async (app, succeeded) => {
      const password = succeeded ? OTHER : PASSWORD;
      expect(app.now().account).toEqual({ password, address: ADDRESS });
      const next = await startPhone(app.now());
      expect(await opens(next, password)).toBe(true);
      expect(await next.KeyringController.getAccounts()).toEqual(accounts);
    },
  );
});

test('a full disk never keeps the right password out', async () => {
  const { app: before } = await fullPhone();
  const { values, ...rest } = before.now();
  // The vault is of an older form.
  const remains = { ...rest, values: values.filter(([name]) => !name.includes('encryptionLib')) };
  const app = await startPhone(remains);
  app.disk.room = 0;
  await app.unlock(PASSWORD);
  expect(app.KeyringController.isUnlocked()).toBe(true);
});
