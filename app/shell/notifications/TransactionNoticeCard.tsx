/*
 * Shows the notice of a transaction and, after a tap, the sheets with its details. The notice
 * carries only part of the data, so the full record is looked up in the store by its id. Opening
 * and closing both go through `change`, which also tells the host to halt or restart its timer.
 */
import { lazy, Suspense, useCallback, useState } from 'react';
import type { Animated } from 'react-native';
import { useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';
import type { TransactionNotice } from 'app/store/slices/notification';
import { selectTransaction } from 'app/transactions/selectTransaction';
import { useTransactionRowData } from 'app/transactions/useTransactionRowData';
import type { OpenTransaction } from 'app/wallet/history/TransactionSheets';
import { NoticePlace } from './NoticePlace';
import { NotificationCard } from './NotificationCard';

/**
 * Loaded when first rendered, which is after the first tap. `lazy` expects a default export, hence
 * the mapping.
 */
const TransactionSheets = lazy(() =>
  import('app/wallet/history/TransactionSheets').then(m => ({ default: m.TransactionSheets })),
);

interface TransactionNoticeCardProps {
  notificationAnimated: Animated.Value;
  currentNotification: TransactionNotice;
  /** Told when the details open and when they have closed. */
  onDetails?: (open: boolean) => void;
}

/** The notice of a transaction; a tap shows all about it. */
export function TransactionNoticeCard({
  notificationAnimated,
  currentNotification: { status, transaction },
  onDetails,
}: TransactionNoticeCardProps) {
  const record = useSelector((state: RootState) => selectTransaction(state, transaction.id));
  const [element] = useTransactionRowData(record) ?? [];
  // Undefined until the first tap. After closing it is an object with `open` undefined, so the
  // sheets stay mounted.
  const [sheets, setSheets] = useState<{ open?: OpenTransaction }>();
  const change = useCallback(
    (open: OpenTransaction | undefined) => {
      setSheets({ open });
      onDetails?.(open !== undefined);
    },
    [onDetails],
  );

  // Later spreads win: the notice's own fields replace those of the record. Without a record the
  // card cannot be pressed.
  return (
    <>
      <NoticePlace notificationAnimated={notificationAnimated}>
        <NotificationCard
          status={status}
          data={{ ...record?.transaction, ...transaction, title: element?.notificationKey }}
          onPress={record && (() => change({ id: record.id, step: 'details' }))}
        />
      </NoticePlace>
      <Suspense>{sheets ? <TransactionSheets open={sheets.open} onChange={change} /> : null}</Suspense>
    </>
  );
}
