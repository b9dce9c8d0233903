import { RpcError } from '../rpc/errors';
import type { Provider } from '../rpc/Provider';
import { broadcast } from './broadcast';

const HASH = `0x${'ab'.repeat(32)}`;

const tell = (said: string) => {
  const node: Provider = {
    request: async () => {
      if (said === HASH) return said as any;
      throw new RpcError(said);
    },
  };
  return broadcast(node, { rawTx: '0x01', transactionHash: HASH }).catch(() => 'refused');
};

test.each([
  [true, [HASH, 'already known', 'Transaction already imported']],
  [
    'refused',
    [
      'insufficient funds for gas * price + value: balance 1, tx cost 2',
      'intrinsic gas too low: have 1, want 21000',
      'exceeds block gas limit',
      'max fee per gas less than block base fee: address 0x1',
      'max priority fee per gas higher than max fee per gas',
      'transaction underpriced',
      'replacement transaction underpriced',
      'tx fee (50.00 ether) exceeds the configured cap (1.00 ether)',
      'invalid sender',
      'invalid chain id for signer: have 1 want 56',
      'transaction type not supported',
      'oversized data: transaction size 1, limit 0',
      'max initcode size exceeded',
      'sender not an eoa',
    ],
  ],
  // Each may come after the node, or one behind it, has taken the transaction.
  [
    false,
    [
      'nonce too low',
      'nonce too high',
      'future transaction tries to replace pending',
      'txpool is full',
      'account limit exceeded',
      'node is syncing',
      'request timed out',
      'limit exceeded',
      'daily request count exceeded, request rate limited',
    ],
  ],
])('%s: what nodes say to a signed transaction', async (outcome, answers) => {
  expect(await Promise.all(answers.map(tell))).toEqual(answers.map(() => outcome));
});
