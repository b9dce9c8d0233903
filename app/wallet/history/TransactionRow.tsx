import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { PressableRow } from 'app/components/UI/buttons/PressableRow';
import { toLowerCaseEquals } from 'app/engine/general';
import { isMainNet } from 'app/engine/networks';
import { TRANSACTION_TYPES } from 'app/engine/transactionData';
import { TX_CANCELLED, TX_FAILED } from 'app/engine/TransactionStatuses';
import { toDateFormat } from 'app/i18n/dates';
import { strings } from 'app/i18n/strings';
import { TransactionPicture, type TransactionPictureName } from 'app/images/TransactionPicture';
import { chainIdSelector, selectedAddressSelector } from 'app/store/slices/engine';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { isReplaceable } from 'app/transactions/isReplaceable';
import type { TransactionType } from 'app/transactions/rowTypes';
import { TransactionStatusLabel } from 'app/transactions/StatusLabel';
import { TransactionActions } from 'app/transactions/TransactionActions';
import { useTransactionRowData } from 'app/transactions/useTransactionRowData';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { WalletDevice } from 'kit/transactions/WalletDevice';
import { ListRow } from './ListRow';
import type { OpenTransaction } from './TransactionSheets';

const ICON_SIZE = 36;

const pictures: Record<TransactionType, TransactionPictureName> = {
  [TRANSACTION_TYPES.SENT]: 'sent',
  [TRANSACTION_TYPES.SENT_TOKEN]: 'sent',
  [TRANSACTION_TYPES.SENT_COLLECTIBLE]: 'sent',
  [TRANSACTION_TYPES.RECEIVED]: 'received',
  [TRANSACTION_TYPES.RECEIVED_TOKEN]: 'received',
  [TRANSACTION_TYPES.RECEIVED_COLLECTIBLE]: 'received',
  [TRANSACTION_TYPES.SITE_INTERACTION]: 'interaction',
  [TRANSACTION_TYPES.APPROVE]: 'approve',
};

/** A transaction that the account sent from this phone also shows its nonce. */
function dateLine({ time, transaction, deviceConfirmedOn }: TransactionRecord, selectedAddress: string) {
  const date = toDateFormat(time);
  const isOwn = toLowerCaseEquals(transaction.from, selectedAddress);
  if (!isOwn || deviceConfirmedOn !== WalletDevice.VX_MOBILE) return date;
  const number = transaction.nonce ? `#${Number(transaction.nonce)} - ` : '';
  return `${number}${date} ${strings('transactions.from_device_label')}`;
}

interface TransactionRowProps {
  tx: TransactionRecord;
  height: number;
  assetSymbol?: string;
  onOpen: (open: OpenTransaction) => void;
}

/** One transaction of the history, with its buttons while something can be done about it. */
export const TransactionRow = memo(function TransactionRow({
  tx,
  height,
  assetSymbol,
  onOpen,
}: TransactionRowProps) {
  const { colors } = useTheme();
  const selectedAddress = useSelector(selectedAddressSelector);
  const showsFiat = isMainNet(useSelector(chainIdSelector));
  const [transactionElement] = useTransactionRowData(tx, assetSymbol) ?? [];
  const { id, status } = tx;
  const awaited = { backgroundColor: `${colors.text.default}12` };

  return (
    <View testID="transaction-row" style={[styles.item, { height, borderColor: `${colors.border.muted}80` }]}>
      <PressableRow onPress={() => onOpen({ id, step: 'details' })} style={styles.face}>
        <ListRow>
          <ListRow.Date>{dateLine(tx, selectedAddress)}</ListRow.Date>
          <ListRow.Content>
            <ListRow.Icon style={[styles.icon, !transactionElement && awaited]}>
              {transactionElement?.transactionType ? (
                <TransactionPicture
                  name={pictures[transactionElement.transactionType]}
                  failed={status === TX_CANCELLED || status === TX_FAILED}
                  size={ICON_SIZE}
                />
              ) : null}
            </ListRow.Icon>
            <ListRow.Body>
              {transactionElement ? (
                <ListRow.Title>{transactionElement.actionKey}</ListRow.Title>
              ) : (
                <View style={[styles.awaitedTitle, awaited]} />
              )}
              <TransactionStatusLabel record={tx} />
            </ListRow.Body>
            {transactionElement?.value ? (
              <ListRow.Amounts>
                <ListRow.Amount ellipsizeMode="middle">{transactionElement.value}</ListRow.Amount>
                {showsFiat && transactionElement.fiatValue ? (
                  <ListRow.FiatAmount>{transactionElement.fiatValue}</ListRow.FiatAmount>
                ) : null}
              </ListRow.Amounts>
            ) : null}
          </ListRow.Content>
        </ListRow>
      </PressableRow>
      {isReplaceable(tx) ? (
        <ListRow.Actions style={styles.actions}>
          <TransactionActions record={tx} onReplace={step => onOpen({ id, step })} />
        </ListRow.Actions>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  item: { borderBottomWidth: StyleSheet.hairlineWidth },
  face: { flex: 1, justifyContent: 'center' },
  icon: { width: ICON_SIZE, height: ICON_SIZE, borderRadius: radius.pill },
  awaitedTitle: { width: 120, height: 16, marginVertical: space.xs, borderRadius: radius.s },
  actions: {
    paddingLeft: space.l + ICON_SIZE + space.m,
    paddingRight: space.l,
    marginTop: -space.xs,
    paddingBottom: space.m,
  },
});
