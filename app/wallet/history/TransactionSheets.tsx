import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { DetailsModalLayout } from 'app/components/UI/sheets/DetailsModalLayout';
import type { RootState } from 'app/store/RootState';
import { isReplaceable } from 'app/transactions/isReplaceable';
import { selectTransaction } from 'app/transactions/selectTransaction';
import { TransactionDetailsPanel } from 'app/transactions/TransactionDetailsPanel';
import { useTransactionRowData } from 'app/transactions/useTransactionRowData';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { ReplacementSheets } from './replacement/ReplacementSheets';
import type { Replacement } from './replacement/replaceTransaction';

/** The transaction that is open, and which of its sheets is shown. */
export interface OpenTransaction {
  id: string;
  step: 'details' | Replacement;
  /** If set, cancelling the replacement returns to the details. */
  fromDetails?: boolean;
}

interface TransactionSheetsProps {
  open: OpenTransaction | undefined;
  onChange: (open: OpenTransaction | undefined) => void;
  assetSymbol?: string;
}

/** The details of a transaction and the way to speed it up or to cancel it, for the history and for the notices. */
export function TransactionSheets({ open, onChange, assetSymbol }: TransactionSheetsProps) {
  const current = useSelector((state: RootState) => open && selectTransaction(state, open.id));
  // What is drawn while a sheet slides away.
  const [record, setRecord] = useState(current);
  if (current && current !== record) setRecord(current);

  const step = current && open?.step;
  const replacement = step && step !== 'details' && isReplaceable(current) ? step : undefined;
  // It was mined or dropped meanwhile.
  const isOver = open !== undefined && step !== 'details' && !replacement;
  useEffect(() => {
    if (isOver) onChange(undefined);
  }, [isOver, onChange]);

  if (!record) return null;
  const { id } = record;
  const close = () => onChange(undefined);
  return (
    <>
      <DetailsSheet
        key={id}
        record={record}
        isVisible={step === 'details'}
        assetSymbol={assetSymbol}
        onClose={close}
        onReplace={kind => onChange({ id, step: kind, fromDetails: true })}
      />
      <ReplacementSheets
        record={record}
        kind={replacement}
        onSent={close}
        onDismiss={open?.fromDetails ? () => onChange({ id, step: 'details' }) : close}
      />
    </>
  );
}

interface DetailsSheetProps {
  record: TransactionRecord;
  isVisible: boolean;
  assetSymbol?: string;
  onClose: () => void;
  onReplace: (kind: Replacement) => void;
}

function DetailsSheet({ record, isVisible, assetSymbol, onClose, onReplace }: DetailsSheetProps) {
  const [transactionElement, transactionDetails] = useTransactionRowData(record, assetSymbol) ?? [];
  return (
    <BottomSheet testID="transaction-details" isVisible={isVisible} onClose={onClose}>
      <DetailsModalLayout>
        <DetailsModalLayout.Header>
          <DetailsModalLayout.Title onPress={onClose}>
            {transactionElement?.actionKey ?? '…'}
          </DetailsModalLayout.Title>
          <DetailsModalLayout.CloseIcon onPress={onClose} />
        </DetailsModalLayout.Header>
        <TransactionDetailsPanel
          transactionObject={record}
          transactionDetails={transactionDetails}
          close={onClose}
          showSpeedUpModal={() => onReplace('speedup')}
          showCancelModal={() => onReplace('cancel')}
        />
      </DetailsModalLayout>
    </BottomSheet>
  );
}
