import { openScannedLink } from 'app/access/scanner/openScannedLink';
import type { QrScanResult } from 'app/access/scanner/QrScanResult';
import { strings } from 'app/i18n/strings';
import type { Navigation } from 'app/navigation/routeTypes';
import { alert } from 'platform/alert';
import { getScannedRecipient } from './resolveRecipient';

/** Whether a code asks for an amount, or for a payment on another network, and so for more than its address. */
const isPaymentRequest = (result: QrScanResult, chainId?: string): boolean =>
  typeof result === 'object' &&
  'target_address' in result &&
  (!!result.parameters?.value || (!!result.chain_id && result.chain_id !== chainId));

/** Opens the scanner for an address to pay. A code that asks for a whole payment is opened as its link. */
export const scanRecipient = (
  navigation: Pick<Navigation, 'navigate'>,
  chainId: string | undefined,
  onFound: (address: string) => void,
) =>
  navigation.navigate('QRScanner', {
    onScanSuccess: (result, text = '') => {
      const scanned = getScannedRecipient(result);
      if (isPaymentRequest(result, chainId)) openScannedLink(text);
      else if (scanned) onFound(scanned);
      else alert(strings('qr_scanner.invalid_qr_code_title'), strings('qr_scanner.invalid_qr_code_message'));
    },
  });
