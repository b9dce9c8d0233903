import { deploy } from 'sandbox/contracts/deploy';
import { startChain, type Chain } from 'sandbox/startChain';
import { numberToHex, type Address } from 'viem';
import { MULTICALL } from '../rpc/ContractReader';
import { AssetsContractController } from './AssetsContractController';
import { NetworkController, type NetworkState } from './NetworkController';
import { PreferencesController } from './PreferencesController';
import { TokenBalancesController } from './TokenBalancesController';
import { TokensController } from './TokensController';
import { until } from '../testing/until';

/** Contract code that answers every question with 24. */
const ANSWERS_24 = '0x601860005260206000f3';

let chain: Chain;
beforeAll(async () => (chain = await startChain()));
afterAll(() => chain.stop());

/** Wired and restored in the order in which the app does it. */
function startWallet(saved: Record<string, any>) {
  const preferences = new PreferencesController();
  const network = new NetworkController();
  const onPreferencesStateChange = preferences.subscribe.bind(preferences);
  const onNetworkStateChange = network.subscribe.bind(network);
  const contracts = new AssetsContractController();
  const tokens = new TokensController({
    onPreferencesStateChange,
    onNetworkStateChange,
    config: { provider: network.provider },
  });
  const balances = new TokenBalancesController({
    onTokensStateChange: tokens.subscribe.bind(tokens),
    getSelectedAddress: () => preferences.state.selectedAddress,
    getERC20BalanceOf: (address, account) => contracts.getERC20BalanceOf(address, account),
  });
  for (const controller of [tokens, network, preferences, balances])
    controller.update(JSON.parse(JSON.stringify(saved[controller.name] ?? {})));
  contracts.configure({ provider: network.provider });
  return { preferences, network, tokens, balances };
}

test('a restart with 50 tokens shows the saved balances, and renews them with one request', async () => {
  await deploy(chain, 'Multicall', [], { at: MULTICALL });
  const [selectedAddress] = await chain.rpc<Address[]>('eth_accounts');
  const addresses = Array.from({ length: 50 }, (_, index) => numberToHex(0xabc000 + index, { size: 20 }));
  for (const address of addresses) await chain.rpc('anvil_setCode', address, ANSWERS_24);

  const provider: NetworkState['provider'] = { type: 'rpc', rpcTarget: chain.url, chainId: '56' };
  const first = startWallet({ NetworkController: { provider }, PreferencesController: { selectedAddress } });
  await first.tokens.addTokens(addresses.map(address => ({ address, symbol: 'T', decimals: 0 })));
  await until(() => Object.keys(first.balances.state.contractBalances).length === 50);
  first.balances.stop();
  const saved = Object.fromEntries(
    [first.preferences, first.network, first.tokens, first.balances].map(one => [one.name, one.state]),
  );

  const old = saved.TokenBalancesController as typeof first.balances.state;
  saved.TokenBalancesController = { contractBalances: { ...old.contractBalances, [firstOf(old)]: '0x1' } };
  const requests = jest.spyOn(globalThis, 'fetch');
  const { balances } = startWallet(saved);
  expect(balances.state).toEqual(saved.TokenBalancesController);
  await until(() => balances.state.contractBalances[firstOf(old)] === '0x18');
  expect(balances.state).toEqual(old);
  expect(requests).toHaveBeenCalledTimes(1);
  requests.mockRestore();
  balances.stop();
});

const firstOf = ({ contractBalances }: { contractBalances: Record<string, string> }) =>
  Object.keys(contractBalances)[0];
