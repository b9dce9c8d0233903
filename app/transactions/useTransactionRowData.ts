import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { buildPlainRowData, buildTransactionRowData } from './buildTransactionRowData';
import { rowArgumentsSelector } from './rowArgumentsSelector';
import type { TransactionRowData } from './rowTypes';

/** How a record is shown; the last answer stays while a newer one is awaited. */
export function useTransactionRowData(
  tx: TransactionRecord | undefined,
  assetSymbol?: string,
): TransactionRowData | undefined {
  const rowArguments = useSelector(rowArgumentsSelector);
  const [row, setRow] = useState<TransactionRowData>();
  useEffect(() => {
    if (!tx) return undefined;
    let isLatest = true;
    const args = { ...rowArguments, tx, assetSymbol };
    void buildTransactionRowData(args)
      .catch(() => buildPlainRowData(args))
      .then(built => isLatest && setRow(built));
    return () => {
      isLatest = false;
    };
  }, [tx, rowArguments, assetSymbol]);
  return row;
}
