import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Engine } from 'app/engine/Engine';
import { isQRHardwareAccount } from 'app/engine/keyrings';
import { TX_APPROVED } from 'app/engine/TransactionStatuses';
import { strings } from 'app/i18n/strings';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { alertSendFailure } from './alertSendFailure';
import { approveTransaction } from './submitTransaction';

interface TransactionActionsProps {
  record: TransactionRecord;
  onReplace: (kind: 'speedup' | 'cancel') => void;
  buttonStyle?: StyleProp<ViewStyle>;
}

const tell = (error: unknown) => alertSendFailure(error, 'Transactions');

/** The app was closed before the signature that the user had confirmed. */
const sendUnsigned = (record: TransactionRecord) => void approveTransaction(record).catch(tell);

/** No node has seen it, so dropping it costs nothing. */
const cancelUnsigned = ({ id }: TransactionRecord) =>
  Engine.context.TransactionController.cancelTransaction(id);

/** The bytes are those that the user has confirmed. */
const sendStopped = ({ id }: TransactionRecord) =>
  void Engine.context.TransactionController.sendAgain(id).catch(tell);

/** The buttons of a transaction that is not mined yet. */
export function TransactionActions({ record, onReplace, buttonStyle }: TransactionActionsProps) {
  const isUnsigned = record.status === TX_APPROVED;
  const signs = isQRHardwareAccount(record.transaction.from);
  const [send, label] = isUnsigned
    ? [sendUnsigned, signs ? 'transaction.sign_with_keystone' : 'transaction.send']
    : record.delivery === 'stopped'
      ? [sendStopped, 'transaction.send']
      : [() => onReplace('speedup'), 'transaction.speedup'];
  const look = [styles.button, buttonStyle];
  return (
    <>
      {/* Hidden while cancelling: it would speed up the original payment, not the cancellation. */}
      {record.cancellation ? null : (
        <ThemedButton type="normal" containerStyle={look} onPress={() => send(record)}>
          {strings(label)}
        </ThemedButton>
      )}
      <ThemedButton
        type="cancel"
        containerStyle={look}
        onPress={() => (isUnsigned ? cancelUnsigned(record) : onReplace('cancel'))}
      >
        {strings('transaction.cancel')}
      </ThemedButton>
    </>
  );
}

const styles = StyleSheet.create({
  button: { height: 40, paddingTop: 0, paddingBottom: 0 },
});
