import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View, type TextInput } from 'react-native';
import { useSelector } from 'react-redux';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { ErrorMessage } from 'app/components/UI/status/ErrorMessage';
import { getCurrencySymbol } from 'app/engine/numbers';
import { amountProblem } from 'app/engine/readAmount';
import { strings } from 'app/i18n/strings';
import { afterInteractions } from 'app/navigation/afterInteractions';
import { chainIdSelector, selectedAddressSelector } from 'app/store/slices/engine';
import type { AssetRecord } from 'app/store/slices/transaction';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { renderWorth, switchUnit, unitsOf, type AmountEntry } from '../amount/amountEntry';
import { AmountField } from '../amount/AmountField';
import { useAmountEntry } from '../amount/useAmountEntry';
import { renderBalance, symbolOf } from '../transfer/renderAmount';
import { usePrices } from '../usePrices';
import { buildRequest, type FinishedRequest } from './buildRequest';

interface Props {
  asset: AssetRecord;
  onRequest: (request: FinishedRequest) => void;
}

/** How much is asked for, in the asset or, where it has a price, in the user's currency. */
export function RequestAmountStep({ asset, onRequest }: Props) {
  const { colors } = useTheme();
  const payee = useSelector(selectedAddressSelector);
  const chainId = useSelector(chainIdSelector);
  const price = usePrices()(asset);
  const { entry, setEntry } = useAmountEntry(price);
  const [showError, setShowError] = useState(false);
  const input = useRef<TextInput>(null);
  useEffect(() => afterInteractions(() => input.current?.focus()), []);

  const units = unitsOf(entry, asset, price, Infinity);
  const fiat = entry.inFiat ? price : undefined;
  const change = (next: AmountEntry) => {
    setEntry(next);
    setShowError(false);
    input.current?.focus();
  };
  const type = (text: string) => change({ text: text === '0' ? '' : text, inFiat: entry.inFiat });
  const next = () => {
    const request = buildRequest(asset, units, payee, chainId);
    if (request) onRequest(request);
    else setShowError(true);
  };

  return (
    <MenuPage
      testID="request-amount-screen"
      footer={
        <View style={styles.buttons}>
          <ThemedButton type="normal" onPress={() => type('')} containerStyle={styles.button}>
            {strings('payment_request.reset')}
          </ThemedButton>
          <ThemedButton type="blue" disabled={!entry.text} onPress={next} containerStyle={styles.button}>
            {strings('payment_request.next')}
          </ThemedButton>
        </View>
      }
    >
      <Text
        accessibilityRole="header"
        style={[typography.heading, styles.title, { color: colors.text.default }]}
      >
        {strings('payment_request.enter_amount')}
      </Text>
      <AmountField
        inputRef={input}
        testID="request-amount-input"
        placeholder={strings('payment_request.amount_placeholder')}
        text={entry.text}
        currencySymbol={fiat && getCurrencySymbol(fiat.currency)}
        unit={fiat ? fiat.currency.toUpperCase() : symbolOf(asset)}
        conversion={
          price && (fiat ? renderBalance(units ?? 0n, asset) : renderWorth(units ?? 0n, asset, price))
        }
        onChange={type}
        onSwitch={() => price && change(switchUnit(entry, asset, price))}
        onSubmit={next}
      />
      {showError ? (
        <View accessibilityLiveRegion="polite">
          <ErrorMessage errorMessage={strings(amountProblem(entry.text, 'payment_request.request_error'))} />
        </View>
      ) : null}
    </MenuPage>
  );
}

const styles = StyleSheet.create({
  title: { textAlign: 'center', marginTop: space.l },
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1 },
});
