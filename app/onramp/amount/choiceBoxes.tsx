import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { TokenSymbolIcon } from 'app/components/UI/TokenLogos/TokenSymbolIcon';
import { strings } from 'app/i18n/strings';
import { space, touchTarget, typography } from 'app/theme/scale';
import type { CryptoCurrency, FiatCurrency, PaymentMethodRecord } from '../client/records';
import { Row } from '../parts/Row';
import { SelectableBox } from '../parts/SelectableBox';
import { getPaymentMethodIcon } from '../payment/knownMethods';

const CurrencyCodeChevron = ({ currency }: { currency?: string }) => (
  <View style={styles.code}>
    <ThemedText bold>{currency}</ThemedText>
    <Icon name="chevron-down" size={18} />
  </View>
);

const Name = ({ children }: { children?: string }) => (
  <ThemedText big bold numberOfLines={1} adjustsFontSizeToFit style={styles.fill}>
    {children}
  </ThemedText>
);

export const AssetChoiceBox = ({ asset, onPress }: { asset?: CryptoCurrency; onPress: () => void }) => (
  <SelectableBox
    thin
    testID="onramp-token"
    label={strings('fiat_on_ramp_aggregator.want_to_buy')}
    onPress={onPress}
  >
    <Row>
      <TokenSymbolIcon medium icon={asset?.logo} symbol={asset?.symbol} />
      <Name>{asset?.name}</Name>
      <CurrencyCodeChevron currency={asset?.symbol} />
    </Row>
  </SelectableBox>
);

interface FiatAmountBoxProps {
  currency?: FiatCurrency;
  amount: string;
  highlighted: boolean;
  highlightedError: boolean;
  onPress: () => void;
  onCurrencyPress: () => void;
}

export const FiatAmountBox = ({ currency, amount, highlighted, ...props }: FiatAmountBoxProps) => (
  <SelectableBox
    label={strings('fiat_on_ramp_aggregator.amount')}
    highlighted={highlighted}
    style={styles.amountBox}
  >
    <Pressable
      testID="onramp-amount"
      accessibilityRole="button"
      onPress={props.onPress}
      style={[styles.half, styles.fill]}
    >
      <ThemedText
        red={props.highlightedError}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={typography.display}
      >
        {currency?.denomSymbol}
        {amount}
      </ThemedText>
    </Pressable>
    <Pressable
      testID="onramp-currency"
      accessibilityRole="button"
      onPress={props.onCurrencyPress}
      style={styles.half}
    >
      <CurrencyCodeChevron currency={currency?.symbol} />
    </Pressable>
  </SelectableBox>
);

export const PaymentMethodChoiceBox = ({
  method,
  onPress,
}: {
  method?: PaymentMethodRecord;
  onPress: () => void;
}) => (
  <SelectableBox
    thin
    testID="onramp-method"
    label={strings('fiat_on_ramp_aggregator.update_payment_method')}
    onPress={onPress}
  >
    <Row>
      <Icon name={getPaymentMethodIcon(method?.id)} size={20} />
      <Name>{method?.name}</Name>
      <Icon name="chevron-right" size={18} />
    </Row>
  </SelectableBox>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  code: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  amountBox: { flexDirection: 'row', gap: 0, padding: 0 },
  half: { minHeight: touchTarget + space.l, justifyContent: 'center', paddingHorizontal: space.l },
});
