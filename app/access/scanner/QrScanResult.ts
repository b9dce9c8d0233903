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
  /** Called when the scanner has gone. `text` is what the code says, for an address the link that stands for it. */
  onScanSuccess(result: QrScanResult, text?: string): void;
  /** With "USER_CANCELLED", or with the reason why the camera did not start. */
  onScanError?(reason: string): void;
  /** Comes last, however the scanner went: also after a link that it opened by itself, or the back button. */
  onClosed?(): void;
  /** Only who gives this takes pairing codes; `onScanSuccess` follows when it has resolved. */
  onStartScan?(code: PairingCode): Promise<unknown>;
}
