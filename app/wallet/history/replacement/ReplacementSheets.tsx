import { useState } from 'react';
import { useBusy } from 'app/components/hooks/useBusy';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { AppLogger } from 'app/engine/AppLogger';
import { withQRKeyringState, type QRKeyringProps } from 'app/transactions/withQRKeyringState';
import { isEIP1559Transaction } from 'kit/transactions/isEIP1559Transaction';
import type { ChosenFees, TransactionRecord } from 'kit/transactions/TransactionRecord';
import { replaceTransaction, type Replacement } from './replaceTransaction';
import { SpeedUpCancelGasEditor } from './SpeedUpCancelGasEditor';
import { SpeedUpCancelModal } from './SpeedUpCancelModal';
import { TransactionUpdateRetryModal } from './TransactionUpdateRetryModal';

interface ReplacementSheetsProps {
  record: TransactionRecord;
  /** What the user wants; nothing is shown without it. */
  kind: Replacement | undefined;
  onSent: () => void;
  onDismiss: () => void;
}

const failures = {
  speedup: (speedUpTxId: string) => ({ message: 'speedUpTransaction failed ', speedUpTxId }),
  cancel: (cancelTxId: string) => ({ message: 'cancelTransaction failed ', cancelTxId }),
};

/** One attempt to speed up or to cancel: the question with its fee, and after a failure the offer to try again. */
export const ReplacementSheets = withQRKeyringState<ReplacementSheetsProps>(function ReplacementSheets({
  record,
  kind,
  onSent,
  onDismiss,
  isSigningQRObject,
}: ReplacementSheetsProps & QRKeyringProps) {
  const [isSending, run] = useBusy();
  const [hasFailed, setFailed] = useState(false);
  // A failure belongs to its attempt and ends with it.
  if (!kind && hasFailed) setFailed(false);
  // The question stays as it was asked while the replacement changes the records, and while its sheet slides away.
  const [asked, setAsked] = useState({ record, kind: kind ?? 'speedup' });
  if (kind && !isSending && (kind !== asked.kind || record !== asked.record)) setAsked({ record, kind });

  const send = (fees?: ChosenFees) =>
    void run(async () => {
      try {
        await replaceTransaction(asked.record, asked.kind, fees);
        onSent();
      } catch (error) {
        void AppLogger.error(error, failures[asked.kind](asked.record.id));
        setFailed(true);
      }
    });

  // The hardware wallet's own dialog has to be in front.
  const isAsking = kind !== undefined && !hasFailed && !isSigningQRObject;
  const dismiss = () => void (isSending || onDismiss());
  const question = {
    ...asked,
    isVisible: isAsking,
    isSending,
    onConfirm: send,
    onDismiss: dismiss,
  };
  return (
    <>
      {isEIP1559Transaction(asked.record.transaction) ? (
        <BottomSheet isVisible={isAsking} onClose={dismiss}>
          <SpeedUpCancelGasEditor key={`${asked.record.id} ${asked.kind}`} {...question} />
        </BottomSheet>
      ) : (
        <SpeedUpCancelModal {...question} />
      )}
      <TransactionUpdateRetryModal
        retryIsOpen={hasFailed}
        onConfirmPress={() => setFailed(false)}
        onCancelPress={onDismiss}
      />
    </>
  );
});
