import type { Provider } from '../rpc/Provider';
import { nextNonce } from './nextNonce';
import type { TransactionRecord } from './TransactionRecord';

test('what its user gives up while the node answers does not leave with the next transaction', async () => {
  let waiting = ['0x4', '0x5'].map(
    nonce => ({ transaction: { nonce }, rawTx: nonce, transactionHash: nonce }) as TransactionRecord,
  );
  const sent: unknown[] = [];
  const node = {
    async request({ method, params }: { method: string; params: unknown[] }) {
      if (method !== 'eth_sendRawTransaction') return '0x4';
      sent.push(params[0]);
      waiting = waiting.slice(0, 1);
      return params[0];
    },
  };
  const next = await nextNonce(node as unknown as Provider, '0xme', () => waiting);
  expect([next, sent]).toEqual(['0x5', ['0x4']]);
});
