import { useEffect, useMemo, useState } from 'react';
import { getGasLimit, type GasNeed } from 'app/engine/gas';
import type { TransactionData } from 'app/store/slices/transaction';

/** The gas that a transaction needs; missing until the answer for just this transaction and chain is there. */
export function useGasLimit(transaction: TransactionData | undefined, chainId: string): GasNeed | undefined {
  const { from, to, data } = transaction ?? {};
  const value = transaction?.value?.toString();
  const request = useMemo(
    () => (from && (to || data) ? { chainId, from, to, data, value: value && BigInt(value) } : undefined),
    [chainId, from, to, data, value],
  );
  const [answer, setAnswer] = useState<{ request: typeof request; need: GasNeed }>();
  useEffect(() => {
    if (!request) return undefined;
    let isCurrent = true;
    void getGasLimit(request).then(need => isCurrent && setAnswer({ request, need }));
    return () => {
      isCurrent = false;
    };
  }, [request]);
  return answer?.request === request ? answer?.need : undefined;
}
