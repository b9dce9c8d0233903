import { useEffect, useMemo, useState } from 'react';
import { getGasLimit, type GasNeed } from 'app/engine/gas';
import type { TransactionData } from 'app/store/slices/transaction';
import { sleep } from 'kit/controllers/sleep';

const PAUSE = 3000;

/**
 * The gas that a transaction needs; missing until the answer for just this transaction and chain is there. Until
 * the node expects it to succeed, it is asked again.
 */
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
    const ask = async () => {
      while (isCurrent) {
        const need = await getGasLimit(request);
        if (isCurrent) setAnswer({ request, need });
        // What would fail may only wait for another transaction.
        if (!need.failure && !need.wouldRevert) return;
        await sleep(PAUSE);
      }
    };
    void ask();
    return () => {
      isCurrent = false;
    };
  }, [request]);
  return answer?.request === request ? answer?.need : undefined;
}
