import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import { trackErrorAsAnalytics } from 'app/analytics/EventTracking';
import { trackAnonymously } from 'app/analytics/track';
import { useHeader } from 'app/components/hooks/useHeader';
import { getSwapsQuotesNavbar } from 'app/components/UI/headers/flowNavbarOptions';
import { Engine } from 'app/engine/Engine';
import { getFetchParams } from 'app/engine/swaps';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import type { ThemeColors } from 'app/theme/theme';
import { swapsStateSelector } from '../parts/swapsStateSelector';
import { useSwapsTokenBalance } from '../parts/useSwapsTokenBalance';
import { readOffer } from '../trade/readOffer';
import { tradeParams } from '../trade/swapEvents';
import type { Trade } from '../trade/Trade';
import { BestQuote } from './BestQuote';
import { QuotesError } from './QuotesError';
import { SwapsLoadingAnimation } from './SwapsLoadingAnimation';
import type { SwapPlan } from './useSwap';

interface QuoteRunProps extends Pick<SwapPlan, 'ownLimit' | 'hasLeft' | 'onDone' | 'onRetry'> {
  /** Another trade needs another run. */
  trade: Trade;
  navigation: ScreenNavigation;
}

/** One request for quotes, from the waiting page until they are taken, fail or expire. */
export function QuoteRun({ trade, navigation, ...swap }: QuoteRunProps) {
  const swaps = useSelector(swapsStateSelector);
  const holding = useSwapsTokenBalance(trade.sourceToken);
  const params = tradeParams(trade, holding.balance);
  const [request] = useState(() => ({ requestedTrade: params, quoteBegin: Date.now() }));
  // Until this run has begun, the controller's state is that of the one before.
  const [phase, setPhase] = useState<'new' | 'waiting' | 'shown'>('new');
  const offer = phase === 'new' ? undefined : readOffer(swaps, trade);
  const errorKey = phase === 'new' ? null : swaps.error.key;

  const begin = useEffectEvent(() => {
    const fetchParams = getFetchParams(trade);
    void Engine.context.SwapsController.startFetchAndSetQuotes(fetchParams, fetchParams.metaData);
    trackAnonymously('QUOTES_REQUESTED', params);
    setPhase('waiting');
  });
  useEffect(() => {
    begin();
    return () => Engine.context.SwapsController.stopPollingAndResetState();
  }, []);

  const reportError = useEffectEvent((key: string) => {
    const details = { ...params, slippage: trade.slippage };
    if (key === 'quotes-expired') trackAnonymously('QUOTES_TIMED_OUT', { ...details, gas_fees: '' });
    else if (key === 'quotes-not-available') trackAnonymously('NO_QUOTES_AVAILABLE', details);
    else trackErrorAsAnalytics(`Swaps: ${key}`, swaps.error.description ?? undefined);
  });
  useEffect(() => {
    if (errorKey) reportError(errorKey);
  }, [errorKey]);

  const hasAnswer = !!(offer ?? errorKey);
  useHeader(
    navigation,
    useCallback(
      (colors: ThemeColors) =>
        getSwapsQuotesNavbar(navigation, { params: { ...request, selectedQuote: hasAnswer } }, colors),
      [navigation, request, hasAnswer],
    ),
  );

  if (phase === 'shown' && errorKey)
    return (
      <QuotesError
        errorKey={errorKey}
        onPress={errorKey === 'quotes-expired' ? swap.onRetry : () => navigation.goBack()}
      />
    );
  if (phase === 'shown' && offer)
    return <BestQuote {...swap} trade={trade} offer={offer} holding={holding} />;
  return (
    <SwapsLoadingAnimation
      headPan={false}
      aggregatorMetadata={swaps.aggregatorMetadata}
      finish={hasAnswer}
      onAnimationEnd={() => setPhase('shown')}
    />
  );
}
