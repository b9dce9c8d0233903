import { useEffect, useState } from 'react';
import type { Animated } from 'react-native';
import { useSelector } from 'react-redux';
import { AppLogger } from 'app/engine/AppLogger';
import type { RootState } from 'app/store/RootState';
import type { TransactionNotice } from 'app/store/slices/notification';
import {
  buildTransactionRowData,
  type TransactionDetails,
  type TransactionElement,
} from '../transactions/buildTransactionRowData';
import { rowArgumentsSelector } from '../transactions/rowArgumentsSelector';
import { NotificationCard } from './NotificationCard';
import { NoticePlace } from './NoticePlace';
import type { AnimatedTimingStart } from './slide';
import { TransactionOverlay } from './TransactionOverlay';

export interface TransactionNoticeCardProps {
  isInBrowserView: boolean;
  notificationAnimated: Animated.Value;
  animatedTimingStart: AnimatedTimingStart;
  currentNotification: TransactionNotice;
  /** Told when the details open and when they have closed. */
  onDetails?: (open: boolean) => void;
}

/** The record behind a notice, and how it is shown; the latest answer stays while a newer one is awaited. */
function useTransaction(id: string) {
  const record = useSelector((state: RootState) =>
    state.engine.backgroundState.TransactionController.transactions.find(one => one.id === id),
  );
  const rowArguments = useSelector(rowArgumentsSelector);
  const [row, setRow] = useState<[TransactionElement, TransactionDetails]>();
  useEffect(() => {
    if (!record) return undefined;
    let isLatest = true;
    buildTransactionRowData({ ...rowArguments, tx: record }).then(
      built => isLatest && setRow(built),
      error => void AppLogger.error(error, 'The transaction of a notice cannot be shown'),
    );
    return () => {
      isLatest = false;
    };
  }, [record, rowArguments]);
  return { record, element: row?.[0], details: row?.[1] };
}

/** The notice of a transaction; a tap shows all about it. */
export function TransactionNoticeCard({
  isInBrowserView,
  notificationAnimated,
  animatedTimingStart,
  currentNotification: { status, transaction },
  onDetails,
}: TransactionNoticeCardProps) {
  const { record, element, details } = useTransaction(transaction.id);
  const [isOpen, setIsOpen] = useState(false);
  const open = () => {
    setIsOpen(true);
    onDetails?.(true);
  };
  const data = { ...record?.transaction, ...transaction, title: element?.notificationKey };

  return (
    <>
      <NoticePlace isInBrowserView={isInBrowserView} notificationAnimated={notificationAnimated}>
        <NotificationCard status={status} data={data} onPress={record && open} />
      </NoticePlace>
      {isOpen && record ? (
        <TransactionOverlay
          record={record}
          title={element?.actionKey}
          details={details}
          animatedTimingStart={animatedTimingStart}
          onClosed={() => {
            setIsOpen(false);
            onDetails?.(false);
          }}
        />
      ) : null}
    </>
  );
}
