import { parseEther, toHex } from 'viem';
import type { TransactionRecord } from '../kit/transactions/TransactionRecord';

/** A past for an account on chain 56, oldest first: by turns it was paid and paid, 1 BNB, 2 BNB and so on. */
export const manyTransactions = (account: string, count: number): TransactionRecord[] =>
  Array.from({ length: count }, (_, index) => {
    const other = toHex(index + 0x1000, { size: 20 });
    const [from, to] = index % 2 ? [account.toLowerCase(), other] : [other, account.toLowerCase()];
    return {
      id: `past-${index + 1}`,
      status: 'confirmed',
      time: 1_700_000_000_000 + index * 3_600_000,
      chainId: '56',
      transactionHash: toHex(index, { size: 32 }),
      toSmartContract: false,
      transaction: {
        from,
        to,
        value: toHex(parseEther(`${index + 1}`)),
        gas: '0x5208',
        gasPrice: '0x12a05f200',
        nonce: toHex(index + 1000),
      },
    };
  });
