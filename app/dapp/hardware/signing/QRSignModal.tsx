import { StyleSheet, View } from 'react-native';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { Engine } from 'app/engine/Engine';
import { space } from 'app/theme/scale';
import type { QRSignRequest } from 'kit/keyrings/QRExchange';
import { NetworkLine } from '../../approvals/parts/NetworkLine';
import { RequestOriginHeader } from '../../approvals/parts/RequestOriginHeader';
import type { ApprovalRequest } from '../../approvals/queue/ApprovalRequest';
import { parseRequester } from '../../parseRequester';
import { QRSignPanel } from './QRSignPanel';
import { useCameraAccess } from './useCameraAccess';

export interface QRSignModalProps {
  request: QRSignRequest;
  /** The request from outside that the signature answers, where there is one. */
  requester?: ApprovalRequest;
  isVisible: boolean;
  onHidden: () => void;
}

/**
 * The sheet of one sign request. Only "Reject" and the back button cancel it, since stray touches are likely while
 * holding two devices.
 */
export function QRSignModal({ request, requester, isVisible, onHidden }: QRSignModalProps) {
  // Outside the sheet, whose content starts anew after a lock and would ask for the camera again.
  const isCameraAllowed = useCameraAccess();
  const reject = () => void (isVisible && Engine.context.KeyringController.cancelQRSignRequest());
  const isNamed = requester && !parseRequester(requester.origin).isLink;
  return (
    <BottomSheet
      testID="qr-sign-sheet"
      isVisible={isVisible}
      dismissable={false}
      onClose={reject}
      onBack={reject}
      onHidden={onHidden}
    >
      {/* It takes the browser's focus, which would else go to a button. */}
      <View tabIndex={-1} style={[styles.content, { outlineWidth: 0 }]}>
        <QRSignPanel
          request={request}
          showHint={!isNamed}
          isCameraAllowed={isCameraAllowed}
          onReject={reject}
        >
          {isNamed ? (
            <RequestOriginHeader
              currentPageInformation={{ ...requester.page, origin: requester.origin }}
              chainId={request.chainId}
            />
          ) : request.chainId ? (
            <NetworkLine chainId={request.chainId} />
          ) : null}
        </QRSignPanel>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { flexShrink: 1, paddingTop: space.m },
});
