/*
 * Shows the quotes for the amount in the route and follows a hook that asks for them in rounds
 * until they expire. The hook's state picks what is on screen: the expiry panel, the loading
 * animation, skeletons, the list, or a panel for no providers. Replies are reported to analytics
 * as they come in, and a purchase takes the chosen quote on to the checkout.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Icon } from 'app/components/UI/pictures/Icon';
import { QuotesLoadingAnimation } from 'app/components/UI/status/QuotesLoadingAnimation';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { useTheme } from 'app/theme/theme';
import type { QuoteRecord } from '../client/records';
import { useFiatOnRampSDK } from '../flow/FiatOnRampSDKProvider';
import { FlowStateView } from '../flow/FlowStateView';
import { useOnRampAnalytics } from '../flow/onRampAnalytics';
import { useFlowHeader } from '../flow/useFlowHeader';
import { OnRampErrorPanel } from '../parts/OnRampErrorPanel';
import { OnRampScreenFrame } from '../parts/OnRampScreenFrame';
import { Countdown } from './Countdown';
import { QuoteSkeleton } from './Quote';
import { receivedFigures, selectedFigures } from './quoteFigures';
import { QuoteList } from './QuoteList';
import { useQuoteRounds } from './useQuoteRounds';

const location = 'Quotes Screen';

/** The fourth step: the providers' offers side by side. */
export function GetQuotes({ navigation, route }: ScreenProps<'GetQuotes'>) {
  const { amount, fiatCurrency } = route.params;
  const { colors } = useTheme();
  const { selectedAsset, selectedChainId, selectedPaymentMethodId } = useFiatOnRampSDK();
  const track = useOnRampAnalytics();
  const { reply, quotes, error, isFetching, round, remaining, hasExpired, restart } = useQuoteRounds(amount);
  // Stays true until the animation reports its end, even if the answer is in sooner. Later rounds
  // do not set it again and show skeletons instead.
  const [isLoadingPageShown, setLoadingPageShown] = useState(true);
  useFlowHeader(
    navigation,
    { title: strings('fiat_on_ramp_aggregator.select_a_quote') },
    { location, results_count: quotes.length },
  );

  const trade = {
    currency_source: fiatCurrency?.symbol,
    currency_destination: selectedAsset?.symbol,
    chain_id_destination: selectedChainId,
  };

  // As an effect event it reads the round, the quotes and the trade of the latest render without
  // being run by their changes. `received` is the raw reply, so the quotes with an error can still
  // be found there for the second event.
  const trackReply = useEffectEvent((received: QuoteRecord[]) => {
    if (hasExpired) return;
    track('ONRAMP_QUOTES_RECEIVED', { ...trade, amount, refresh_count: round, ...receivedFigures(quotes) });
    const without = received.filter(quote => quote.error).map(({ provider }) => provider.name);
    if (without.length) track('ONRAMP_QUOTE_ERROR', { ...trade, amount, provider_onramp_list: without });
  });
  // Depends on the identity of the reply, so the re-render of each tick does not report it again,
  // while a new round with equal content is reported.
  useEffect(() => reply && trackReply(reply), [reply]);

  // Serves both the expiry panel and the retry after an error. The loading page is this screen's
  // own state, so it has to be turned on here along with the restart.
  function getNewQuotes() {
    setLoadingPageShown(true);
    restart();
    track('ONRAMP_QUOTES_REQUESTED', {
      ...trade,
      amount,
      payment_method_id: selectedPaymentMethodId,
      location,
    });
  }

  // The whole quote becomes the parameters of the checkout route, while its figures for analytics
  // are worked out against the quotes of the current render.
  function buy(quote: QuoteRecord) {
    navigation.navigate('Checkout', quote);
    track('ONRAMP_PROVIDER_SELECTED', { ...trade, refresh_count: round, ...selectedFigures(quote, quotes) });
  }

  // The order of the cases matters: expiry comes first, so that old quotes leave the screen
  // whatever else is going on. The animation may finish once no request is running or a countdown
  // has begun. The list has the round as its key, which makes React build it anew and drop the
  // choice made in the round before. With 0 or undefined remaining there is no countdown.
  return (
    <FlowStateView error={error} onRetry={getNewQuotes}>
      {hasExpired ? (
        <OnRampErrorPanel
          icon={<Icon name="clock" size={48} color={colors.primary.default} />}
          title={strings('fiat_on_ramp_aggregator.quotes_timeout')}
          description={strings('fiat_on_ramp_aggregator.request_new_quotes')}
          ctaLabel={strings('fiat_on_ramp_aggregator.get_new_quotes')}
          ctaOnPress={getNewQuotes}
        />
      ) : isLoadingPageShown ? (
        <QuotesLoadingAnimation
          title={strings('fiat_on_ramp_aggregator.fetching_quotes')}
          finish={!isFetching || remaining !== undefined}
          onAnimationEnd={() => setLoadingPageShown(false)}
        />
      ) : isFetching || quotes.length ? (
        <>
          <OnRampScreenFrame.Header
            description={strings('fiat_on_ramp_aggregator.buy_from_vetted', {
              ticker: selectedAsset?.symbol ?? '',
            })}
          >
            {remaining ? <Countdown round={round} remaining={remaining} isFetching={isFetching} /> : null}
          </OnRampScreenFrame.Header>
          {isFetching ? (
            <OnRampScreenFrame.Body>
              <QuoteSkeleton />
              <QuoteSkeleton collapsed />
              <QuoteSkeleton collapsed />
            </OnRampScreenFrame.Body>
          ) : (
            <QuoteList key={round} quotes={quotes} onBuy={buy} />
          )}
        </>
      ) : (
        <OnRampErrorPanel
          title={strings('fiat_on_ramp_aggregator.no_providers_available')}
          description={strings('fiat_on_ramp_aggregator.try_different_amount_to_buy_input')}
          ctaOnPress={() => navigation.goBack()}
        />
      )}
    </FlowStateView>
  );
}
