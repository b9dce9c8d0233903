import type { WebSocketRoute } from '@playwright/test';
import { parseEther, recoverMessageAddress, recoverTypedDataAddress } from 'viem';
import { expect, test } from './app';
import { Peer } from './Peer';
import { readQrCode } from './readQrCode';
import { SendFlow } from './SendFlow';

test('a peer pairs by its code, gets signatures and a payment, hears of changes, and leaves', async ({
  app,
  page,
}) => {
  const flow = await new SendFlow(app).prepare();
  const me = await flow.asNewAccount(parseEther('1'));
  const peer = await Peer.open(app);
  await peer.link();
  await app.showToCamera(await readQrCode(peer.page.locator('#code')));
  await app.open('KeldaStack', { screen: 'KeldaWallet' });
  await app.open('QRScanner');
  await expect(page.getByTestId('request-origin-name')).toHaveText('localhost');
  await peer.approve();
  await expect(peer.shown('account')).toHaveText(me.toLowerCase());
  expect(await peer.page.evaluate('connector.chainId')).toBe(56);

  const sign = page.getByTestId('request-signature-confirm-button');
  await peer.press('Sign a message');
  await sign.click();
  expect(
    await recoverMessageAddress({ message: 'Hello from the desk', signature: await peer.outcome() }),
  ).toBe(me);
  await peer.press('Sign typed data');
  await sign.click();
  const letter = await peer.page.evaluate<any>('letter(56)');
  expect(await recoverTypedDataAddress({ ...letter, signature: await peer.outcome() })).toBe(me);

  await peer.press('Send 0.01 coins');
  await page.getByTestId('transaction-reject-button').click();
  await expect(peer.shown('result')).toHaveText(/^Refused/);
  await expect(page.getByTestId('approval-sheet')).toHaveCount(0);
  await peer.press('Send 0.01 coins');
  await page.getByTestId('transaction-confirm-button').click();
  const sent = await flow.chain.rpc('eth_getTransactionByHash', await peer.outcome());
  expect([sent.from, BigInt(sent.value)]).toEqual([me.toLowerCase(), parseEther('0.01')]);
  expect((await flow.engine()).TransactionController.transactions).toContainEqual(
    expect.objectContaining({ transactionHash: sent.hash, origin: `wc::${app.world.url}` }),
  );

  const other = await flow.asNewAccount(0n);
  await expect(peer.shown('account')).toHaveText(other.toLowerCase());
  await app.call('NetworkController', 'setProviderType', 'mainnet');
  await expect(peer.shown('chain')).toHaveText('1');

  await app.open('WalletConnectSessionsView');
  await expect(page.getByTestId('session-row')).toHaveCount(1);
  await peer.press('End the session');
  await expect(page.getByText('You have no active sessions')).toBeVisible();
  await expect
    .poll(() => page.evaluate('lumacor.values.getItem("@Lumacor:walletconnectSessions")'))
    .toBeNull();
});

test('a session outlives a lost socket, the background and a restart, until the user ends it', async ({
  app,
  page,
}) => {
  const sockets: WebSocketRoute[] = [];
  await page.routeWebSocket(/relay/, socket => {
    sockets.push(socket);
    socket.connectToServer();
  });
  await app.restart();
  await new SendFlow(app).prepare();
  const peer = await Peer.open(app);
  const refused = await peer.link();
  await app.link(refused);
  await page.getByTestId('connect-cancel-button').click();
  await expect(peer.shown('result')).toHaveText('Ended: Session Rejected');
  await expect(peer.shown('link')).not.toHaveText(refused);
  await expect(page.getByTestId('approval-sheet')).toHaveCount(0);

  const link = await peer.link();
  await page.goto(await peer.shown('app-link').innerText());
  await peer.approve();
  await app.link(link);
  await expect(page.getByText('This session is already connected.')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();

  const signs = async () => {
    await page.getByTestId('request-signature-confirm-button').click();
    await peer.outcome();
  };
  await sockets.at(-1)!.close();
  await expect.poll(() => sockets.length).toBe(3);
  await peer.press('Sign a message');
  await signs();

  await app.setVisible(false);
  await peer.press('Sign typed data');
  await app.setVisible(true);
  await expect.poll(() => sockets.length).toBe(4);
  await signs();

  const stored = await page.evaluate<string>('lumacor.values.getItem("@Lumacor:walletconnectSessions")');
  expect(stored).not.toContain(link.slice(-64));
  await app.leaveAndRestart();
  await peer.press('Sign a message');
  await app.logIn();
  await signs();

  await app.open('WalletConnectSessionsView');
  await expect(page.getByTestId('session-row')).toContainText('Lighthouse Desk');
  await page.getByTestId('session-row').click({ delay: 800 });
  await page.getByRole('button', { name: 'End', exact: true }).click();
  await expect(page.getByText('Session Ended')).toBeVisible();
  await expect(page.getByText('You have no active sessions')).toBeVisible();
  await expect(peer.shown('result')).toHaveText(/^Ended/);
});

test('a peer waits for the unlock and for the user, and its requests end with its session', async ({
  app,
  page,
}) => {
  await new SendFlow(app).prepare();
  await app.link('wc:7f6e@2?relay-protocol=irn&symKey=587d');
  await expect(page.getByText(/supports only version 1/)).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();

  const peer = await Peer.open(app);
  await app.link(await peer.link());
  await peer.approve();
  const sheet = page.getByTestId('approval-sheet');
  const refused = page.getByText("You've rejected the transaction request");

  await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: 50 });
  for (const question of ['Sign a message', 'Switch to chain 1']) {
    await app.setVisible(false);
    await expect.poll(() => app.call('KeyringController', 'isUnlocked')).toBe(false);
    await app.setVisible(true);
    await peer.press(question);
    await app.logIn();
    await expect(sheet).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(peer.shown('result')).toHaveText(/^Refused/);
    await expect(sheet).toHaveCount(0);
  }

  await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: -1 });
  await peer.press('Send 0.01 coins');
  await expect(sheet).toBeVisible();
  await app.setVisible(false);
  await expect(peer.shown('result')).toHaveText(/^Refused/);
  await app.setVisible(true);
  await expect(sheet).toHaveCount(0);
  await expect(refused).toHaveCount(0);

  await peer.press('Send 0.01 coins');
  await expect(sheet).toBeVisible();
  await peer.press('End the session');
  await expect(page.getByText('Session Ended')).toBeVisible();
  await expect(sheet).toHaveCount(0);
  await expect(refused).toHaveCount(0);
});

test('the offline page stays until the connection is back', async ({ app, page, context }) => {
  const fetched = page.waitForEvent('requestfinished', request => request.url().includes('OfflineMode'));
  await app.withWallet();
  await fetched;
  await page.getByTestId('open-wallet').waitFor();
  await context.setOffline(true);
  const tryAgain = page.getByTestId('offline-screen').getByRole('button', { name: 'Try again' });
  await tryAgain.click();
  await page.keyboard.press('Escape');
  expect((await app.state()).navigation.currentRoute).toBe('OfflineMode');
  await context.setOffline(false);
  await expect(page.getByTestId('offline-screen')).toHaveCount(0);
});
