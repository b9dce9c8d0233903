import {
  encodeFunctionData,
  erc20Abi,
  maxUint256,
  parseAbi,
  parseEther,
  parseGwei,
  parseUnits,
  toHex,
  type Hex,
} from 'viem';
import { deploy } from '../sandbox/contracts/deploy';
import { rememberPassword } from './account';
import { expect, test, type AppPage } from './app';
import { Dapp } from './Dapp';
import { SendFlow, stranger } from './SendFlow';

const abi = [...erc20Abi, ...parseAbi(['function mint(address, uint256)'])];
const call = (functionName: 'approve' | 'transfer' | 'mint' | 'allowance', ...args: [Hex, bigint | Hex]) =>
  encodeFunctionData({ abi, functionName, args: args as never });

/** A new account with ten coins, connected to the dapp. */
async function connected(app: AppPage, chainId = 56) {
  const flow = await new SendFlow(app, chainId).prepare();
  const me = await flow.asNewAccount(parseEther('10'));
  const dapp = await Dapp.open(app, 'shop');
  await dapp.connect();
  const byId = (testID: string) => app.page.getByTestId(testID);
  await expect(byId('approval-sheet')).toHaveCount(0);
  const token = flow.chain.tokens[0];
  const confirmButton = byId('transaction-confirm-button');
  const ask = (transaction: object) => dapp.request('eth_sendTransaction', [{ from: me, ...transaction }]);
  /** The transaction of a hash, once it is in a block. */
  const mined = async (hash: string) => {
    await expect
      .poll(async () => (await flow.chain.rpc('eth_getTransactionReceipt', hash))?.status)
      .toBe('0x1');
    return flow.chain.rpc('eth_getTransactionByHash', hash);
  };
  return {
    ...{ flow, me, dapp, byId, token, confirmButton, ask, mined },
    pay: (to: string, coins: string, more?: object) => ask({ to, value: toHex(parseEther(coins)), ...more }),
    /** Waits until the wallet has the request to pay this address. */
    queued: (to: string) =>
      expect
        .poll(async () =>
          (await flow.engine()).TransactionController.transactions.map((one: any) => one.transaction.to),
        )
        .toContain(to.toLowerCase()),
    /** Confirms what a button of the dapp asked for. */
    async confirm() {
      await confirmButton.click();
      return mined(await dapp.outcome());
    },
    allowance: async (spender: Hex) =>
      BigInt(
        await flow.chain.rpc(
          'eth_call',
          { to: token.address, data: call('allowance', me, spender) },
          'latest',
        ),
      ),
  };
}

for (const [chainId, type] of [
  [56, '0x0'],
  [1, '0x2'],
] as const)
  test(`a dapp sends coins, calls a contract and sends tokens on chain ${chainId}`, async ({ app }) => {
    const { flow, me, dapp, byId, token, confirm, confirmButton, ask, mined } = await connected(app, chainId);
    const to = stranger();
    await dapp.press('Send coins', { to, amount: '1.000000000000000001' });
    await expect(byId('request-origin-name')).toHaveText('shop.localhost');
    await expect(byId('origin-insecure')).toBeVisible();
    await expect(byId('transaction-amount')).toContainText(`1.000000000000000001 ${flow.chain.ticker}`);
    await expect(byId('transaction-recipient')).toContainText(to);
    await expect(byId('fee-summary')).toContainText('Estimated gas fee');
    expect((await confirm()).type).toBe(type);
    expect(await flow.coinsOf(to)).toBe(parseEther('1') + 1n);

    // Neither gas nor a price is named, and what the page says of the nonce does not count.
    const data = call('mint', me, parseUnits('5', token.decimals));
    const minting = ask({ to: token.address, data, nonce: '0x63' });
    await expect(byId('transaction-action')).toHaveText('Mint');
    await expect(byId('fee-summary')).toContainText('Estimated gas fee');
    await byId('view-data-button').click();
    await expect(byId('call-data')).toHaveText(data);
    await byId('sheet-back').click();
    await confirmButton.click();
    expect(await mined((await minting).result)).toMatchObject({ input: data, nonce: '0x1', type });

    await dapp.press('Send tokens', { to, amount: '2.5' });
    await expect(byId('transaction-action')).toHaveText('Transfer');
    await expect(byId('transaction-amount')).toContainText(`2.5 ${token.symbol}`);
    await expect(byId('transaction-recipient')).toContainText(to);
    expect(await confirm()).toMatchObject({ to: token.address.toLowerCase(), value: '0x0' });
    expect(String(await flow.read(token.address, 'balanceOf', to))).toBe(
      `${parseUnits('2.5', token.decimals)}`,
    );
  });

test("a site's fee is named as its own and signed, until the user chooses another", async ({ app, page }) => {
  const { byId, confirmButton, pay, mined } = await connected(app, 1);
  const gasPrice = toHex(parseGwei('777'));
  const first = pay(stranger(), '1', { gasPrice });
  await expect(byId('fee-summary')).toContainText('shop.localhost');
  await expect(byId('approval-sheet')).toContainText('unnecessarily high');
  await confirmButton.click();
  expect(await mined((await first).result)).toMatchObject({
    maxFeePerGas: gasPrice,
    maxPriorityFeePerGas: gasPrice,
  });

  // Such a fee is more than the account has; a cheaper one takes the error away again.
  const huge = toHex(parseGwei('900000'));
  const second = pay(stranger(), '1', { maxFeePerGas: huge, maxPriorityFeePerGas: huge });
  await expect(byId('confirm-error')).toContainText('more ETH');
  await expect(confirmButton).toBeDisabled();
  await byId('edit-fee-button').click();
  await page.getByRole('button', { name: /Edit suggested/ }).click();
  await page.getByRole('radio', { name: /Market/ }).click();
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(byId('fee-summary')).toContainText('Estimated gas fee');
  await confirmButton.click();
  expect(BigInt((await mined((await second).result)).maxFeePerGas)).toBeLessThan(parseGwei('777'));
});

test('an allowance is signed as it was edited, and "proposed" is the very amount that was asked', async ({
  app,
}) => {
  const { dapp, byId, token, confirm, confirmButton, ask, mined, allowance } = await connected(app);
  const spender = stranger();
  const setLimit = async (text: string) => {
    await byId('edit-permission-button').click();
    await byId('spend-limit-input').fill(text);
    await byId('spend-limit-set-button').click();
  };
  await dapp.press('Approve without limit', { to: spender });
  await expect(byId('approve-allowance')).toHaveText(`Unlimited ${token.symbol}`);
  await expect(byId('approve-spender')).toContainText(spender);
  await setLimit('12.5');
  await byId('edit-permission-button').click();
  await byId('spend-limit-input').fill(`1.${'1'.repeat(19)}`);
  await expect(byId('spend-limit-error')).toContainText('cannot be set');
  await expect(byId('spend-limit-set-button')).toBeDisabled();
  await byId('sheet-back').click();
  await byId('contract-nickname-button').click();
  await byId('contract-name-input').fill('Harbour token');
  await byId('nickname.save_nickname').click();
  await expect(byId('contract-address')).toContainText('Harbour token');
  await expect(byId('approve-allowance')).toHaveText(`12.5 ${token.symbol}`);
  await confirm();
  expect(await allowance(spender)).toBe(parseUnits('12.5', token.decimals));

  const asked = maxUint256 - 12345n;
  const exact = ask({ to: token.address, data: call('approve', spender, asked) });
  await setLimit('1');
  await byId('edit-permission-button').click();
  await app.page.getByRole('radio', { name: 'Proposed approval limit' }).click();
  await byId('spend-limit-set-button').click();
  await confirmButton.click();
  await mined((await exact).result);
  expect(await allowance(spender)).toBe(asked);

  // The gas estimated for a zero approval is too little for a non-zero one.
  const other = stranger();
  await dapp.press('Approve tokens', { to: other, amount: '0' });
  await expect(byId('approve-spender')).toContainText(other);
  await setLimit('3');
  await confirm();
  expect(await allowance(other)).toBe(parseUnits('3', token.decimals));
});

test('a collectible, or all of them, is named with whoever gets it', async ({ app }) => {
  const { flow, me, byId, confirmButton, ask, mined } = await connected(app);
  const herons = await deploy(flow.chain, 'ERC721', ['Herons', 'HERON']);
  const rare = 2n ** 53n + 1n;
  for (const id of [1n, rare]) await herons.write('mint', me, id, '');
  const taker = stranger();
  const pieces = parseAbi([
    'function transferFrom(address, address, uint256)',
    'function safeTransferFrom(address, address, uint256)',
    'function setApprovalForAll(address, bool)',
    'function approve(address, uint256)',
  ]);
  const confirmed = async (data: Hex, look: () => Promise<void>) => {
    const answer = ask({ to: herons.address, data });
    await look();
    await confirmButton.click();
    await mined((await answer).result);
    await expect(byId('approval-sheet')).toHaveCount(0);
  };

  for (const [functionName, id] of [
    ['transferFrom', 1n],
    ['safeTransferFrom', rare],
  ] as const) {
    const data = encodeFunctionData({ abi: pieces, functionName, args: [me, taker, id] });
    await confirmed(data, async () => {
      await expect(byId('transaction-amount')).toHaveText(`#${id}Herons`);
      await expect(byId('transaction-recipient')).toContainText(taker);
      await expect(byId('fee-summary')).toContainText(`Herons  (#${id}) + `);
    });
    expect(await herons.read('ownerOf', id)).toBe(taker);
  }

  await herons.write('mint', me, 2n, '');
  await herons.write('mint', me, rare + 2n, '');
  const approval = encodeFunctionData({ abi: pieces, functionName: 'approve', args: [taker, rare + 2n] });
  await confirmed(approval, async () => {
    await expect(byId('approve-allowance')).toHaveText(`#${rare + 2n}`);
    await expect(byId('approve-spender')).toContainText(taker);
    await expect(byId('edit-permission-button')).toHaveCount(0);
  });
  const all = encodeFunctionData({ abi: pieces, functionName: 'setApprovalForAll', args: [taker, true] });
  await confirmed(all, async () => {
    await expect(byId('transaction-amount')).toHaveText('All NFTsHerons');
    await expect(byId('approval-sheet')).toContainText('can take every NFT');
    await expect(byId('approve-spender')).toContainText(taker);
  });
  expect(await herons.read('isApprovedForAll', me, taker)).toBe(true);

  // Of an edition the id is no amount either.
  const seeds = await deploy(flow.chain, 'ERC1155', ['Seeds', 'SEED']);
  await seeds.write('mint', me, 7n, 5n, '');
  const sowing = parseAbi(['function safeTransferFrom(address, address, uint256, uint256, bytes)']);
  const answer = ask({
    to: seeds.address,
    data: encodeFunctionData({ abi: sowing, args: [me, taker, 7n, 3n, '0x'] }),
  });
  await expect(byId('transaction-amount')).toHaveText('3 × #7Seeds');
  await confirmButton.click();
  await mined((await answer).result);
  expect(await seeds.read('balanceOf', taker, 7n)).toBe(3n);
});

test('a signature or a bundle of calls names each token, the amount and who gets it', async ({
  app,
  page,
}) => {
  const { flow, me, dapp, byId, token, ask } = await connected(app);
  const spender = stranger();
  const answer = await flow.delay('eth_call');
  const uint = (name: string) => ({ name, type: 'uint256' });
  const asked = dapp.request('eth_signTypedData_v4', [
    me,
    JSON.stringify({
      types: {
        EIP712Domain: [{ name: 'verifyingContract', type: 'address' }],
        Permit: [
          { name: 'owner', type: 'address' },
          { name: 'spender', type: 'address' },
          ...['value', 'nonce', 'deadline'].map(uint),
        ],
      },
      primaryType: 'Permit',
      domain: { verifyingContract: token.address },
      message: { owner: me, spender, value: String(maxUint256 - 1n), nonce: 0, deadline: 2 ** 40 },
    }),
  ]);
  await expect(byId('given-party')).toContainText(spender);
  await page.waitForTimeout(1000);
  await expect(byId('request-signature-confirm-button')).toBeDisabled();
  answer();
  await expect(byId('given-amount')).toHaveText(`Unlimited ${token.symbol}`);
  await expect(byId('request-signature-confirm-button')).toBeEnabled();
  await expect(byId('approval-sheet')).toContainText('without asking you again');
  await byId('request-signature-cancel-button').click();
  expect((await asked).error?.code).toBe(4001);

  // The same within a call that only says "multicall".
  const inner = [call('transfer', spender, parseUnits('3', token.decimals)), call('approve', spender, 7n)];
  const data = encodeFunctionData({ abi: parseAbi(['function multicall(bytes[])']), args: [inner] });
  const several = ask({ to: token.address, data, gas: '0x30000' });
  await expect(byId('given-amount').first()).toHaveText(`3 ${token.symbol}`);
  await expect(byId('given-party').last()).toContainText(spender);
  await expect(byId('approval-sheet')).toContainText('Asset 2/2');
  await byId('transaction-reject-button').click();
  expect((await several).error?.code).toBe(4001);
});

test('every way out of a sheet answers 4001 and sends nothing', async ({ app, page }) => {
  const { flow, me, byId, token, confirmButton, pay, ask } = await connected(app);
  const ways = [
    () => byId('transaction-reject-button').click(),
    () => byId('backdrop').click({ position: { x: 10, y: 10 } }),
    () => page.keyboard.press('Escape'),
    async () => {
      await byId('approval-sheet-dragger').hover();
      await page.mouse.down();
      await page.mouse.move(200, 830, { steps: 8 });
      await page.mouse.up();
    },
    async () => {
      await app.setVisible(false);
      await app.setVisible(true);
    },
  ];
  const requests = [
    () => pay(stranger(), '1'),
    () => ask({ to: token.address, data: call('approve', stranger(), 1n) }),
  ];
  for (const leave of ways)
    for (const request of requests) {
      const answer = request();
      await expect(confirmButton).toBeEnabled();
      await leave();
      expect((await answer).error?.code).toBe(4001);
      await expect(byId('approval-sheet')).toHaveCount(0);
    }
  expect(await flow.nonceOf(me)).toBe(0);
});

test('requests that come at once are shown one after the other, each with its own figures', async ({
  app,
}) => {
  const { flow, me, byId, confirmButton, pay, mined, queued } = await connected(app);
  await app.dispatch({ type: 'SET_SHOW_CUSTOM_NONCE', showCustomNonce: true });
  const [ann, bob, eve] = [stranger(), stranger(), stranger()];
  const first = pay(ann, '1');
  await expect(byId('transaction-recipient')).toContainText(ann);
  const second = pay(bob, '2');
  await queued(bob);
  const third = pay(eve, '3');
  await expect(byId('approval-reject-all')).toBeVisible();

  const release = await flow.delay('eth_sendRawTransaction');
  await confirmButton.click({ clickCount: 3 });
  release();
  await mined((await first).result);
  await expect(byId('transaction-amount')).toContainText('2 BNB');
  await byId('transaction-reject-button').click();
  expect((await second).error?.code).toBe(4001);
  await expect(byId('transaction-recipient')).toContainText(eve);
  await expect(byId('custom-nonce')).toContainText('1');
  await confirmButton.click();
  await mined((await third).result);
  expect(await Promise.all([ann, bob, eve].map(one => flow.coinsOf(one)))).toEqual([
    parseEther('1'),
    0n,
    parseEther('3'),
  ]);
  expect(await flow.nonceOf(me)).toBe(2);
});

test('a page that asks again after every no can be left', async ({ app }) => {
  const { me, dapp, byId } = await connected(app);
  await dapp.frame.evaluate(from => {
    const again = (): unknown =>
      (globalThis as any).ethereum
        .request({ method: 'eth_sendTransaction', params: [{ from, to: from }] })
        .catch(() => void ((globalThis as any).refusals++, again()));
    (globalThis as any).refusals = 0;
    again();
  }, me);
  const refusals = () => dapp.frame.evaluate(() => (globalThis as any).refusals);
  for (const count of [1, 2]) {
    await byId('transaction-reject-button').click();
    await expect.poll(refusals).toBe(count);
  }
  await byId('approval-reject-all').click();
  await expect.poll(refusals).toBeGreaterThan(30);
  await expect(byId('approval-sheet')).toHaveCount(0);
});

test('what cannot be paid, read or carried out says so', async ({ app }) => {
  const { byId, token, confirmButton, ask } = await connected(app);
  const payee = stranger();
  const transfer = call('transfer', payee, 1n);
  const shown = async (data: string, look: () => Promise<void>, more?: object) => {
    const answer = ask({ to: token.address, gas: '0x20000', data, ...more });
    await look();
    await byId('transaction-reject-button').click();
    await answer;
    await expect(byId('approval-sheet')).toHaveCount(0);
  };
  await shown(`0x${transfer.slice(2).toUpperCase()}`, async () => {
    await expect(byId('confirm-error')).toHaveText('Insufficient funds');
    await expect(confirmButton).toBeDisabled();
  });
  const moving = parseAbi(['function transferFrom(address, address, uint256)']);
  const [owner, taker] = [stranger(), stranger()];
  const args = [owner, taker, parseUnits('5', token.decimals)] as const;
  await shown(encodeFunctionData({ abi: moving, args }), async () => {
    await expect(byId('transaction-amount')).toContainText(`5 ${token.symbol}`);
    await expect(byId('transaction-recipient')).toContainText(taker);
    await expect(byId('approval-sheet')).toContainText(owner);
  });
  // What a call grants is named also beside the coins that it sends.
  await shown(
    call('approve', taker, maxUint256),
    async () => {
      await expect(byId('given-amount')).toHaveText(`Unlimited ${token.symbol}`);
    },
    { value: '0x1' },
  );
  // Nodes do not estimate a call that sends more than there is.
  await shown(
    '0x18160ddd',
    async () => {
      await expect(byId('confirm-error')).toContainText('more BNB');
      await expect(confirmButton).toBeDisabled();
    },
    { value: toHex(parseEther('50')), gas: undefined },
  );
  // The missing amount counts as zero.
  await shown(transfer.slice(0, 74), async () => {
    await expect(byId('approval-sheet')).toContainText('expects this transaction to fail');
    await expect(byId('transaction-amount')).toContainText(`0 ${token.symbol}`);
    await expect(byId('transaction-recipient')).toContainText(payee);
  });
});

test('a call that would fail is asked about with a warning, until what it waits for is there', async ({
  app,
}) => {
  const { flow, me, byId, token, confirmButton, ask, mined } = await connected(app);
  const [owner] = await flow.chain.rpc('eth_accounts');
  const taker = stranger();
  const amount = parseUnits('5', token.decimals);
  const moving = parseAbi(['function transferFrom(address, address, uint256)']);
  const answer = ask({
    to: token.address,
    data: encodeFunctionData({ abi: moving, args: [owner, taker, amount] }),
  });
  const warning = byId('approval-sheet').getByText('expects this transaction to fail');
  await expect(warning).toBeVisible();
  await expect(confirmButton).toBeEnabled();

  const allowing = {
    from: owner,
    to: token.address,
    data: call('approve', me as Hex, amount),
    gasPrice: toHex(parseGwei('9')),
  };
  await mined(await flow.chain.rpc('eth_sendTransaction', allowing));
  await expect(warning).toHaveCount(0);
  await confirmButton.click();
  await mined((await answer).result);
  expect(String(await flow.read(token.address, 'balanceOf', taker))).toBe(`${amount}`);
});

test('what follows a transaction is judged by a block that holds it, whichever machine answers', async ({
  app,
}) => {
  const { me, byId, token, confirmButton, ask, mined } = await connected(app);
  const node = `${app.world.url}/chain56/lighthouse`;
  await app.call('NetworkController', 'setRpcTarget', node, '56', 'BNB', 'Lighthouse');
  const amount = parseUnits('5', token.decimals);
  for (let round = 0; round < 3; round++) {
    const minting = ask({ to: token.address, data: call('mint', me as Hex, amount) });
    await confirmButton.click();
    await mined((await minting).result);
    // Without the tokens that have just come, it would fail.
    const sending = ask({ to: token.address, data: call('transfer', stranger(), amount) });
    await expect(byId('transaction-amount')).toContainText(`5 ${token.symbol}`);
    await expect(byId('approval-sheet')).not.toContainText('expects this transaction to fail');
    await confirmButton.click();
    await mined((await sending).result);
  }
});

test('"Buy more" rejects the request and leads to buying', async ({ app }) => {
  const { byId, pay } = await connected(app);
  const answer = pay(stranger(), '11', { gas: '0x5208' });
  await byId('confirm-error').getByText('Buy more').click();
  expect((await answer).error?.code).toBe(4001);
  await expect(byId('approval-sheet')).toHaveCount(0);
  await expect.poll(async () => (await app.state()).navigation.currentRoute).toMatch(/GetStarted|Region/);
});

test('a page that asks and makes way for another site is named, and said to have gone', async ({ app }) => {
  const { flow, me, dapp, byId } = await connected(app);
  const release = await flow.delay('eth_estimateGas');
  const asked = app.page.waitForRequest(request => !!request.postData()?.includes('eth_estimateGas'));
  await dapp.frame.evaluate(
    params => void (globalThis as any).ethereum.request({ method: 'eth_sendTransaction', params }),
    [{ from: me, to: flow.chain.tokens[0].address, data: call('approve', stranger(), maxUint256) }],
  );
  await asked;
  await dapp.frame.evaluate(to => void (location.href = to), Dapp.url(app, 'bank'));
  await expect(byId('browser-address')).toHaveText('bank.localhost');
  release();

  await expect(byId('request-origin-name')).toHaveText('shop.localhost');
  await expect(byId('origin-insecure')).toBeVisible();
  await expect(byId('requester-left')).toContainText('no longer open');
  await byId('transaction-reject-button').click();
  await dapp.press('Connect');
  await expect(byId('request-origin-name')).toHaveText('bank.localhost');
  await expect(byId('requester-left')).toHaveCount(0);
});

test('a request waits below the lock, and one that is being sent outlasts leaving the app', async ({
  app,
  page,
}) => {
  await rememberPassword(app);
  const { flow, me, dapp, byId, confirmButton, pay, mined, queued } = await connected(app);
  const release = await flow.delay('eth_sendRawTransaction');
  const sending = pay(stranger(), '1');
  const posted = page.waitForRequest(request => !!request.postData()?.includes('eth_sendRawTransaction'));
  await confirmButton.click();
  await posted;
  const to = stranger();
  const waiting = pay(to, '2');
  await queued(to);

  await app.dispatch({ type: 'SET_LOCK_TIME', lockTime: 0 });
  await app.setVisible(false);
  await expect(byId('lock-screen')).toBeVisible();
  release();
  await expect.poll(() => flow.nonceOf(me)).toBe(1);
  await expect(byId('approval-sheet')).toHaveCount(0);
  await page.keyboard.press('Escape');
  const askedMeanwhile = dapp.request('personal_sign', ['0x68', me]);
  await dapp.request('eth_chainId');
  await app.setVisible(true);

  await expect(byId('transaction-recipient')).toContainText(to);
  await confirmButton.click();
  await mined((await sending).result);
  await mined((await waiting).result);
  await byId('request-signature-confirm-button').click();
  expect((await askedMeanwhile).result).toMatch(/^0x/);
});

test('a node that goes down is told of, and the page has its answer', async ({ app, page }) => {
  const { flow, me, byId, token, confirmButton, pay, mined } = await connected(app);
  const lost = pay(stranger(), '1');
  await expect(confirmButton).toBeEnabled();
  await page.route('**/chain56**', route => route.abort());
  await confirmButton.click();
  await expect(page.getByText('Transaction error')).toBeVisible();
  expect((await lost).error?.code).toBeLessThan(0);
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(byId('approval-sheet')).toHaveCount(0);

  await app.link(`ethereum:${stranger()}@56/approve?address=${stranger()}&uint256=1`);
  await expect(byId('approval-sheet')).toContainText('The network cannot be reached');
  await byId('transaction-reject-button').click();
  await expect(byId('approval-sheet')).toHaveCount(0);

  // What is asked meanwhile can be confirmed once the node is back.
  const later = pay(stranger(), '1');
  await expect(byId('approval-sheet')).toContainText('The network cannot be reached');
  await expect(confirmButton).toBeDisabled();
  await page.unroute('**/chain56**');
  await confirmButton.click();
  await mined((await later).result);
  expect(await flow.nonceOf(me)).toBe(1);

  // It answers, but does not tell what a contract needs.
  await page.route('**/chain56**', route =>
    route.request().postData()?.includes('eth_estimateGas') ? route.abort() : route.fallback(),
  );
  const unknown = pay(token.address, '0');
  await expect(byId('confirm-error')).toContainText('The network cannot be reached');
  await expect(confirmButton).toBeDisabled();
  await byId('transaction-reject-button').click();
  await unknown;
});

test('an approval from a link names the address that would be trusted', async ({ app }) => {
  const flow = await new SendFlow(app).prepare();
  await flow.asNewAccount(parseEther('1'));
  const spender = stranger();
  await app.link(`ethereum:${flow.chain.tokens[0].address}@56/approve?address=${spender}&uint256=5e18`);
  await expect(flow.byId('allow-access')).toContainText('Give this address access');
  await expect(flow.byId('request-origin-name')).toContainText(spender.slice(0, 6));
  await expect(flow.byId('approve-allowance')).toHaveText(/^5 /);
});
