import { Pressable, StyleSheet, View } from 'react-native';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { FadeIn } from 'app/components/UI/layout/FadeIn';
import { Icon } from 'app/components/UI/pictures/Icon';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { toDecimal, type Decimal } from 'kit/units/Decimal';
import { ApplePayQuoteButton } from '../applePay/ApplePayQuoteButton';
import type { QuoteRecord } from '../client/records';
import { fiatText, tokenAmountText } from '../parts/amountTexts';
import { PlaceholderBar } from '../parts/placeholders';
import { Row } from '../parts/Row';
import { SelectableBox } from '../parts/SelectableBox';
import { ProviderLogo } from './ProviderLogo';

interface QuoteProps {
  quote: QuoteRecord;
  /** Only this card shows its fees and its button. */
  highlighted: boolean;
  onPress: () => void;
  onPressBuy: () => void;
  showInfo: () => void;
}

/** One provider's offer. */
export function Quote({ quote, highlighted, onPress, onPressBuy, showInfo }: QuoteProps) {
  const { colors } = useTheme();
  const { provider, fiat, crypto, amountIn = 0, amountOut = 0, networkFee = 0, providerFee = 0 } = quote;
  const fees = toDecimal(networkFee).plus(providerFee);
  const money = (amount: Decimal | number, blank = ' ') =>
    `${fiat?.denomSymbol ?? ''}${blank}${fiatText(amount, fiat?.symbol, fiat?.decimals)}`;

  const who = (
    <>
      <ProviderLogo provider={provider} />
      <Icon name="info" size={16} color={colors.icon.alternative} />
    </>
  );

  return (
    <SelectableBox testID="quote" thin highlighted={highlighted} onPress={highlighted ? undefined : onPress}>
      <Row>
        {highlighted ? (
          <Pressable
            testID="quote-info"
            accessibilityRole="button"
            hitSlop={space.s}
            onPress={showInfo}
            style={styles.who}
          >
            {who}
          </Pressable>
        ) : (
          <View style={styles.who}>{who}</View>
        )}
        <ThemedText big bold right>
          {tokenAmountText(amountOut, crypto?.decimals)} {crypto?.symbol}
        </ThemedText>
      </Row>
      <Line
        label={`${strings('fiat_on_ramp_aggregator.price')} ${fiat?.symbol ?? ''}`}
        value={`≈ ${money(toDecimal(amountIn).minus(fees))}`}
      />
      {highlighted ? (
        <FadeIn>
          <Line label={strings('fiat_on_ramp_aggregator.total_fees')} value={money(fees)} />
          <Line isPart label={strings('fiat_on_ramp_aggregator.processing_fee')} value={money(providerFee)} />
          <Line isPart label={strings('fiat_on_ramp_aggregator.network_fee')} value={money(networkFee, '')} />
          <Line label={strings('fiat_on_ramp_aggregator.total')} value={money(amountIn)} />
          <View style={styles.buy}>
            {quote.paymentMethod?.isApplePay ? (
              <ApplePayQuoteButton quote={quote} label={strings('fiat_on_ramp_aggregator.pay_with')} />
            ) : (
              <ThemedButton type="blue" testID="quote-buy" onPress={onPressBuy}>
                {strings('fiat_on_ramp_aggregator.buy_with', { provider: provider.name })}
              </ThemedButton>
            )}
          </View>
        </FadeIn>
      ) : null}
    </SelectableBox>
  );
}

const Line = ({ label, value, isPart }: { label: string; value: string; isPart?: boolean }) => (
  <Row style={isPart && styles.part}>
    <ThemedText small={isPart} grey={isPart}>
      {label}
    </ThemedText>
    <ThemedText small={isPart} grey={isPart} right>
      {value}
    </ThemedText>
  </Row>
);

export const QuoteSkeleton = ({ collapsed }: { collapsed?: boolean }) => (
  <SelectableBox style={styles.skeleton}>
    <PlaceholderBar width="75%" height={22} />
    <PlaceholderBar width="50%" />
    {(collapsed ? [] : [1, 2, 3]).map(key => (
      <Row key={key}>
        <PlaceholderBar width="50%" />
        <PlaceholderBar width="20%" />
      </Row>
    ))}
  </SelectableBox>
);

const styles = StyleSheet.create({
  who: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: 32, flexShrink: 1 },
  part: { paddingLeft: space.m },
  buy: { marginTop: space.m, marginBottom: space.xs },
  skeleton: { gap: space.l },
});
