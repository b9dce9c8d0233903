/*
 * Maps an order's state to a header with a picture, a title and a sentence. Completed orders have
 * their own header, failed and cancelled ones share another, and any other state is presented as
 * still processing. The result depends only on the props, the theme and the translations; no state
 * is kept here.
 */
import { Icon } from 'app/components/UI/pictures/Icon';
import { SpinnerRing } from 'app/components/UI/status/SpinnerRing';
import { strings } from 'app/i18n/strings';
import { TransactionPicture } from 'app/images/TransactionPicture';
import { FIAT_ORDER_STATES } from 'app/store/onRampConstants';
import { useTheme } from 'app/theme/theme';
import { OnRampScreenFrame } from '../parts/OnRampScreenFrame';

interface OrderStageProps {
  /**
   * A plain string rather than a union, so a value outside FIAT_ORDER_STATES is possible and ends
   * in the default case.
   */
  stage: string;
  /** The payment method's name. */
  paymentType?: string;
  cryptocurrency?: string;
  providerName?: string;
}

const { Header } = OnRampScreenFrame;

/** Where an order stands, in a picture and a sentence. */
export function OrderStage({ stage, paymentType, cryptocurrency, providerName }: OrderStageProps) {
  const { colors } = useTheme();
  switch (stage) {
    // The sentence is joined from three translated pieces. A missing or empty token name is
    // replaced by the general word, so no gap is left in the middle.
    case FIAT_ORDER_STATES.COMPLETED:
      return (
        <Header
          title={strings('fiat_on_ramp_aggregator.order_details.successful')}
          description={[
            strings('fiat_on_ramp_aggregator.order_details.your'),
            cryptocurrency || strings('fiat_on_ramp_aggregator.order_details.crypto'),
            strings('fiat_on_ramp_aggregator.order_details.available_in_account'),
          ].join(' ')}
        >
          <Icon name="check-circle" size={36} color={colors.success.default} />
        </Header>
      );
    // Both endings share the picture and the description; only the title tells them apart, and the
    // cancelled one comes from a different group of texts.
    case FIAT_ORDER_STATES.FAILED:
    case FIAT_ORDER_STATES.CANCELLED:
      return (
        <Header
          title={strings(
            stage === FIAT_ORDER_STATES.FAILED
              ? 'fiat_on_ramp_aggregator.order_details.failed'
              : 'fiat_on_ramp.cancelled',
          )}
          description={strings('fiat_on_ramp_aggregator.order_details.failed_description', {
            provider: providerName || strings('fiat_on_ramp_aggregator.order_details.the_provider'),
          })}
        >
          <TransactionPicture name="received" failed size={36} />
        </Header>
      );
    // The match is case-sensitive: a method named "Credit Card" gets the card description, while
    // any name without "Credit", or no name at all, gets the bank one.
    default:
      return (
        <Header
          title={strings('fiat_on_ramp_aggregator.order_details.processing')}
          description={strings(
            paymentType?.includes('Credit')
              ? 'fiat_on_ramp_aggregator.order_details.processing_card_description'
              : 'fiat_on_ramp_aggregator.order_details.processing_bank_description',
          )}
        >
          <SpinnerRing />
        </Header>
      );
  }
}
