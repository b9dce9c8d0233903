import { useEffect, useMemo, useState } from 'react';
import { getGasLimit } from 'app/engine/gas';
import type { TransactionData } from 'app/store/slices/transaction';

/** The gas that a transaction needs; missing until the answer for just this transaction and chain is there. */
export function useGasLimit(transaction: TransactionData | undefined, chainId: string): bigint | undefined {
  const { from, to, data } = transaction ?? {};
  const value = transaction?.value?.toString();
  const request = useMemo(
    () => (from && (to || data) ? { chainId, from, to, data, value: value && BigInt(value) } : undefined),
    [chainId, from, to, data, value],
  );
  const [answer, setAnswer] = useState<{ request: typeof request; gas: bigint }>();
  useEffect(() => {
    if (!request) return undefined;
    let isCurrent = true;
    void getGasLimit(request).then(({ gas }) => isCurrent && setAnswer({ request, gas }));
    return () => {
      isCurrent = false;
    };
  }, [request]);
  return answer?.request === request ? answer?.gas : undefined;
}
