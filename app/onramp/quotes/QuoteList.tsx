import { useState } from 'react';
import { Animated } from 'react-native';
import type { ProviderRecord, QuoteRecord } from '../client/records';
import { useOnRampAnalytics } from '../flow/onRampAnalytics';
import { OnRampScreenFrame } from '../parts/OnRampScreenFrame';
import { Rule } from '../parts/Row';
import { ProviderDetailsModal } from './ProviderDetailsModal';
import { Quote } from './Quote';

/** The quotes of one round, with the best one open. What the user opened ends with the round. */
export function QuoteList({ quotes, onBuy }: { quotes: QuoteRecord[]; onBuy: (quote: QuoteRecord) => void }) {
  const track = useOnRampAnalytics();
  const [highlighted, setHighlighted] = useState(0);
  const [details, setDetails] = useState<{ provider: ProviderRecord; isVisible: boolean }>();
  const [scrolled] = useState(() => new Animated.Value(0));

  function showInfo(provider: ProviderRecord) {
    setDetails({ provider, isVisible: true });
    track('ONRAMP_PROVIDER_DETAILS_VIEWED', { provider_onramp: provider.name });
  }

  return (
    <>
      <Animated.View
        style={{
          opacity: scrolled.interpolate({ inputRange: [0, 50], outputRange: [0, 1], extrapolate: 'clamp' }),
        }}
      >
        <Rule />
      </Animated.View>
      <OnRampScreenFrame.Body
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => scrolled.setValue(nativeEvent.contentOffset.y)}
      >
        {quotes.map((quote, place) => (
          <Quote
            key={place}
            quote={quote}
            highlighted={place === highlighted}
            onPress={() => setHighlighted(place)}
            onPressBuy={() => onBuy(quote)}
            showInfo={() => showInfo(quote.provider)}
          />
        ))}
      </OnRampScreenFrame.Body>
      {details && (
        <ProviderDetailsModal {...details} dismiss={() => setDetails({ ...details, isVisible: false })} />
      )}
    </>
  );
}
