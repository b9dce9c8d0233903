import { until } from 'kit/testing/until';
import { type Chain, DEV_PHRASE, startChain } from 'sandbox/startChain';
import type { InitialState } from './createControllers';
import type { HostPermissions } from './providerHooks';

const FIRST = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const SECOND = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const PASSWORD = 'correct horse';
const page = { origin: 'https://dapp.test', hostname: 'dapp.test' };

let chain: Chain;
beforeAll(async () => {
  chain = await startChain({ chainId: 56 });
});
afterAll(() => chain.stop());

/** One start of the app: there is one engine for each. */
function startApp(
  saved: InitialState,
  getPermissions?: () => HostPermissions,
): typeof import('./Engine').Engine {
  let engine: typeof import('./Engine').Engine;
  jest.isolateModules(() => {
    engine = require('./Engine').Engine;
  });
  engine!.init(saved, getPermissions);
  return engine!;
}

test('a wallet on a real node, from nothing to the next start', async () => {
  const permissions: HostPermissions = { privacyMode: true, approvedHosts: {} };
  const engine = startApp({}, () => permissions);
  const { KeyringController, NetworkController, PreferencesController, TransactionController } =
    engine.context;
  const { provider } = NetworkController;
  expect(engine.hasFunds()).toBe(false);

  await KeyringController.createNewVaultAndRestore(PASSWORD, DEV_PHRASE);
  expect(PreferencesController.state.selectedAddress).toBe(FIRST);

  const networkChange = jest.fn();
  TransactionController.hub.on('networkChange', networkChange);
  PreferencesController.addToFrequentRpcList(chain.url, '56', 'BNB', 'BSC Main Network');
  NetworkController.setRpcTarget(chain.url, '56', 'BNB', 'BSC Main Network');
  await until(() => NetworkController.state.network === '56');
  await until(() => networkChange.mock.calls.length);
  await until(() => BigInt(engine.state.AccountTrackerController.accounts[FIRST].balance ?? 0) > 0n);

  // The page sees the account once its host is approved.
  expect(await provider.request({ method: 'eth_accounts', ...page })).toEqual([]);
  permissions.approvedHosts = { 'dapp.test': true };
  expect(await provider.request({ method: 'eth_accounts', ...page })).toEqual([FIRST]);
  expect(await provider.request({ method: 'eth_accounts', hostname: 'other.test' })).toEqual([]);

  const transaction = {
    from: FIRST,
    to: SECOND,
    value: '0xde0b6b3a7640001',
    nonce: '0x63',
    status: 'confirmed',
  };
  const send = (origin?: string) =>
    provider.request<string>({ method: 'eth_sendTransaction', params: [transaction], ...page, origin });
  TransactionController.hub.once('unapprovedTransaction', ({ id }) =>
    TransactionController.approveTransaction(id),
  );
  const hash = await send(page.origin);
  expect(await chain.rpc('eth_getTransactionByHash', hash)).toMatchObject({
    from: FIRST.toLowerCase(),
    to: SECOND.toLowerCase(),
    value: '0xde0b6b3a7640001',
    nonce: '0x0',
  });
  expect(TransactionController.state.transactions).toHaveLength(1);

  TransactionController.hub.once('unapprovedTransaction', ({ id }) =>
    TransactionController.cancelTransaction(id),
  );
  await expect(send(page.origin)).rejects.toMatchObject({ code: 4001 });
  // The wallet's own transactions skip the approval sheet, so no page may use its origin.
  await expect(send(undefined)).rejects.toMatchObject({ code: 4100 });
  await expect(send('Vexel Mobile')).rejects.toMatchObject({ code: 4100 });
  await until(() => TransactionController.state.transactions.every(({ status }) => status === 'confirmed'));

  const saved = JSON.parse(JSON.stringify(engine.state));
  const next = startApp(saved, () => permissions);
  const { context } = next;
  expect(context.NetworkController.state.provider).toMatchObject({
    type: 'rpc',
    chainId: '56',
    ticker: 'BNB',
  });
  expect(context.PreferencesController.state).toEqual(saved.PreferencesController);
  expect(context.TransactionController.state.transactions).toEqual(saved.TransactionController.transactions);
  expect(await context.NetworkController.provider.request({ method: 'eth_accounts', ...page })).toEqual([]);

  await expect(context.KeyringController.submitPassword('wrong')).rejects.toThrow('Decrypt failed');
  expect(context.KeyringController.isUnlocked()).toBe(false);
  expect(next.state.KeyringController).toEqual(saved.KeyringController);
  await context.KeyringController.submitPassword(PASSWORD);
  expect(await context.NetworkController.provider.request({ method: 'eth_accounts', ...page })).toEqual([
    FIRST,
  ]);
});

test('what was saved of lists and rates of the moment starts afresh, the chosen settings stay', () => {
  const engine = startApp({
    PreferencesController: { useStaticTokenList: false },
    CurrencyRateController: { currentCurrency: 'jpy', nativeCurrency: 'BNB', conversionRate: null },
    GasFeeController: { gasEstimateType: 'legacy', gasFeeEstimates: { low: '1', medium: '2', high: '3' } },
  });
  expect(engine.init({ PreferencesController: { useStaticTokenList: true } }).context).toBe(engine.context);
  expect(engine.state.PreferencesController.useStaticTokenList).toBe(false);
  expect(engine.state.CurrencyRateController).toMatchObject({ currentCurrency: 'jpy', conversionRate: 0 });
  expect(engine.state.GasFeeController.gasEstimateType).toBe('none');
  expect(engine.state).not.toHaveProperty('MessageManager');
  expect(startApp({}).state.PreferencesController.useStaticTokenList).toBe(true);
});

test('coins and tokens are worth their price', async () => {
  const token = { address: SECOND, symbol: 'GLD', decimals: 6, isChecked: true } as const;
  const engine = startApp({
    PreferencesController: {
      selectedAddress: FIRST,
      identities: { [FIRST]: { address: FIRST, name: 'Mine' } },
    },
    CurrencyRateController: {
      currentCurrency: 'usd',
      nativeCurrency: 'BNB',
      conversionRate: 300,
      conversionDate: Date.now() / 1000,
    },
    NetworkController: { provider: { type: 'rpc', rpcTarget: chain.url, chainId: '56', ticker: 'BNB' } },
    AccountTrackerController: { accounts: { [FIRST]: { balance: '0xde0b6b3a7640000' } } },
  });
  expect(engine.getTotalFiatAccountBalance()).toBe(300);
  const { TokenBalancesController, TokenRatesController, TokensController } = engine.context;
  TokensController.update({ allTokens: { '56': { [FIRST]: [token] } } });
  TokenBalancesController.update({ contractBalances: { [token.address]: '0x1e8480' } });
  TokenRatesController.update({ contractExchangeRates: { [token.address]: 0.5 } });
  expect(engine.getTotalFiatAccountBalance()).toBe(600);
  // Each is cut to cents.
  TokenRatesController.update({ contractExchangeRates: { [token.address]: 0.00333333333333 } });
  expect(engine.getTotalFiatAccountBalance()).toBe(301.99);

  engine.context.AccountTrackerController.update({ accounts: { [FIRST]: { balance: '0x0' } } });
  TokenRatesController.update({ contractExchangeRates: {} });
  expect(engine.getTotalFiatAccountBalance()).toBe(0);
  expect(engine.hasFunds()).toBe(true);
  await engine.resetState();
  expect(engine.hasFunds()).toBe(false);
  expect(engine.state.PreferencesController.selectedAddress).toBe(FIRST);
});

test('a wallet that another device sends', async () => {
  const provider = { type: 'rpc', rpcTarget: chain.url, chainId: '56', ticker: 'BNB' };
  const engine = startApp({ NetworkController: { provider } });
  expect(engine.state.CurrencyRateController.nativeCurrency).toBe('BNB');
  const identity = (name: string) => ({ name, address: '' });
  const payload = {
    accounts: { hd: [FIRST, SECOND], simpleKeyPair: [] },
    preferences: {
      selectedAddress: chain.url,
      identities: {
        [FIRST.toLowerCase()]: identity('Savings'),
        [SECOND]: identity('Daily'),
        '0x3C44CdDdB6a900fa2b585dd299e03d12FA4293BC': identity('Elsewhere'),
      },
    },
    network: { provider: { type: 'mainnet' } },
    transactions: [
      { id: 7, vexelNetworkId: '1', status: 'confirmed', time: 1, hash: '0xab', txParams: { from: FIRST } },
    ],
    seed: DEV_PHRASE,
    pass: PASSWORD,
    tokens: { allTokens: {}, allIgnoredTokens: {} },
  };
  await expect(engine.sync(payload)).resolves.toBe(true);
  const { identities, selectedAddress } = engine.state.PreferencesController;
  expect(Object.entries(identities).map(([address, { name }]) => [address, name])).toEqual([
    [FIRST, 'Savings'],
    [SECOND, 'Daily'],
  ]);
  expect(selectedAddress).toBe(FIRST);
  expect(engine.state.CurrencyRateController.nativeCurrency).toBe('ETH');
  expect(engine.state.KeyringController.keyrings).toEqual([
    { type: 'HD Key Tree', accounts: [FIRST, SECOND] },
  ]);
  expect(engine.state.TransactionController.transactions).toMatchObject([
    { networkID: '1', chainId: '1', transactionHash: '0xab', transaction: { from: FIRST } },
  ]);
});
