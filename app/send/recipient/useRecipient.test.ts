/*
 * Runs `useRecipient` against a mocked engine and name service, to check which answer counts and
 * which addresses are flagged as mistyped. A name lookup stays pending until the test calls its
 * resolver in `mockAnswers`, so the test sets the order of the answers.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useRecipient } from './useRecipient';

const ALICE = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const BOB = '0x3C44CdDdB6a900fa2b585dd299e03d12FA4293BC';

const mockAnswers: Record<string, (address: string) => void> = {};
jest.mock('app/engine/Engine', () => ({
  Engine: {
    context: {
      TokensController: { state: { tokens: [] } },
      AssetsContractController: { getERC721AssetSymbol: async () => '' },
    },
  },
}));
jest.mock('app/engine/ens', () => ({
  doENSReverseLookup: async () => undefined,
  doENSLookup: (name: string) => new Promise(resolve => (mockAnswers[name] = resolve)),
}));

test('only the answer for the text now shown counts', async () => {
  // Created once, outside the render callback: the hook compares `people` by identity, so a new
  // object per render would restart the lookup.
  const people = { network: '3' };
  const { result, rerender } = renderHook((entry: string) => useRecipient(entry, people), {
    initialProps: 'alice.eth',
  });
  rerender('bob.eth');
  await act(async () => mockAnswers['bob.eth'](BOB));
  // Alice's answer comes last, for a text already replaced, and must not displace Bob's.
  await act(async () => mockAnswers['alice.eth'](ALICE));
  expect(result.current.recipient).toMatchObject({ address: BOB, ensName: 'bob.eth' });

  rerender('bob.ethx');
  expect(result.current).toMatchObject({ recipient: undefined, isLoading: true });
});

test.each([
  [ALICE, undefined],
  [ALICE.toLowerCase(), undefined],
  [`0x${ALICE.slice(2).toUpperCase()}`, undefined],
  // The last digit was another one.
  [`${ALICE.slice(0, -1)}9`, true],
])('%s holds a typing error: %s', async (typed, isMistyped) => {
  const people = { network: '3' };
  const { result } = renderHook(() => useRecipient(typed, people));
  await act(async () => {});
  expect(result.current.recipient?.isMistyped).toBe(isMistyped);
  expect(result.current.recipient?.address).toBe(isMistyped ? typed : ALICE);
});
