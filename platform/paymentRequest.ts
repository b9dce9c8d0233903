/** What a payment sheet is built from, in the forms of the W3C Payment Request API. */
export interface PaymentRequestInfo {
  methodData: unknown;
  paymentDetails: unknown;
  paymentOptions?: unknown;
}

interface PaymentResponse {
  /** The payment token and the payer's contacts: for the payment provider, and for no log. */
  details: unknown;
  /** Closes the sheet. */
  complete(result: 'success' | 'unknown' | 'fail'): void;
}

/** Neither Android nor a browser has Apple Pay. */
export const isApplePayAvailable = (): boolean => false;

/** The system's payment sheet. A system that has one brings its own form of this file. */
export class PaymentRequest {
  constructor(
    readonly methodData: unknown,
    readonly paymentDetails: unknown,
    readonly paymentOptions?: unknown,
  ) {}

  /** Rejects with a message that contains "AbortError" when the user closes the sheet. */
  show(): Promise<PaymentResponse | undefined> {
    return Promise.reject(new Error('Apple Pay is not available on this device'));
  }

  /** Withdraws the request. */
  async abort(): Promise<void> {}
}
