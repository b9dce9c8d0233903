import { useEffect, useState } from 'react';
import { useSignal } from 'app/components/hooks/useSignal';
import { ComponentErrorBoundary } from 'app/components/UI/TokenLogos/ComponentErrorBoundary';
import { Engine } from 'app/engine/Engine';
import { withQRKeyringState, type QRKeyringProps } from 'app/transactions/withQRKeyringState';
import { QRSignHost } from '../hardware/signing/QRSignHost';
import { isWalletOpen } from '../rpc/askUser';
import { ApprovalSheet } from './ApprovalSheet';
import { ApprovalQueue } from './queue/ApprovalQueue';
import type { ApprovalRequest } from './queue/ApprovalRequest';
import { followRequests } from './queue/followRequests';

/** Puts every request from outside before the user, one at a time. Requests wait while the wallet is locked. */
export const ApprovalHost = withQRKeyringState<object>(function ApprovalHost({
  QRState,
  isSigningQRObject,
}: QRKeyringProps) {
  const [queue] = useState(() => new ApprovalQueue(isWalletOpen));
  useEffect(() => followRequests(queue, Engine.context), [queue]);

  const { requests, answering } = useSignal(queue.state);
  const first = requests.at(0);
  // The last request stays while its sheet slides away.
  const [shown, setShown] = useState<ApprovalRequest>();
  // A new sheet would rise above the code that the hardware wallet is reading, so it waits.
  if (first && first !== shown && !isSigningQRObject) setShown(first);

  return (
    <>
      {shown ? (
        // A request that cannot be shown must not block those behind it.
        <ComponentErrorBoundary
          key={shown.id}
          componentLabel="ApprovalHost"
          onError={() => queue.refuseAll(one => one === shown)}
        >
          <ApprovalSheet queue={queue} request={shown} onHidden={() => setShown(undefined)} />
        </ComponentErrorBoundary>
      ) : null}
      <QRSignHost request={QRState.sign.request} requester={answering} />
    </>
  );
});
