import type { RootState } from 'app/store/RootState';
import type { Figure } from './Figure';
import { time } from './median';
import { withoutPhone } from './withoutPhone';

const hex = (digits: number, n: number) => `0x${n.toString(16).padStart(digits, '0')}`;

const transactions = (count: number) =>
  Array.from({ length: count }, (_, i) => ({
    id: `id-${i}`,
    status: 'confirmed',
    time: 1_700_000_000_000 + i,
    networkID: '56',
    chainId: '56',
    origin: 'https://dapp.example',
    transactionHash: hex(64, i),
    rawTx: hex(220, i),
    transaction: {
      from: hex(40, 1),
      to: hex(40, i),
      value: hex(16, i),
      gas: '0x5208',
      gasPrice: '0x12a05f200',
      nonce: hex(4, i),
    },
  }));

const tokens = (count: number) =>
  Array.from({ length: count }, (_, i) => ({
    address: hex(40, i),
    symbol: `TKN${i}`,
    decimals: 18,
    image: `https://pictures.example/${hex(40, i)}.png`,
  }));

/** What one change costs while the state holds 10,000 transactions and 500 tokens. */
export async function benchStore(): Promise<Figure[]> {
  withoutPhone();
  const { rootReducer } = await import('app/store/rootReducer');
  const { initBackgroundState, updateBackgroundState } = await import('app/store/slices/engine');
  const { toSavedText } = await import('app/store/savedText');

  const fail = (error: unknown) => {
    throw error;
  };
  const save = (state: RootState) => Buffer.from(toSavedText(state, fail));
  let state = rootReducer(
    rootReducer(undefined, { type: '' }),
    initBackgroundState({
      TransactionController: { transactions: transactions(10_000) },
      TokensController: { tokens: tokens(500) },
      CurrencyRateController: { conversionRate: 1 },
    } as never),
  );
  const bytes = save(state);
  const text = bytes.toString();

  const changeRate = (round: number) =>
    (state = rootReducer(state, updateBackgroundState('CurrencyRateController', { conversionRate: round })));
  const changeTransaction = (round: number) => {
    const { TransactionController } = state.engine.backgroundState;
    const changed = [...TransactionController.transactions];
    changed[round] = { ...changed[round], time: round };
    state = rootReducer(
      state,
      updateBackgroundState('TransactionController', { ...TransactionController, transactions: changed }),
    );
  };
  const byHand = (round: number) => {
    const backgroundState = { ...state.engine.backgroundState, CurrencyRateController: { round } };
    return { ...state, engine: { ...state.engine, backgroundState } };
  };

  // The least that a save can do: put ready texts together, and make the bytes for the disk.
  const pieceLength = Math.ceil(text.length / 100);
  const ready = Array.from({ length: 100 }, (_, i) => text.slice(i * pieceLength, (i + 1) * pieceLength));
  const writing = time(() => Buffer.from(ready.join('')));
  const saveAfter = (change: (round: number) => unknown) => (round: number) => {
    change(round);
    save(state);
  };
  const size = `${(bytes.length / 1e6).toFixed(1)} MB of state`;
  return [
    {
      name: 'store: mirror one controller',
      value: time(changeRate, 2000) * 1000,
      floor: time(byHand, 2000) * 1000,
      unit: 'µs',
    },
    {
      name: `store: save a new rate, ${size}`,
      value: time(saveAfter(changeRate)),
      floor: writing,
      unit: 'ms',
    },
    {
      name: `store: save one changed transaction, ${size}`,
      value: time(saveAfter(changeTransaction)),
      floor: writing,
      unit: 'ms',
    },
    {
      name: 'store: the same by writing all anew',
      value: time(() => Buffer.from(JSON.stringify(state))),
      floor: writing,
      unit: 'ms',
    },
  ];
}
