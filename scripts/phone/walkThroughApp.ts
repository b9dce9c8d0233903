/*
 * Drives the bundled app on a FakePhone through two starts, and throws when a check does not hold.
 * The first phone makes a wallet and is switched off; the second gets the same disk, so its login
 * must work from what was saved. Launching hands back the app's own internals, through which later
 * steps reach controllers, store and navigation, while typing and moves to the background go
 * through the phone. Signing follows the unlock, since it needs an open keyring, and the tour of
 * the screens comes last.
 */
import assert from 'node:assert/strict';
import { parseEther, toHex, verifyMessage, type Hex } from 'viem';
import type { insideApp } from 'app/shell/testing/insideApp';
import type { RunningWorld } from 'sandbox/startWorld';
import type { WithTestDoors } from '../WithTestDoors';
import { FakePhone } from './FakePhone';

/**
 * The ö lies outside ASCII, so making the wallet and logging in after the restart must encode it
 * alike.
 */
const PASSWORD = 'correct hörse';

type App = typeof insideApp & { doors: WithTestDoors['lumacor']; drawn: Set<string> };

/**
 * The error hook and the screen watch are in place before the phone launches, so what happens
 * during the start is caught too.
 */
function launch(phone: FakePhone): App {
  const { reachIntoApp, lumacor } = phone.engine.global as unknown as WithTestDoors & {
    reachIntoApp(): typeof insideApp;
  };
  const app = reachIntoApp();
  // The app catches and reports many errors by itself. These kinds are never the fault of the outside world.
  app.AppLogger.error = async error => {
    // A thrown value without a name counts as '' and is ignored; a TypeError matches and is noted.
    if (/^(Type|Reference|Range)Error$/.test((error as Error | undefined)?.name ?? ''))
      phone.noteFault(error);
  };
  const drawn = app.watchScreens();
  phone.launch();
  void lumacor.skipSplash();
  return { ...app, doors: lumacor, drawn };
}

async function makeWallet(phone: FakePhone, app: App, world: RunningWorld) {
  await phone.untilShown('onboarding-screen');
  await app.doors.skipSplash();
  await app.doors.makeWallet(world.phrase, PASSWORD);
  await phone.untilShown('open-wallet');
  // Looking for 'vault' as well matters: an empty disk would also lack the phrase.
  const saved = [...phone.disk.files.values(), ...phone.disk.values.values()].join();
  assert.ok(
    saved.includes('vault') && !saved.includes(world.phrase),
    'The phrase must be saved, and encrypted',
  );
}

/**
 * Returns once the password is submitted, without awaiting the outcome, so callers can expect
 * either the error or the wallet.
 */
async function logIn(phone: FakePhone, password: string) {
  const field = await phone.untilShown('login-password-input');
  phone.display.send(field, 'topChange', { text: password, eventCount: 1 });
  // The prop shows the text only after the app has taken it in and drawn the field again.
  await phone.until(
    'the typed password',
    () => phone.display.find('login-password-input')?.props.text === password,
  );
  phone.display.send(field, 'topSubmitEditing', { text: password });
}

/** The lock falls while the app is in the background, by a timer of our Kotlin module. */
async function leaveAndReturn(phone: FakePhone, app: App) {
  const { KeyringController } = app.Engine.context;
  app.store.dispatch(app.setLockTime(50));
  await phone.settle();
  phone.moveApp('background');
  await phone.untilShown('lock-screen');
  // A lock screen alone could merely cover an open wallet, so the keyring itself is asked.
  assert.equal(KeyringController.isUnlocked(), false);
  phone.moveApp('active');
  await logIn(phone, PASSWORD);
  await phone.until('the lifted lock', () => !phone.display.find('lock-screen'));
}

async function signAndPay(phone: FakePhone, app: App, world: RunningWorld) {
  const { KeyringController, NetworkController } = app.Engine.context;
  const chain = world.chains[56];
  const from = chain.accounts[0].address;
  // The keyring gets the bytes 0x68656c6c6f, while verifyMessage takes the plain text and adds the
  // personal message prefix itself.
  const signature = (await KeyringController.signPersonalMessage({ from, data: toHex('hello') })) as Hex;
  assert.ok(
    await verifyMessage({ address: from, message: 'hello', signature }),
    'The signature is not valid',
  );
  await phone.until('the node', () => NetworkController.state.network === '56');
  const to = `0x${'7'.repeat(40)}`;
  // 0.01 ether is 10^16 wei, or 0x2386f26fc10000. The balance below must equal this string, so the
  // recipient must start with nothing.
  const value = toHex(parseEther('0.01'));
  await app.submitTransaction({ from, to, value });
  assert.equal(await chain.rpc('eth_getBalance', to, 'pending'), value);
}

/**
 * Gathers failures by screen, so that one broken screen does not hide the next, and throws them
 * together at the end.
 */
async function openEveryScreen(phone: FakePhone, app: App, world: RunningWorld): Promise<number> {
  const { tokens, accounts } = world.chains[56];
  const samples = {
    url: world.url,
    phrase: world.phrase,
    tokens,
    addresses: accounts.map(one => one.address),
  };
  const names = Object.keys(app.screens);
  const failures: string[] = [];
  for (const name of names) {
    try {
      // A screen drawn earlier would otherwise end the wait below at once.
      app.drawn.delete(name);
      app.jumpToScreen(name, samples);
      await phone.until('the screen', () => app.drawn.has(name));
      await phone.settle();
      assert.deepEqual(phone.display.looseTexts(), [], 'These texts stand outside a Text');
    } catch (error) {
      failures.push(`${name}: ${(error as Error).message}`);
      // The error screen has taken the place of all others.
      if (!app.navigationRef.isReady()) break;
    }
  }
  if (failures.length) throw new Error(failures.join('\n\n'));
  return names.length;
}

/** Uses the bundle that is made from `phoneEntry.ts` as a person would use the app, over two starts. */
export async function walkThroughApp(bundle: string, world: RunningWorld): Promise<void> {
  let phone = new FakePhone(bundle, { worldUrl: world.url });
  try {
    await makeWallet(phone, launch(phone), world);
    await phone.settle();
    phone.switchOff();

    phone = new FakePhone(bundle, { worldUrl: world.url, disk: phone.disk });
    const app = launch(phone);
    await logIn(phone, 'not the password');
    await phone.untilShown('invalid-password-error');
    const { KeyringController } = app.Engine.context;
    assert.equal(KeyringController.isUnlocked(), false);
    await logIn(phone, PASSWORD);
    await phone.untilShown('open-wallet');

    await leaveAndReturn(phone, app);
    await signAndPay(phone, app, world);
    await app.ClipboardHelper.setStringExpire('a secret');
    assert.deepEqual(phone.clipboard, { text: 'a secret', isSensitive: true });
    console.log('The bundle makes a wallet, finds it at the next start, locks, unlocks, signs and pays');

    console.log(`The bundle opens all ${await openEveryScreen(phone, app, world)} screens`);
  } finally {
    // Ends whichever phone is current, also when a step has thrown.
    phone.switchOff();
  }
}
