import { until } from 'kit/testing/until';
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

/** Reduces a snapshot to the fields that these tests compare; the rest changes with every write. */
function gist({ files, values, account }: Remains): string {
  const [newest] = files
    .filter(([name]) => name.includes('root'))
    .sort(([, a], [, b]) => parseInt(b) - parseInt(a));
  const { engine, user: marks, settings, cell } = JSON.parse(newest[1].slice(newest[1].indexOf('\n'))).state;
  const { KeyringController, PreferencesController } = engine.backgroundState;
  const others = files.filter(([name]) => !name.includes('root'));
  const session = values.filter(([name]) => /login_(data|email)|existingUser/.test(name));
  const saved = [KeyringController, PreferencesController.selectedAddress, marks, settings, cell];
  return JSON.stringify([saved, others, session, account]);
}

/** Runs `task`, and gives what a kill after each of its writes and requests would leave. */
async function killsDuring(app: Phone, task: () => Promise<unknown>): Promise<Remains[]> {
  await app.flush();
  const before = app.now();
  app.moments.length = 0;
  await task();
  await app.flush();
  // A browser flushes the key-value store late, so each kill is also tried with those writes lost.
  const kills = [before, ...app.moments].flatMap(moment => [moment, { ...moment, values: before.values }]);
  return [...new Map(kills.map(kill => [gist(kill), kill])).values()];
}

/** Starts again. A vault leads to the log-in, and locks by itself. */
async function restart(remains: Remains): Promise<Phone> {
  const app = await startPhone(remains);
  if (app.KeyringController.state.vault) {
    expect(await app.findEntryRoute()).toBe('Login');
    expect(app.store.getState()).toMatchObject({
      user: { passwordSet: true },
      settings: { lockTime: 30_000 },
    });
  }
  return app;
}

test.each([
  ['a registration', undefined, register],
  ['the log-in that binds a wallet', { password: PASSWORD, address: '' }, logIn],
])('killed during %s, the account finds its key', async (_, account, task) => {
  const first = await startPhone({ files: [], values: [], account });
  for (const kill of await killsDuring(first, () => task(first))) {
    const app = await restart(kill);
    await (kill.account ? logIn(app) : register(app));
    await expectTogether(app);
    expect(app.store.getState().user).toMatchObject({
      seedphraseBackedUp: false,
      backUpSeedphraseVisible: true,
    });
    // No second copy of the phrase may remain, since it would stay encrypted with an old password.
    await until(() => app.now().files.every(([name]) => name.includes('root')));
  }
});

test.each([
  ['a change of password', (app: Phone) => app.changePassword(PASSWORD, OTHER)],
  ['a log-out', (app: Phone) => app.disconnect()],
  ['an import of the phrase', (app: Phone) => importPhrase(app, OTHER)],
])('killed during %s, the phrase alone brings back every account that it gives', async (_, task) => {
  const { app: first, accounts } = await fullPhone();
  first.PreferencesController.setAccountLabel(accounts[2], 'Savings');
  for (const kill of await killsDuring(first, () => task(first))) {
    const app = await restart(kill);
    expect(await importPhrase(app, 'third horse')).toEqual({ kind: 'imported' });
    const next = await restart(app.now());
    expect(await opens(next, 'third horse')).toBe(true);
    expect(await next.KeyringController.getAccounts()).toEqual(accounts.slice(0, 3));
    expect(next.PreferencesController.state.identities[accounts[2]].name).toBe('Savings');
  }
});

test('killed during a registration over another wallet, the phone has one of the two whole', async () => {
  const { app: before, accounts } = await fullPhone();
  await before.changePassword(PASSWORD, OTHER);
  const first = await startPhone({ ...before.now(), account: undefined });
  for (const kill of await killsDuring(first, () => register(first))) {
    const app = await restart(kill);
    const isOld = await opens(app, OTHER);
    expect(await app.KeyringController.getAccounts()).toEqual(isOld ? accounts : [kill.account?.address]);
    expect(app.store.getState().user.seedphraseBackedUp).toBe(isOld);
    await (kill.account ? logIn(app) : register(app));
    await expectTogether(app);
  }
});

test('killed during an import with another password, the two passwords can still become one', async () => {
  const first = await startPhone({
    files: [],
    values: [],
    account: { password: PASSWORD, address: ADDRESS },
  });
  await logIn(first);
  for (const kill of await killsDuring(first, () => importPhrase(first, OTHER))) {
    const app = await restart(kill);
    if (!app.KeyringController.state.vault) await importPhrase(app, OTHER);
    await app.disconnect();
    expect(await logIn(app, PASSWORD, OTHER)).toEqual({ at: 'home' });
    await expectTogether(app, OTHER);
    await app.changePassword(OTHER, 'third horse', async () => PASSWORD);
    expect(app.now().account?.password).toBe('third horse');
    await expectTogether(app, 'third horse');
  }
});

test('killed during a change of password, the one that opens the wallet is the one of the account', async () => {
  const { app: first, accounts } = await fullPhone();
  for (const kill of await killsDuring(first, () => first.changePassword(PASSWORD, OTHER)))
    for (const typed of [PASSWORD, OTHER]) {
      const app = await restart(kill);
      if (!(await opens(app, typed))) {
        expect(typed).not.toBe(kill.account?.password);
        continue;
      }
      await until(() => app.now().files.every(([name]) => name.includes('root')));
      expect(app.now().account?.password).toBe(typed);
      expect(await app.KeyringController.getAccounts()).toEqual(accounts);
      expect(await opens(app, typed === OTHER ? PASSWORD : OTHER)).toBe(false);
    }
});

test('killed during a log-out, no account is lost and no profile stays without its session', async () => {
  const { app: first, accounts } = await fullPhone();
  first.store.dispatch({ type: 'UPDATE_USER_INFO', payload: { userName: 'Mira' } });
  for (const kill of await killsDuring(first, first.disconnect)) {
    const app = await restart(kill);
    expect(await opens(app, PASSWORD)).toBe(true);
    expect(await app.KeyringController.getAccounts()).toEqual(accounts);
    expect(app.PreferencesController.state.selectedAddress).toBe(accounts[1]);
    if (!(await app.readLoginData())) expect(app.store.getState().cell.userInfo.userName).toBeUndefined();
    await logIn(app);
    await expectTogether(app);
  }
});
