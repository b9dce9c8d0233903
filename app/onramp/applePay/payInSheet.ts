import { lockSuspension } from 'app/access/lockSuspension';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { PaymentRequest, type PaymentRequestInfo } from 'platform/paymentRequest';
import { messageOf } from '../parts/messageOf';

/** The user closed the sheet. */
export const ABORTED = 'ABORTED';

/** The lines of the sheet. */
export const applePayLabels = (currency = '') => ({
  amount: strings('fiat_on_ramp.wyre_purchase', { currency }),
  fee: strings('fiat_on_ramp.Fee'),
  total: strings('fiat_on_ramp.wyre_total_label'),
});

/**
 * Shows the system's payment sheet and hands the payment to `submit`, which fails when the provider refuses it. The
 * wallet does not lock meanwhile. `place` begins the message under which a failure is logged.
 */
export function payInSheet<Order>(
  { methodData, paymentDetails, paymentOptions }: PaymentRequestInfo,
  submit: (details: unknown) => Promise<Order>,
  place: string,
): Promise<Order | typeof ABORTED> {
  return lockSuspension.during(async () => {
    const request = new PaymentRequest(methodData, paymentDetails, paymentOptions);
    let response: Awaited<ReturnType<typeof request.show>>;
    try {
      response = await request.show();
      if (!response) throw new Error('Payment Request Failed: empty apple pay response');
      const order = await submit(response.details);
      response.complete('success');
      return order;
    } catch (error) {
      // After the payment has been submitted, an abort means a timed-out request, which must be shown to the user.
      if (!response && messageOf(error).includes('AbortError')) return ABORTED;
      response?.complete('fail');
      await request.abort().catch(() => undefined);
      void AppLogger.error(error, `${place} error while creating order`);
      throw error;
    }
  });
}
