import { encodeFunctionData, formatUnits, maxUint256, pad, parseAbi, parseEventLogs, toHex } from 'viem';
import type { Address, Hex } from 'viem';
import { Engine } from 'app/engine/Engine';
import { getEther, readOutflow } from 'app/engine/transactionData';
import { setLocale } from 'app/i18n/strings';
import { renderAmount } from 'app/send/transfer/renderAmount';
import { HttpNode } from 'kit/rpc/HttpNode';
import { normalizeTransaction } from 'kit/transactions/normalizeTransaction';
import type { TransactionParams } from 'kit/transactions/TransactionRecord';
import { deploy, type Contract } from 'sandbox/contracts/deploy';
import { startChain, type Chain } from 'sandbox/startChain';
import { isGiving, renderCall } from './transaction/renderCall';
import { lookUp } from './transaction/useToken';

// What a sheet says is what happens: random transactions are carried out on a chain, and whatever has then left the
// account, or may be taken from it, must have been named with its amount and its receiver. An honest page could ask for
// each of them, so none may be refused. To look further than every run does:
// SEED=7 CASES=5000 npm test -- units app/dapp/approvals/sheetTruth

const SEED = Number(process.env.SEED ?? 1);
const CASES = Number(process.env.CASES ?? 300);
jest.setTimeout(30_000 + 50 * CASES);

let state = SEED;
const random = (below: number): number => (state = (state * 48_271) % 0x7fffffff) % below;
const pick = <Choice>(...choices: readonly Choice[]): Choice => choices[random(choices.length)];

let chain: Chain;
let me: Address;
const tokens: (Contract & { symbol: string; decimals: number })[] = [];

beforeAll(async () => {
  await setLocale('en');
  chain = await startChain();
  [me] = await chain.rpc<Address[]>('eth_accounts');
  // Up to the last figure, a number names an NFT.
  for (const [symbol, decimals, pieces] of [
    ['GOLD', 18, 0n],
    ['SIX', 6, 0n],
    ['HALF', 18, 10n],
    ['ART', 0, maxUint256],
  ] as const)
    tokens.push({ ...(await deploy(chain, 'Lenient', [symbol, decimals, pieces])), symbol, decimals });
  Engine.init({}).context.AssetsContractController.configure({ provider: new HttpNode(chain.url, '56') });
});
afterAll(() => chain.stop());

const methods = parseAbi([
  'function transfer(address to, uint256 number)',
  'function transferFrom(address from, address to, uint256 number)',
  'function safeTransferFrom(address from, address to, uint256 number)',
  'function safeTransferFrom(address from, address to, uint256 number, uint256 count, bytes data)',
  'function safeBatchTransferFrom(address from, address to, uint256[] numbers, uint256[] counts, bytes data)',
  'function setApprovalForAll(address to, bool flag)',
  'function approve(address to, uint256 number)',
  'function increaseAllowance(address to, uint256 number)',
  'function transferAndCall(address to, uint256 number, bytes data)',
  'function multicall(bytes[] calls)',
  'function multicall(uint256 deadline, bytes[] calls)',
]);
const somebody = () => pad(pick<Hex>('0xa11ce', '0x0b0b'), { size: 20 });

function call(depth = 0): Hex {
  const method = pick<(typeof methods)[number]>(...methods.slice(0, depth < 3 ? undefined : -2));
  const number = () => pick(0n, 1n, 7n, 12n, 25n * 10n ** 17n, 10n ** 30n, maxUint256 - 1n, maxUint256);
  const count = () => pick(1n, 5n);
  const values: Record<string, () => unknown> = {
    ...{ from: () => me, to: somebody, number, count, flag: () => pick(true, false), data: () => '0x1234' },
    ...{ numbers: () => [number(), number()], counts: () => [count(), count()] },
    ...{ deadline: () => 7n, calls: () => [call(depth + 1), call(depth + 1)] },
  };
  const args = method.inputs.map(({ name }) => values[name]());
  const data = encodeFunctionData({ abi: [method], args } as never);
  if (method.name === 'multicall') return data;
  // Forms that the oldest contracts read like the usual one.
  return pick<string>(
    data,
    data.replace(/(00)+$/, ''),
    `0x${data.slice(2).toUpperCase()}`,
    data.replace(/(?<=^.{10})0{24}/, 'f'.repeat(24)),
  ) as Hex;
}

/** Nobody has so much of a token that it matters how much more than all may be taken. */
const line = (text: string, party?: string, contract = 'the coins') =>
  `${text.replace(/^\d{20,}(\.\d+)?/, 'Unlimited')} from ${contract} to ${party}`.toLowerCase();

async function readSheet(transaction: TransactionParams): Promise<string[]> {
  const { party, amount, call: only, others } = readOutflow(transaction);
  const named = (only ? [only] : others).map(async one => {
    const token = await lookUp(one, 'ERC20');
    if (!isGiving(one, token)) return [];
    const texts = renderCall(one, token).split(', ');
    return texts.map(text => line(text, one.party, one.token));
  });
  const paid = only ? [] : [line(renderAmount(amount, getEther('BNB')), party)];
  return [...paid, ...(await Promise.all(named)).flat()];
}

async function carryOut({ from, to, data, value }: TransactionParams): Promise<string[]> {
  const fee = { gas: toHex(3_000_000), gasPrice: toHex(2e9) };
  const hash = await chain.rpc('eth_sendTransaction', { from, to, data, value, ...fee });
  const { logs } = await chain.rpc('eth_getTransactionReceipt', hash);
  const given = parseEventLogs({ abi: tokens[0].abi, logs }).map(one => {
    const { party, number = 0n, count } = one.args as unknown as Record<string, any>;
    const { symbol, decimals } = tokens.find(({ address }) => address === one.address)!;
    const pieces = count === 1n ? `#${number}` : `${count} × #${number}`;
    const some = count ? pieces : `${formatUnits(number, decimals)} ${symbol}`;
    return line(one.eventName === 'AllGiven' ? 'All NFTs' : some, party, one.address);
  });
  const coins = BigInt(value ?? 0);
  return coins ? [line(`${formatUnits(coins, 18)} BNB`, to), ...given] : given;
}

test('whatever leaves the account was named with its amount and its receiver, and nothing was refused', async () => {
  let gifts = 0;
  for (let index = 0; index < CASES; index++) {
    const to = pick(pick(...tokens).address, somebody());
    const data = random(5) ? call() : undefined;
    const transaction = normalizeTransaction({ from: me, to, data, value: pick(0, 10 ** 15) });
    try {
      const gone = await carryOut(transaction);
      expect(await readSheet(transaction)).toEqual(expect.arrayContaining(gone));
      gifts += gone.length;
    } catch (cause) {
      const text = JSON.stringify(transaction, undefined, 2);
      throw new Error(`Case ${index} of seed ${SEED}: ${text}`, { cause });
    }
  }
  // Else the transactions would test nothing.
  expect(gifts).toBeGreaterThan(CASES / 2);
});
