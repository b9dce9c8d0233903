import type { Provider } from '../rpc/Provider';
import { lookUpTransaction } from './lookUpTransaction';

const transactionHash = `0x${'ab'.repeat(32)}`;
const payment = { from: '0xa', to: '0xb', value: '0x5' };
const transfer = { from: '0xa', to: '0xb', value: '0x0', data: `0xa9059cbb${'0'.repeat(128)}` };

it.each([
  ['a payment', payment, { logs: [] }, true],
  ['a payment that ran out of gas', payment, { logs: [], status: '0x0' }, false],
  ["a token's transfer", transfer, { logs: [{}] }, true],
  ["a token's transfer that the token declined without a revert", transfer, { logs: [] }, false],
  ["a token's transfer, told by a node that names no logs", transfer, {}, true],
])('%s succeeded or not', async (_, transaction, receipt, succeeded) => {
  const answer = { transactionHash, blockNumber: '0x1', status: '0x1', ...receipt };
  const node: Provider = { request: async () => answer as any };
  const record = { id: '1', status: 'submitted', time: 1, transactionHash, transaction } as const;
  expect(await lookUpTransaction(node, record)).toMatchObject({ kind: 'mined', succeeded });
});
