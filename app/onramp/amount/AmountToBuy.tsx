import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type ScrollView } from 'react-native';
import { CaretPillButton } from 'app/components/UI/buttons/CaretPillButton';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { space } from 'app/theme/scale';
import { onBackButton } from 'platform/backButton';
import { useFiatOnRampSDK } from '../flow/FiatOnRampSDKProvider';
import { FlowStateView } from '../flow/FlowStateView';
import { useOnRampAnalytics } from '../flow/onRampAnalytics';
import { useFlowHeader } from '../flow/useFlowHeader';
import { AccountSelectorPill } from '../parts/AccountPill';
import { Flag } from '../parts/Flag';
import { NothingOffered } from '../parts/NothingOffered';
import { OnRampScreenFrame } from '../parts/OnRampScreenFrame';
import { PlaceholderBar } from '../parts/placeholders';
import { Row } from '../parts/Row';
import { SelectableBox } from '../parts/SelectableBox';
import { AssetChoiceBox, FiatAmountBox, PaymentMethodChoiceBox } from './choiceBoxes';
import { KeypadPanel, type Amount } from './KeypadPanel';
import { limitProblem } from './limitProblem';
import { OfferSheets } from './OfferSheets';
import { useOffer } from './useOffer';

const location = 'Amount to Buy Screen';
const ZERO: Amount = { value: '0', valueAsNumber: 0 };

/** The third step: what to buy, and for how much. */
export function AmountToBuy({ navigation }: ScreenProps) {
  const { selectedRegion, selectedChainId } = useFiatOnRampSDK();
  const track = useOnRampAnalytics();
  const offer = useOffer();
  const { fiat, token, method, limits } = offer;
  const [amount, setAmount] = useState(ZERO);
  const [open, setOpen] = useState<'keypad' | 'token' | 'currency' | 'method' | 'region'>();
  const [keypadHeight, setKeypadHeight] = useState(0);
  const body = useRef<ScrollView>(null);
  const close = () => setOpen(undefined);
  const isTyping = open === 'keypad';
  const problem = limitProblem(amount.valueAsNumber, limits, fiat?.denomSymbol);
  useFlowHeader(navigation, { title: strings('fiat_on_ramp_aggregator.amount_to_buy') }, { location });

  useEffect(() => {
    if (!isTyping) return undefined;
    return onBackButton(() => {
      setOpen(undefined);
      return true;
    });
  }, [isTyping]);

  function getQuotes() {
    navigation.navigate('GetQuotes', { amount: amount.valueAsNumber, fiatCurrency: fiat });
    track('ONRAMP_QUOTES_REQUESTED', {
      currency_source: fiat?.symbol,
      currency_destination: token?.symbol,
      payment_method_id: method?.id,
      chain_id_destination: selectedChainId,
      amount: amount.valueAsNumber,
      location,
    });
  }

  // On a small phone the keypad leaves little room, and the amount has to stay in it.
  const showAmount = () => isTyping && body.current?.scrollToEnd();

  const form = (
    <>
      <OnRampScreenFrame.Body ref={body} onLayout={showAmount} onContentSizeChange={showAmount}>
        <Pressable accessible={false} tabIndex={-1} onPress={close} style={styles.backdrop} />
        <Row>
          <AccountSelectorPill />
          <CaretPillButton
            testID="onramp-flag"
            accessibilityLabel={selectedRegion?.name}
            onPress={() => setOpen('region')}
          >
            <Flag emoji={selectedRegion?.emoji} size={18} />
          </CaretPillButton>
        </Row>
        <AssetChoiceBox asset={token} onPress={() => setOpen('token')} />
        <View>
          <FiatAmountBox
            currency={fiat}
            amount={amount.value}
            highlighted={isTyping}
            highlightedError={!!problem}
            onPress={() => setOpen('keypad')}
            onCurrencyPress={() => setOpen('currency')}
          />
          {problem ? (
            <ThemedText small red testID="onramp-limit" style={styles.problem}>
              {problem}
            </ThemedText>
          ) : null}
        </View>
      </OnRampScreenFrame.Body>
      {isTyping ? (
        <View style={{ height: keypadHeight }} />
      ) : (
        <OnRampScreenFrame.Footer>
          <PaymentMethodChoiceBox method={method} onPress={() => setOpen('method')} />
          <ThemedButton
            type="confirm"
            testID="onramp-get-quotes"
            disabled={!!problem || amount.valueAsNumber <= 0}
            onPress={getQuotes}
          >
            {strings('fiat_on_ramp_aggregator.get_quotes')}
          </ThemedButton>
        </OnRampScreenFrame.Footer>
      )}
      <KeypadPanel
        isOpen={isTyping}
        currency={fiat}
        quickAmounts={limits?.quickAmounts}
        value={amount.value}
        onChange={setAmount}
        onDone={close}
        onHeight={setKeypadHeight}
      />
    </>
  );

  return (
    <>
      <FlowStateView
        error={offer.error}
        onRetry={offer.retry}
        placeholder={offer.isLoading && <FormPlaceholder />}
      >
        {offer.isEmpty ? <NothingOffered onChangeRegion={() => setOpen('region')} /> : form}
      </FlowStateView>
      <OfferSheets
        offer={offer}
        open={isTyping ? undefined : open}
        close={close}
        onNewTerms={() => setAmount(ZERO)}
        location={location}
      />
    </>
  );
}

const FormPlaceholder = () => (
  <>
    <Row>
      <PlaceholderBar width="65%" height={40} />
      <PlaceholderBar width="20%" height={40} />
    </Row>
    {[1, 2].map(key => (
      <View key={key} style={styles.waiting}>
        <PlaceholderBar width="30%" />
        <SelectableBox>
          <PlaceholderBar width="50%" height={28} />
        </SelectableBox>
      </View>
    ))}
  </>
);

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  problem: { marginTop: space.s },
  waiting: { gap: space.s, marginTop: space.xs },
});
