import { useEffect, useState, useSyncExternalStore } from 'react';
import { useLoaded } from 'app/components/hooks/useLoaded';
import { ComponentErrorBoundary } from 'app/components/UI/TokenLogos/ComponentErrorBoundary';
import { Engine } from 'app/engine/Engine';
import { showSessionEnd } from '../../approvals/showPeerNotice';
import { hasPeerLeft, openQuestions } from '../../rpc/openQuestions';
import type { QRSignModalProps } from './QRSignModal';

const loadModal = () => import('./QRSignModal').then(m => m.QRSignModal);
const cancelAll = () => void Engine.context.KeyringController.cancelQRSignRequest({ all: true });

/** Shows what the hardware wallet is to sign above everything else, whichever screen or sheet has asked for it. */
export function QRSignHost({ request, requester }: Partial<Pick<QRSignModalProps, 'request' | 'requester'>>) {
  // After a log-out nobody would show a request, and its caller would wait for ever.
  useEffect(() => cancelAll, []);

  const isOrphaned = useSyncExternalStore(
    openQuestions.subscribe,
    () => !!requester && hasPeerLeft(requester.id),
  );
  useEffect(() => {
    if (!request || !requester || !isOrphaned) return;
    void Engine.context.KeyringController.cancelQRSignRequest();
    showSessionEnd(requester);
  }, [request, requester, isOrphaned]);

  // The last request stays while its sheet slides away.
  const [shown, setShown] = useState<Pick<QRSignModalProps, 'request' | 'requester'>>();
  if (request && request !== shown?.request) setShown({ request, requester });
  if (!shown) return null;

  return (
    <ComponentErrorBoundary key={shown.request.requestId} componentLabel="QRSignHost" onError={cancelAll}>
      <LazyModal {...shown} isVisible={!!request} onHidden={() => setShown(undefined)} />
    </ComponentErrorBoundary>
  );
}

function LazyModal(props: QRSignModalProps) {
  const QRSignModal = useLoaded(loadModal);
  return QRSignModal ? <QRSignModal {...props} /> : null;
}
