import { lookUpToken } from './lookUpToken';

const address = `0x${'1'.repeat(40)}`;
const answer = (value: unknown) => () =>
  value === undefined ? Promise.reject(new Error('no')) : Promise.resolve(value);
const own = { address, symbol: 'MINE', decimals: 18 };

it.each<[string, { own?: object; decimals?: number; symbol?: string }, unknown[]]>([
  ['the contract comes before every list', { own, decimals: 6, symbol: 'X' }, ['X', 6, false]],
  ["the user's list stands in for a silent contract", { own }, ['MINE', 18, false]],
  ['decimals are kept when the symbol fails', { decimals: 6 }, ['ERC20', 6, false]],
  ['unknown decimals are not guessed', { symbol: 'X' }, ['X', 0, true]],
  ['absurd decimals are not believed', { symbol: 'X', decimals: 255 }, ['X', 0, true]],
  [
    'a symbol cannot turn the text around',
    { symbol: `\u202eA\n\n${'B'.repeat(99)}`, decimals: 2 },
    [`A${'B'.repeat(22)}…`, 2, false],
  ],
])('%s', async (_, known, expected) => {
  const { symbol, decimals, isUnreadable } = await lookUpToken(address, 'ERC20', {
    TokensController: { state: { tokens: known.own ? [known.own] : [] } },
    AssetsContractController: {
      getERC20TokenDecimals: answer(known.decimals),
      getERC721AssetSymbol: answer(known.symbol),
    },
  } as any);
  expect([symbol, decimals, isUnreadable]).toEqual(expected);
});
