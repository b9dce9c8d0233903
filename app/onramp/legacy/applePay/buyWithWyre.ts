/*
 * Carries a Wyre purchase from the system's payment sheet to an order of the app. pay() describes
 * the purchase to the sheet and gives it a callback, which submits the order with the sheet's
 * details as reshaped by paymentObject. buyWithWyre converts the answer and finishes the purchase,
 * stops quietly when the user aborts, and turns an error into a notification, a log entry and an
 * event.
 */
import { anonymous, track } from 'app/analytics/track';
import { AppLogger } from 'app/engine/AppLogger';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { FIAT_ORDER_PROVIDERS, FIAT_ORDER_STATES } from 'app/store/onRampConstants';
import { record, text, type Shape } from 'kit/shape/shapes';
import { toDecimal } from 'kit/units/Decimal';
import { ABORTED, applePayLabels, payInSheet } from '../../applePay/payInSheet';
import { finishPurchase } from '../../orders/finishPurchase';
import { notifyOf } from '../../orders/notifications';
import { layOver } from '../../orders/orderProcessor';
import { messageOf } from '../../parts/messageOf';
import {
  DESTINATION_CURRENCY,
  merchantIdentifier,
  submitOrder,
  WyreException,
  type WyrePurchase,
} from '../providers/wyreApi';
import { wyreOrderToFiatOrder } from '../providers/wyreOrders';

interface WyrePayment extends WyrePurchase {
  chainId: string;
  /** Comes on top of the amount. */
  fee: number;
  /** Of the currency. */
  decimals: number;
}

const word = text();
/**
 * Hands a value on as it came, for parts of the payment whose inner form this code does not need
 * to know.
 */
const untouched: Shape<unknown> = value => value;
const sheetDetails = record({
  billingContact: record({
    name: record({ familyName: word, givenName: word }),
    postalAddress: record({
      street: word,
      city: word,
      state: word,
      postalCode: word,
      country: word,
      ISOCountryCode: word,
      subAdministrativeArea: word,
      subLocality: word,
    }),
  }),
  shippingContact: record({ emailAddress: word, phoneNumber: word }),
  paymentData: untouched,
  paymentMethod: untouched,
  transactionIdentifier: word,
});

/** The sheet's payment in the form that Wyre takes. */
function paymentObject(details: unknown) {
  // The empty fallback keeps the destructuring from throwing when the details cannot be read. What
  // remains in `token` is the payment data and the transaction identifier.
  const { billingContact, shippingContact, paymentMethod, ...token } = sheetDetails(details) ?? {};
  // Only the fields that Wyre calls something else are picked out; postal code, country and the
  // two sub-areas keep their names and pass through in the rest.
  const { street, city, state, ISOCountryCode, ...sameNames } = billingContact?.postalAddress ?? {};
  // The sheet gives the street as one text, so "1 Main St" and "Flat 2" on separate lines become
  // two address lines. A missing street stays undefined.
  const contact = {
    ...sameNames,
    ...billingContact?.name,
    addressLines: street?.split(/\r?\n/),
    administrativeArea: state,
    countryCode: ISOCountryCode,
    locality: city,
  };
  // The sheet is asked for an email, a phone number and billing details but no shipping address,
  // so the shipping contact reuses the billing name and address. The type is written last and
  // replaces one that came with the payment method.
  return {
    billingContact: contact,
    shippingContact: { ...contact, ...shippingContact },
    token: { ...token, paymentMethod: { ...(paymentMethod as object), type: 'debit' } },
  };
}

function pay({ chainId, address, currency, decimals, ...price }: WyrePayment) {
  // Both figures are fixed to the currency's decimals before they are added, so the total matches
  // the lines on the sheet: 100 and 4.5 become "100.00" and "4.50", and the total "104.50".
  const [amount, fee] = [price.amount, price.fee].map(figure => toDecimal(figure).toFixed(decimals));
  const total = toDecimal(amount).plus(fee).toFixed(decimals);
  const labels = applePayLabels(DESTINATION_CURRENCY);
  const line = (label: string, value: string) => ({ label, amount: { currency, value } });
  // In an Apple Pay request the country code is the merchant's, so it does not follow the country
  // that the buyer has chosen.
  const data = {
    countryCode: 'US',
    currencyCode: currency,
    supportedNetworks: ['visa', 'mastercard', 'discover'],
    merchantIdentifier: merchantIdentifier(chainId),
  };
  // The order is submitted for the total with the fee included, which is the sum the user approves
  // in the sheet, not for the amount typed.
  return payInSheet(
    {
      methodData: [{ supportedMethods: ['apple-pay'], data }],
      paymentDetails: {
        displayItems: [line(labels.amount, amount), line(labels.fee, fee)],
        total: line(labels.total, total),
      },
      paymentOptions: {
        requestPayerPhone: true,
        requestPayerEmail: true,
        requestBilling: true,
        merchantCapabilities: ['debit', 'credit'],
      },
    },
    details => submitOrder(chainId, { amount: total, currency, address }, paymentObject(details)),
    'FiatOrders::WyreApplePayPayment',
  );
}

/** The whole purchase from Wyre in the system's payment sheet. A failure is told to the user, never thrown. */
export async function buyWithWyre(navigation: ScreenNavigation, payment: WyrePayment): Promise<void> {
  try {
    const order = await pay(payment);
    // An abort arrives as a returned value, not an error, so closing the sheet leads to no failure
    // notice or event.
    if (order === ABORTED) return;
    // Account and chain are the ones the payment was started with. Reading them from the store now
    // could give others, if the selection changed while the sheet was open.
    finishPurchase(
      navigation,
      layOver({ account: payment.address, network: payment.chainId }, wyreOrderToFiatOrder(order)),
    );
  } catch (error) {
    const reason = messageOf(error);
    // There may be no order at this point, so the notice is built from just a state and a
    // currency. Errors raised by Wyre carry its name in front of the reason; others are shown as
    // they are.
    notifyOf(
      { state: FIAT_ORDER_STATES.FAILED, cryptocurrency: DESTINATION_CURRENCY },
      error instanceof WyreException ? `Wyre: ${reason}` : reason,
    );
    void AppLogger.error(error, 'FiatOrders::WyreApplePayProcessor Error');
    track(
      'ONRAMP_PURCHASE_SUBMISSION_FAILED',
      anonymous({ 'on-ramp_provider': FIAT_ORDER_PROVIDERS.WYRE_APPLE_PAY, failure_reason: reason }),
    );
  }
}
