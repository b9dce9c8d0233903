import type { PaymentLink } from 'kit/links/parseEip681';

/** The desktop extension asks to be paired. */
export interface PairingCode {
  content: string;
}

/** What a QR code turned out to be; its plain text when it is none of these. */
export type QrScanResult =
  | PairingCode
  | { seed: string }
  | { private_key: string }
  | (PaymentLink & { scheme?: 'ethereum'; action: 'send-eth' })
  | { walletConnectURI: string }
  | string;

/** The parameters of the route `QRScanner`. */
export interface QrScannerParams {
  /**
   * Called after the scanner has closed. `text` is the code's content; for a plain address it is the equivalent link.
   */
  onScanSuccess(result: QrScanResult, text?: string): void;
  /** With "USER_CANCELLED", or with the reason why the camera did not start. */
  onScanError?(reason: string): void;
  /** Always called last, however the scanner closed, including the back button and links that it opened itself. */
  onClosed?(): void;
  /** Pairing codes are accepted only if this is given. `onScanSuccess` is called after it resolves. */
  onStartScan?(code: PairingCode): Promise<unknown>;
}
