/*
 * Turns payment methods into cards and tells the caller and analytics about a new choice. The
 * selection itself lives with the caller: a tap calls `onSelect`, and the highlight moves once the
 * new id comes back as a prop.
 */
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { typography } from 'app/theme/scale';
import type { PaymentMethodRecord } from '../client/records';
import { useOnRampAnalytics } from '../flow/onRampAnalytics';
import { knownMethod } from './knownMethods';
import { PaymentMethodCard } from './PaymentMethodCard';

export interface PaymentMethodListProps {
  paymentMethods?: PaymentMethodRecord[];
  selectedPaymentMethodId?: string;
  onSelect: (id: string) => void;
  /** Without it the selected card cannot be pressed. */
  onSelectedPress?: () => void;
  /** The screen, for analytics. */
  location: string;
}

/** A card for each method, and under them what is worth knowing about the selected one. */
export function PaymentMethodList(props: PaymentMethodListProps) {
  const { paymentMethods, selectedPaymentMethodId, onSelect, onSelectedPress, location } = props;
  const track = useOnRampAnalytics();
  // A missing or unknown id gives the default card entry, which has no note, so nothing stands
  // under the list then.
  const { note } = knownMethod(selectedPaymentMethodId);

  function select(id: string) {
    onSelect(id);
    track('ONRAMP_PAYMENT_METHOD_SELECTED', { payment_method_id: id, location });
  }

  return (
    <>
      {paymentMethods?.map(method => {
        // The selected card gets `onSelectedPress` in place of `select`, so pressing it again is
        // not tracked as another selection.
        const isSelected = method.id === selectedPaymentMethodId;
        return (
          <PaymentMethodCard
            key={method.id}
            method={method}
            highlighted={isSelected}
            onPress={isSelected ? onSelectedPress : () => select(method.id)}
          />
        );
      })}
      {note ? (
        <ThemedText centered grey style={typography.caption}>
          {strings(note)}
        </ThemedText>
      ) : null}
    </>
  );
}
