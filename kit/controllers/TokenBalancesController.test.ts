import { Source } from '../testing/Source';
import { TokenBalancesController } from './TokenBalancesController';
import { until } from '../testing/until';

const GOLD = '0x514910771AF9Ca656af840dff83E8264EcF986CA';
const USDT = '0xdAC17F958D2ee523a2206206994597C13D831ec7';
const token = (address: string) => ({ address, symbol: 'T', decimals: 18 });
const gold = token(GOLD);

function start(interval?: number) {
  const source = new Source({ tokens: [] as ReturnType<typeof token>[], tokensOwner: '' });
  const asked: string[] = [];
  const chain: Record<string, bigint | Error | Promise<bigint>> = {};
  let account = '';
  const balances = new TokenBalancesController(
    {
      onTokensStateChange: source.subscribe,
      getSelectedAddress: () => account,
      getERC20BalanceOf: async (address, owner) => {
        asked.push(address);
        const answer = chain[`${owner} ${address}`] ?? 0n;
        if (answer instanceof Error) throw answer;
        return answer;
      },
    },
    { interval },
  );
  const select = (owner: string, ...tokens: ReturnType<typeof token>[]) => {
    account = owner;
    source.set({ tokens, tokensOwner: `56/${owner}` });
  };
  return { balances, chain, asked, select };
}

test('balances keep every digit and can be saved', async () => {
  const { balances, chain, select } = start();
  const most = 2n ** 256n - 1n;
  chain[`alice ${GOLD}`] = most;
  select('alice', gold, token(USDT));
  await until(() => GOLD in balances.state.contractBalances);
  const saved = JSON.parse(JSON.stringify(balances.state)).contractBalances;
  expect(BigInt(saved[GOLD])).toBe(most);
  expect(saved[USDT]).toBe('0x0');
});

test("another account starts without the old one's balances, and late answers change nothing", async () => {
  const { balances, chain, select } = start();
  let answer = (_: bigint) => undefined as void;
  chain[`alice ${GOLD}`] = new Promise(resolve => (answer = resolve));
  chain[`bob ${GOLD}`] = 2n;
  select('alice', gold);
  select('bob', gold);
  await until(() => balances.state.contractBalances[GOLD] === '0x2');
  answer(1n);
  await new Promise(resolve => setTimeout(resolve, 5));
  expect(balances.state.contractBalances).toEqual({ [GOLD]: '0x2' });
  select('carol', gold);
  expect(balances.state.contractBalances).toEqual({});
});

test("an account without any tokens does not inherit the old one's balances", async () => {
  const { balances, chain, select } = start();
  chain[`alice ${GOLD}`] = 900n;
  select('alice', gold);
  await until(() => GOLD in balances.state.contractBalances);
  select('bob');
  expect(balances.state.contractBalances).toEqual({});
});

test('a token without an answer keeps its balance and is marked, and the same balances are no change', async () => {
  const { balances, chain, select } = start();
  chain[`alice ${GOLD}`] = 5n;
  chain[`alice ${USDT}`] = 6n;
  select('alice', gold, token(USDT));
  await until(() => USDT in balances.state.contractBalances);
  const before = balances.state;
  await balances.updateBalances();
  expect(balances.state).toBe(before);
  chain[`alice ${GOLD}`] = new Error('no answer');
  await balances.updateBalances();
  expect(balances.state.balanceErrors).toEqual({ [GOLD]: true });
  chain[`alice ${USDT}`] = new Error('no answer');
  await expect(balances.updateBalances()).rejects.toThrow('no answer');
  expect(balances.state.contractBalances).toBe(before.contractBalances);
});

test('asks again and again, but only while there are tokens', async () => {
  const { balances, asked, select } = start(5);
  await balances.poll();
  expect(asked).toEqual([]);
  select('alice', gold);
  await until(() => asked.length >= 3);
  select('alice');
  const count = asked.length;
  await new Promise(resolve => setTimeout(resolve, 30));
  expect(asked).toHaveLength(count);
});
