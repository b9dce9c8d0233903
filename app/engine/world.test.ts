import { until } from 'kit/testing/until';
import { type RunningWorld, startWorld } from 'sandbox/startWorld';

const PASSWORD = 'correct horse';

let world: RunningWorld;
let Engine: typeof import('./Engine').Engine;

beforeAll(async () => {
  world = await startWorld();
  process.env.LUMACOR_WORLD_URL = world.url;
  Engine = require('./Engine').Engine;
}, 60_000);
afterAll(() => world.stop());

test('every service that the engine asks has an answer', async () => {
  const { context } = Engine.init({});
  const { NetworkController, TokensController, TransactionController } = context;
  await context.KeyringController.createNewVaultAndRestore(PASSWORD, world.phrase);
  const me = context.PreferencesController.state.selectedAddress;

  // The network that the app starts on is reached through the hosted service.
  await until(() => NetworkController.state.network === '1');
  await until(() => context.CurrencyRateController.state.conversionRate);
  expect(await context.GasFeeController.fetchGasFeeEstimates()).toMatchObject({
    gasEstimateType: 'fee-market',
  });
  expect(context.TokenListController.state.tokenList).not.toEqual({});

  NetworkController.setRpcTarget(`${world.url}/chain56`, '56', 'BNB', 'BSC Main Network');
  await until(() => NetworkController.state.network === '56');
  await until(() => context.CurrencyRateController.state.conversionRate);
  expect(await context.GasFeeController.fetchGasFeeEstimates()).toMatchObject({ gasEstimateType: 'legacy' });
  await until(() => Engine.getTotalFiatAccountBalance() > 0);

  const chain = world.chains[56];
  await TokensController.addTokens(chain.tokens.filter(token => token.symbol));
  const first = chain.tokens[0].address;
  await until(() => BigInt(context.TokenBalancesController.state.contractBalances[first] ?? 0) > 0n);
  await until(() => Object.keys(context.TokenRatesController.state.contractExchangeRates).length);

  const sender = chain.accounts[1].address;
  const hash = await chain.rpc('eth_sendTransaction', {
    from: sender,
    to: me,
    value: '0x7b',
    gasPrice: '0x12a05f200',
  });
  await TransactionController.fetchAll(me);
  expect(TransactionController.state.transactions).toContainEqual(
    expect.objectContaining({ transactionHash: hash, status: 'confirmed', chainId: '56' }),
  );
  expect(await TransactionController.handleMethodData('0xa9059cbb')).toMatchObject({
    parsedRegistryMethod: { name: expect.stringMatching(/transfer/i) },
  });

  await context.PhishingController.updatePhishingLists();
  expect(context.PhishingController.state.phishing.blocked.length).toBeGreaterThan(0);
});
