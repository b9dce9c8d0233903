import type { Provider } from '../rpc/Provider';
import { nextNonce } from './nextNonce';
import type { TransactionRecord } from './TransactionRecord';

test('what its user gives up while the node answers does not leave with the next transaction', async () => {
  let waiting = ['0x4', '0x5'].map(
    nonce => ({ transaction: { nonce }, rawTx: nonce, transactionHash: nonce }) as TransactionRecord,
  );
  const sent: unknown[] = [];
  const node = { request: async () => '0x4' } as unknown as Provider;
  const next = await nextNonce(
    node,
    '0xme',
    () => waiting,
    async ({ rawTx }) => {
      sent.push(rawTx);
      waiting = waiting.slice(0, 1);
    },
  );
  expect([next, sent]).toEqual(['0x5', ['0x4']]);
});
