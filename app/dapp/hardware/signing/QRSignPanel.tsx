/*
 * Carries one sign request to the device and its signature back: the payload is shown as a QR
 * code, the scanner opens on demand, and what it reads goes to the controller under the request's
 * id. `isScanning` links the two halves, as it opens the scanner and pauses the code together.
 * Success sets nothing here; `QRSignHost` hides the sheet when it no longer gets a request.
 */
import { bytesToHex } from '@noble/hashes/utils';
import { useState, type ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { chainIdSelector } from 'app/store/slices/engine';
import { ForeignRequestError, type QRSignRequest } from 'kit/keyrings/QRExchange';
import type { UR } from 'kit/ur/UR';
import { openAppSettings } from 'platform/links';
import { ApprovalFrame } from '../../approvals/parts/ApprovalFrame';
import { Question } from '../../approvals/parts/Question';
import { SigningAccountCard } from '../../approvals/parts/SigningAccountCard';
import { ErrorBanner } from '../ErrorBanner';
import { trackHardwareError } from '../trackHardwareError';
import { URScannerModal } from '../URScannerModal';
import { AnimatedURCode } from './AnimatedURCode';

interface QRSignPanelProps {
  request: QRSignRequest;
  /**
   * The sheet sets it when it shows no header for a requester.
   */
  showHint: boolean;
  /**
   * Undefined until the permission is known. The scan button is disabled then too, but the camera
   * banner waits for an explicit false.
   */
  isCameraAllowed: boolean | undefined;
  onReject: () => void;
  /** Stands above the account. */
  children?: ReactNode;
}

/** Shows a request for the device to scan, then reads its signature. A wrong one leaves the request open. */
export function QRSignPanel({ request, showHint, isCameraAllowed, onReject, children }: QRSignPanelProps) {
  const [isScanning, setScanning] = useState(false);
  const [error, setError] = useState('');
  // The network selected now, which need not be the one that the request names.
  const presentChainId = useSelector(chainIdSelector);
  // Joined without a separator, so a space between the two has to come from the texts themselves.
  // It also serves as the screen reader's label for the code.
  const title = strings('transactions.sign_title_scan') + strings('transactions.sign_title_device');

  // Clearing the error also brings back the `children`, whose place it had taken.
  const scan = () => {
    setError('');
    setScanning(true);
  };
  // Serves the scanner's own errors and refused signatures alike. For the latter the scanner is
  // closed already, and only the message is new.
  const fail = (message: string) => {
    setScanning(false);
    setError(message);
  };
  // The scanner closes before the controller has answered, so the code's frames move on at once
  // and the user can scan again if the signature is refused.
  const submit = ({ cbor }: UR) => {
    setScanning(false);
    Engine.context.KeyringController.submitQRSignature(request.requestId, bytesToHex(cbor)).catch(
      (failure: Error) => {
        trackHardwareError({ error: failure.message });
        // An answer to a different request gets a text of its own; every other failure is shown as
        // an invalid code. Analytics gets the original message in both cases.
        const isForeign = failure instanceof ForeignRequestError;
        fail(
          strings(isForeign ? 'transaction.mismatched_qr_request_id' : 'transaction.invalid_qr_code_sign'),
        );
      },
    );
  };

  // The account card gets 'signing' only if the request names a chain other than the selected one.
  // For a request on chain A with B selected it is set; with A selected, or with no chain named,
  // it stays undefined.
  return (
    <>
      <ApprovalFrame
        testID="qr-details"
        cancelText={strings('transaction.reject')}
        confirmText={strings('transactions.sign_get_signature')}
        cancelTestID="qr-reject-button"
        confirmTestID="qr-get-signature-button"
        onCancelPress={onReject}
        onConfirmPress={scan}
        confirmDisabled={!isCameraAllowed}
      >
        {/* An error takes the place of the requester, so that the whole code stays in sight on a small phone. */}
        {error ? null : children}
        <SigningAccountCard
          address={request.from}
          // The balance would be that of the present network.
          operation={request.chainId && request.chainId !== presentChainId ? 'signing' : undefined}
          showFiatBalance={false}
        />
        <ErrorBanner text={error} onPress={() => setError('')} />
        {isCameraAllowed === false ? (
          <ErrorBanner
            text={strings('transaction.no_camera_permission_android')}
            onPress={() => void openAppSettings().catch(AppLogger.error)}
          />
        ) : null}
        <Question title={title} />
        <AnimatedURCode {...request.payload} label={title} shouldPause={isScanning} />
        {showHint ? (
          <ThemedText centered grey>
            {`${strings('transactions.sign_description_1')}\n${strings('transactions.sign_description_2')}`}
          </ThemedText>
        ) : null}
      </ApprovalFrame>
      <URScannerModal
        visible={isScanning}
        purpose="sign"
        onScanSuccess={submit}
        onScanError={fail}
        hideModal={() => setScanning(false)}
      />
    </>
  );
}
