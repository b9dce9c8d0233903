import { useMemo, useState } from 'react';
import { Pressable, View } from 'react-native';
import { track } from 'app/analytics/track';
import { settings } from 'app/buildSettings';
import { SiteFavicon } from 'app/components/UI/pictures/SiteFavicon';
import { AlertBanner, AlertType } from 'app/components/UI/status/AlertBanner';
import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { AppLogger } from 'app/engine/AppLogger';
import { getHost } from 'app/engine/browserInput';
import { Engine } from 'app/engine/Engine';
import { explainFailure } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { openWebPage } from 'app/navigation/navigation';
import { SigningCancelledError } from 'kit/keyrings/QRExchange';
import { parseRequester } from '../../parseRequester';
import { ApprovalFrame } from '../parts/ApprovalFrame';
import { GivenAway } from '../parts/GivenAway';
import { InnerPage } from '../parts/InnerPage';
import { Question } from '../parts/Question';
import { RequestOriginHeader } from '../parts/RequestOriginHeader';
import { SigningAccountCard } from '../parts/SigningAccountCard';
import type { ApprovalSheetProps } from '../queue/ApprovalRequest';
import { showPeerNotice } from '../showPeerNotice';
import { useTokens } from '../transaction/useToken';
import { useRequestEvents } from '../useRequestEvents';
import { useSheetBack } from '../useSheetBack';
import { MessageBox } from './MessageBox';
import { messageLines } from './messageLines';
import { MessageText } from './MessageText';
import { readPermits } from './readPermits';
import { signMessage } from './signMessage';

/** Asks for a signature of any kind: of a text, of typed data or of a bare hash. */
export function SignRequest({ request, confirm, reject, isBusy }: ApprovalSheetProps<'SIGN_MESSAGE'>) {
  const { origin, page, data } = request;
  const { signType, messageParams } = data;
  const { host } = parseRequester(origin);
  const lines = useMemo(() => messageLines(request), [request]);
  const permits = useMemo(
    () => (signType === 'typed' ? readPermits(messageParams.data, messageParams.version!) : []),
    [signType, messageParams],
  );
  const tokens = useTokens(permits);
  const [isExpanded, setExpanded] = useState(false);
  const collapse = () => setExpanded(false);
  useSheetBack(isExpanded ? collapse : undefined);
  const [failure, setFailure] = useState<string>();
  const report = useRequestEvents('SIGN_REQUEST_STARTED', page, {
    sign_type: signType,
    ...(messageParams.version && { version: messageParams.version }),
  });

  const trackButton = (name: 'TRANSACTIONS_CANCEL_SIGNATURE' | 'TRANSACTIONS_CONFIRM_SIGNATURE') =>
    track(name, {
      network: Engine.context.NetworkController.state.provider.type,
      functionType: `${signType}Sign`,
    });

  const cancelSignature = () => {
    reject();
    report('SIGN_REQUEST_CANCELLED');
  };

  const confirmSignature = () => {
    trackButton('TRANSACTIONS_CONFIRM_SIGNATURE');
    confirm(async () => {
      await signMessage(data);
      showPeerNotice(origin, strings('notifications.wc_signed_title'));
      report('SIGN_REQUEST_COMPLETED');
    }).catch((error: Error) => {
      if (error instanceof SigningCancelledError) {
        report('QR_HARDWARE_TRANSACTION_CANCELED');
        reject();
      } else {
        AppLogger.error(error, 'A message could not be signed');
        setFailure(explainFailure(error));
      }
    });
  };

  const goToWarning = () => {
    cancelSignature();
    openWebPage(`${settings.supportUrl}/`, getHost(settings.supportUrl));
  };

  if (isExpanded)
    return (
      <InnerPage title={strings('signature_request.message')} action={collapse}>
        <View style={{ alignItems: 'center' }}>
          <SiteFavicon url={host} icon={page?.icon} size={36} />
        </View>
        <ThemedText centered grey>{`${strings('signature_request.message_from')} ${host}`}</ThemedText>
        <MessageText selectable lines={lines} />
      </InnerPage>
    );

  return (
    <ApprovalFrame
      testID="signature-request"
      cancelText={strings('signature_request.cancel')}
      confirmText={strings('signature_request.sign')}
      cancelTestID="request-signature-cancel-button"
      confirmTestID="request-signature-confirm-button"
      confirmed={isBusy}
      confirmDisabled={!tokens}
      onConfirmPress={confirmSignature}
      onCancelPress={() => {
        cancelSignature();
        trackButton('TRANSACTIONS_CANCEL_SIGNATURE');
      }}
      notice={failure ? <AlertBanner type={AlertType.Error}>{failure}</AlertBanner> : null}
    >
      <RequestOriginHeader currentPageInformation={{ ...page, origin }} />
      <Question title={strings('signature_request.signing')} />
      {signType === 'eth' ? (
        <Pressable accessibilityRole="link" testID="eth-sign-warning" onPress={goToWarning}>
          <WarningNotice
            warningMessage={
              <>
                {`${strings('signature_request.eth_sign_warning')} `}
                <ThemedText link underline>
                  {strings('signature_request.learn_more')}
                </ThemedText>
              </>
            }
          />
        </Pressable>
      ) : null}
      <GivenAway warning={strings('signature_request.permit_warning')} calls={permits} tokens={tokens} />
      <SigningAccountCard address={messageParams.from} operation="signing" />
      <MessageBox lines={lines} onExpand={() => setExpanded(true)} />
    </ApprovalFrame>
  );
}
