import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Icon } from 'app/components/UI/pictures/Icon';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { renderFromTokenMinimalUnit } from 'app/engine/numbers';
import { strings } from 'app/i18n/strings';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { Quote } from 'kit/swaps/Quote';
import { toDecimal } from 'kit/units/Decimal';
import { animateNextLayout } from 'platform/animation';
import { useMoney } from '../parts/money';
import { swapsStateSelector } from '../parts/swapsStateSelector';
import type { Offer, Trade } from '../trade/Trade';
import { QuoteDetails } from './QuoteDetails';

interface QuoteListSheetProps {
  isVisible: boolean;
  toggleModal: () => void;
  trade: Trade;
  offer: Offer;
}

/** All quotes beside the best one, and the details of each. It only shows them: the best one is always taken. */
export function QuoteListSheet({ isVisible, toggleModal, trade, offer }: QuoteListSheetProps) {
  const { colors } = useTheme();
  const { coins, fiat } = useMoney();
  const { quoteValues } = useSelector(swapsStateSelector);
  const [opened, setOpened] = useState<Quote>();
  const detailed = offer.quotes.find(quote => quote === opened);
  const { decimals, symbol } = trade.destinationToken;

  function show(quote?: Quote) {
    animateNextLayout();
    setOpened(quote);
  }
  const worth = (amount: string) => fiat(amount) ?? coins(amount);
  const behindBest = (quote: Quote) =>
    offer.showOverallValue
      ? worth(
          toDecimal(offer.values.overallValueOfQuote)
            .minus(quoteValues[quote.aggregator].overallValueOfQuote)
            .toFixed(),
        )
      : renderFromTokenMinimalUnit(
          BigInt(offer.quote.destinationAmount) - BigInt(quote.destinationAmount),
          decimals,
        );

  const row = (quote: Quote) => {
    const isBest = quote === offer.quote;
    return (
      <Pressable
        key={quote.aggregator}
        testID="quote-row"
        accessibilityRole="button"
        onPress={() => show(quote)}
        style={[styles.row, isBest && { backgroundColor: colors.primary.muted }]}
      >
        <ThemedText bold={isBest} style={styles.wide}>
          {`~${renderFromTokenMinimalUnit(quote.destinationAmount, decimals)}`}
        </ThemedText>
        <ThemedText bold={isBest} style={styles.column}>
          {worth(quoteValues[quote.aggregator].ethFee)}
        </ThemedText>
        <ThemedText right bold={isBest} red={!isBest} style={styles.column}>
          {!isBest ? `-${behindBest(quote)}` : offer.showOverallValue ? strings('swaps.best') : ' - '}
        </ThemedText>
        <Icon name="chevron-forward" size={ARROW} color={colors.icon.alternative} />
      </Pressable>
    );
  };

  return (
    <BottomSheet
      testID="quote-list"
      isVisible={isVisible}
      onClose={toggleModal}
      onBack={detailed && (() => show())}
      onHidden={() => setOpened(undefined)}
      title={detailed ? undefined : strings('swaps.quotes_overview')}
    >
      {detailed ? (
        <QuoteDetails
          trade={trade}
          quote={detailed}
          values={quoteValues[detailed.aggregator]}
          onBack={() => show()}
        />
      ) : (
        <ScrollView contentContainerStyle={styles.list}>
          <View style={[styles.row, styles.heads]}>
            <ThemedText
              small
              grey
              style={styles.wide}
            >{`${symbol}\n${strings('swaps.receiving')}`}</ThemedText>
            <ThemedText small grey style={styles.column}>
              {strings('swaps.estimated_gas_fee')}
            </ThemedText>
            <ThemedText small grey right style={styles.column}>
              {strings('swaps.overall_value')}
            </ThemedText>
            <View style={{ width: ARROW }} />
          </View>
          {offer.quotes.map(row)}
        </ScrollView>
      )}
    </BottomSheet>
  );
}

const ARROW = 16;

const styles = StyleSheet.create({
  list: { paddingHorizontal: space.m },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 52,
    paddingHorizontal: space.m,
    borderRadius: radius.m,
  },
  heads: { alignItems: 'flex-end', paddingBottom: space.xs },
  wide: { flex: 3, minWidth: 0 },
  column: { flex: 2, minWidth: 0 },
});
