/*
 * Loads the payment methods and shows them as a list, with a button that leads on to the amount.
 * The hook supplies the query, the filtered methods and the valid selection; a tap writes the new
 * id to the shared flow state, from which the hook derives the selection again. If no method is
 * left, the user is sent back to change the region.
 */
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { useFiatOnRampSDK } from '../flow/FiatOnRampSDKProvider';
import { FlowStateView } from '../flow/FlowStateView';
import { useFlowHeader } from '../flow/useFlowHeader';
import { NothingOffered } from '../parts/NothingOffered';
import { OnRampScreenFrame } from '../parts/OnRampScreenFrame';
import { PlaceholderBar, PlaceholderIcon } from '../parts/placeholders';
import { Row } from '../parts/Row';
import { SelectableBox } from '../parts/SelectableBox';
import { PaymentMethodList } from './PaymentMethodList';
import { usePaymentMethods } from './usePaymentMethods';

const location = 'Payment Method Screen';

/**
 * Three cards in the rough shape of a method. They depend on no props or state, so one set is
 * built for good.
 */
const placeholders = [1, 2, 3].map(key => (
  <SelectableBox key={key}>
    <Row style={{ justifyContent: 'flex-start' }}>
      <PlaceholderIcon />
      <PlaceholderBar width="60%" />
    </Row>
  </SelectableBox>
));

/** The second step: how to pay. */
export function PaymentMethod({ navigation }: ScreenProps) {
  const { setSelectedPaymentMethodId } = useFiatOnRampSDK();
  const { query, methods, selected } = usePaymentMethods();
  const [{ error, isFetching }, retry] = query;
  useFlowHeader(
    navigation,
    { title: strings('fiat_on_ramp_aggregator.payment_method.payment_method') },
    { location },
  );

  // `methods` is undefined until there is an answer, so the message about nothing on offer needs a
  // list that is really empty. That can also happen when Apple Pay was the one method offered and
  // this phone does not have it.
  return (
    <FlowStateView error={error} onRetry={retry} placeholder={isFetching && placeholders}>
      {methods?.length === 0 ? (
        <NothingOffered onChangeRegion={() => navigation.goBack()} />
      ) : (
        <>
          <OnRampScreenFrame.Body>
            <PaymentMethodList
              paymentMethods={methods}
              selectedPaymentMethodId={selected?.id}
              onSelect={setSelectedPaymentMethodId}
              location={location}
            />
          </OnRampScreenFrame.Body>
          <OnRampScreenFrame.Footer>
            <ThemedButton
              type="confirm"
              testID="onramp-method-continue"
              disabled={!selected}
              onPress={() => navigation.navigate('AmountToBuy')}
            >
              {strings('fiat_on_ramp_aggregator.payment_method.continue_to_amount')}
            </ThemedButton>
          </OnRampScreenFrame.Footer>
        </>
      )}
    </FlowStateView>
  );
}
