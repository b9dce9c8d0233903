import { useEffect, useState } from 'react';
import { AppLogger } from 'app/engine/AppLogger';
import { useRemote } from 'app/service/remote/useRemote';
import { getOrderQuotation, getRates, type WyrePurchase, type WyreQuotation } from '../providers/wyreApi';

/** For each pair, such as "EURETH", the rates by currency code. Empty until they have come, and after a failure. */
export function useWyreRates(chainId: string, pairs: string[]) {
  const { data: rates } = useRemote(['wyre rates', chainId], () =>
    getRates(chainId).catch(
      (error: unknown) =>
        void AppLogger.error(error, 'FiatOrders::WyreAppleyPay error while fetching wyre rates'),
    ),
  );
  if (!rates) return [];
  return pairs.map(pair => {
    const half = pair.slice(pair.length / 2);
    return pair === half + half ? { [half]: 1 } : rates[pair];
  });
}

const TYPING_PAUSE = 1000;

/** Wyre's price for a purchase, asked once the typing has paused. Without a purchase nothing is asked. */
export function useWyreOrderQuotation(chainId: string, purchase?: WyrePurchase & { country: string }) {
  const question = purchase && JSON.stringify([chainId, purchase]);
  const [answer, setAnswer] = useState<{ question: string; quotation?: WyreQuotation }>();

  useEffect(() => {
    if (!question) return undefined;
    const request = new AbortController();
    const take = (quotation?: WyreQuotation) => request.signal.aborted || setAnswer({ question, quotation });
    const timer = setTimeout(() => {
      const [chain, asked] = JSON.parse(question) as [string, WyrePurchase];
      getOrderQuotation(chain, asked, request.signal).then(take, () => take());
    }, TYPING_PAUSE);
    return () => {
      clearTimeout(timer);
      request.abort();
      setAnswer(undefined);
    };
  }, [question]);

  const current = answer?.question === question ? answer : undefined;
  return [!!question && !current, current?.quotation] as const;
}
