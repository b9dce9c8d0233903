import { useEffect, useMemo, useState } from 'react';
import { callbackBaseUrl } from '../client/SDK';
import { useFiatOnRampSDK } from '../flow/FiatOnRampSDKProvider';
import { useSDKMethod } from '../flow/useSDKMethod';
import { usableQuotes } from './quoteFigures';

export const appConfig = { POLLING_INTERVAL: 20_000, POLLING_INTERVAL_HIGHLIGHT: 10_000, POLLING_CYCLES: 3 };

const { POLLING_INTERVAL, POLLING_CYCLES } = appConfig;
const TICK = 1000;

/** Quotes for an amount, fetched anew for each of three rounds. After the last they have expired. */
export function useQuoteRounds(amount: number) {
  const choices = useFiatOnRampSDK();
  const [{ data: reply, error, isFetching }, query] = useSDKMethod(
    'getQuotes',
    choices.selectedRegion?.id,
    choices.selectedPaymentMethodId,
    choices.selectedAsset?.id,
    choices.selectedFiatCurrencyId,
    amount,
    choices.selectedAddress,
    callbackBaseUrl,
  );
  const quotes = useMemo(() => usableQuotes(reply), [reply]);

  // The countdown begins with the first usable quote. `run` tells one countdown from the next.
  const [{ run, elapsed }, setClock] = useState({ run: 0, elapsed: 0 });
  if (!run && quotes.length) setClock({ run: 1, elapsed: 0 });
  const round = Math.floor(elapsed / POLLING_INTERVAL) + 1;
  const hasExpired = round > POLLING_CYCLES;
  const isRunning = run > 0 && !hasExpired && !error;

  useEffect(() => {
    if (!isRunning) return undefined;
    // Timers rest while the app is in the background, and quotes grow old all the same: so the clock is read.
    const start = Date.now();
    let asked = 1;
    const timer = setInterval(() => {
      const now = Math.round(Math.abs(Date.now() - start) / TICK) * TICK;
      const due = Math.floor(now / POLLING_INTERVAL) + 1;
      setClock({ run, elapsed: now });
      if (due > asked && due <= POLLING_CYCLES) query();
      asked = due;
    }, TICK);
    return () => clearInterval(timer);
  }, [isRunning, run, query]);

  return {
    reply,
    quotes,
    error,
    isFetching,
    /** Counted from 1. */
    round,
    /** Milliseconds until the next round or the expiry, while the countdown runs. */
    remaining: isRunning ? POLLING_INTERVAL - (elapsed % POLLING_INTERVAL) : undefined,
    hasExpired,
    restart() {
      setClock({ run: run + 1, elapsed: 0 });
      query();
    },
  };
}
